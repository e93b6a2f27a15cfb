using System.Security.Cryptography;
using Engine.Content;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Bundles;

/// <summary>Writes one bundle under a name that holds its hash.</summary>
public sealed class BundleStep(PlannedBundle bundle, ContentFolders folders) : BuildStep
{
    /// <summary>The platform whose content this is, as the configuration rows name it.</summary>
    public const string Platform = "Android";

    public const string LocalFolder = $"{ContentFolders.Program}{ContentFolder.BundleFolder}/{Platform}/";

    /// <summary>What a server hands out: the version and the platform are part of the address.</summary>
    public const string RemoteFolder = "remote/";

    public override string Name => bundle.Name.Replace('/', '-');

    public override IReadOnlyCollection<string> Inputs => bundle.Files;

    public override string Settings => $"{bundle.Row.Type} {bundle.Row.Version} {string.Join(' ', bundle.Row.Templates)}";

    public override void Run(StepOutput output)
    {
        var entries = bundle.Files.ToDictionary(folders.PathInBundle, File.ReadAllBytes);
        if (bundle.Row.Templates.Count > 0)
            entries.Add(ContentPaths.Templates, TemplateList());

        byte[] content = BundleWriter.Write(entries);
        string hash = Convert.ToHexStringLower(SHA256.HashData(content).AsSpan(0, 16));
        output.Write($"{FolderOf(bundle.Row)}{bundle.Name}_{hash}{BundleFile.Extension}", content);
    }

    private static string FolderOf(BundleRow row) =>
        row.Type == BundleRow.Local ? LocalFolder : $"{RemoteFolder}v{row.Version}/{Platform}/";

    private byte[] TemplateList() =>
        System.Text.Encoding.UTF8.GetBytes(string.Concat(bundle.Row.Templates.Order(StringComparer.Ordinal).Select(name => name + "\n")));
}
