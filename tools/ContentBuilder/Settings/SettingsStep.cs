/*
 * Parses each settings file only to make broken JSON fail, discards the result, and writes the
 * original bytes to the same relative path among the assets.
 */
using System.Text.Json;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Settings;

/// <summary>Passes settings on as they are, if they are JSON.</summary>
public sealed class SettingsStep(ContentFolders folders, IReadOnlyCollection<string> files) : BuildStep
{
    public override string Name => "settings";

    public override IReadOnlyCollection<string> Inputs => files;

    public override void Run(StepOutput output)
    {
        foreach (var file in files)
        {
            ContentJson.Read<JsonElement>(file);
            output.Write(ContentFolders.Assets + folders.PathInSource(file), File.ReadAllBytes(file));
        }
    }
}
