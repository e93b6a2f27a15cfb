using FBConfig;
using Tilewind.ContentBuilder.Building;
using Tilewind.Formats.Tables.Values;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Writes the list by which the game finds its configuration files.</summary>
public sealed class ManifestStep(IReadOnlyCollection<string> files) : BuildStep
{
    public const string FileName = "FBConfigManifest.bin";

    private static readonly Version GameVersion = typeof(ManifestStep).Assembly.GetName().Version!;

    public override string Name => "config-manifest";

    public override IReadOnlyCollection<string> Inputs => files;

    public override string Settings => GameVersion.ToString();

    public override void Run(StepOutput output)
    {
        var manifest = new ConfigsManifestT
        {
            Version = GameVersion.ToString(fieldCount: 3),
            Metadata = files.Select(Describe).OrderBy(entry => entry.Uid, StringComparer.Ordinal).ToList(),
        };
        output.Write(ConfigFile.Folder + FileName, manifest.SerializeToBinary());
    }

    private static ConfigMetadataT Describe(string file)
    {
        var (config, hash) = ConfigFile.SplitName(file);
        bool isPackagedOnly = config.StartsWith(ConfigFile.LocalPrefix, StringComparison.Ordinal);
        return new ConfigMetadataT
        {
            Uid = config,
            Hash = hash,
            ConfigType = (int)(isPackagedOnly ? ConfigTypes.Fixed : ConfigTypes.Normal),
        };
    }
}
