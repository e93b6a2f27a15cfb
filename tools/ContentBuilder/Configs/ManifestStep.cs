/*
 * Turns the names of the configuration files into the manifest. Describe makes one entry from each
 * file through ConfigFile.SplitName, and Run sorts the entries, adds the app's version and build
 * code, and writes the result into the configuration folder.
 */
using System.Globalization;
using FBConfig;
using Tilewind.App.Constants;
using Tilewind.ContentBuilder.Building;
using Tilewind.Formats.Tables.Values;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Writes the list by which the game finds its configuration files.</summary>
public sealed class ManifestStep(IReadOnlyCollection<string> files) : BuildStep
{
    public const string FileName = "FBConfigManifest.bin";

    public override string Name => "config-manifest";

    public override IReadOnlyCollection<string> Inputs => files;

    /// <summary>
    /// The version and build code end up in the manifest but stand in none of the input files, so
    /// they are named here.
    /// </summary>
    public override string Settings => $"{CurrentBundleVersion.GetVersion()} {CurrentBundleVersion.GetBuildCode()}";

    /// <summary>
    /// Sorting by uid makes the list independent of the order in which the files arrive. The build
    /// code must be a whole number, or int.Parse throws.
    /// </summary>
    public override void Run(StepOutput output)
    {
        var manifest = new ConfigsManifestT
        {
            Version = CurrentBundleVersion.GetVersion(),
            VersionCode = int.Parse(CurrentBundleVersion.GetBuildCode(), CultureInfo.InvariantCulture),
            Metadata = files.Select(Describe).OrderBy(entry => entry.Uid, StringComparer.Ordinal).ToList(),
        };
        output.Write(ConfigFile.Folder + FileName, manifest.SerializeToBinary());
    }

    private static ConfigMetadataT Describe(string file)
    {
        var (config, hash) = ConfigFile.SplitName(file);
        // The prefix alone decides the type, and its case counts.
        bool isPackagedOnly = config.StartsWith(ConfigFile.LocalPrefix, StringComparison.Ordinal);
        return new ConfigMetadataT
        {
            Uid = config,
            Hash = hash,
            ConfigType = (int)(isPackagedOnly ? ConfigTypes.Fixed : ConfigTypes.Normal),
        };
    }
}
