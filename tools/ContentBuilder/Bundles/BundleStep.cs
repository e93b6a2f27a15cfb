/*
 * Packs the files of one planned bundle, and the names of its templates, into a single archive.
 * Run gathers the entries in memory, has BundleWriter turn them into bytes, and hashes those bytes
 * for the file name.
 */
using System.Text;
using Engine.Content;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Bundles;

/// <summary>Writes one bundle under a name that holds its hash.</summary>
public sealed class BundleStep(PlannedBundle bundle, ContentFolders folders) : BuildStep
{
    public override string Name => bundle.Name.Replace('/', '-');

    public override IReadOnlyCollection<string> Inputs => bundle.Files;

    /// <summary>
    /// Templates are no files, so Inputs can't show them; neither can it show the type and version,
    /// which decide the output path.
    /// </summary>
    public override string Settings => $"{bundle.Row.Type} {bundle.Row.Version} {string.Join(' ', bundle.Templates)}";

    public override void Run(StepOutput output)
    {
        var entries = bundle.Files.ToDictionary(folders.PathInBundle, File.ReadAllBytes);
        if (bundle.Templates.Count > 0)
        {
            string names = string.Join('\n', bundle.Templates);
            entries.Add(ContentPaths.TemplateList, Encoding.UTF8.GetBytes(names));
        }

        byte[] content = BundleWriter.Write(entries);
        output.Write(bundle.PathFor(ContentHash.Compute(content)), content);
    }
}
