/*
 * Checks which entries remain when a downloaded manifest meets the packaged one. The first test
 * writes both to disk and tells them apart by hash, "own" or "packaged"; the second uses a whole
 * ConfigStage to see an entry vanish when its file is missing.
 */
using Engine.Testing;
using FBConfig;
using Tilewind.Config;
using Tilewind.Config.Files;

namespace Tilewind.Tests.Config;

public class ConfigManifestTests
{
    /// <summary>
    /// A version is written as its number, a space and its code; null means no manifest. From 1.9.0
    /// to 1.10.0 the packaged entries win, which comparing the versions as text would get wrong.
    /// </summary>
    [Theory]
    [InlineData(null, "1.0.0 1", "a:packaged b:packaged c:packaged")]
    [InlineData("1.0.0 1", null, "")]
    [InlineData("1.0.0 1", "1.0.0 1", "a:packaged b:own c:packaged")]
    [InlineData("1.9.0 1", "1.10.0 1", "a:packaged b:packaged c:packaged")]
    [InlineData("1.10.0 1", "1.9.0 1", "a:packaged b:own c:packaged")]
    [InlineData("1.0.0 1", "1.0.0 2", "a:packaged b:packaged c:packaged")]
    [InlineData("", "1.0.0 1", "a:packaged b:packaged c:packaged")]
    [InlineData("soon", "1.0.0 1", "a:packaged b:packaged c:packaged")]
    public void Downloads_stay_until_a_new_version_of_the_game(string? downloaded, string? packaged, string entries)
    {
        using TestStage stage = new();
        ConfigUtils.BundleDataPath = Path.Combine(ConfigUtils.PersistentDataPath, "packaged");
        Write(ConfigUtils.PersistentDataPath, downloaded, ("a", "own", 0), ("b", "own", 0));
        // Entry a has type 1 here, so it comes from the package even where the download is not
        // older. Entry b has type 0 and may stay "own", and c was never downloaded.
        Write(ConfigUtils.BundleDataPath, packaged, ("a", "packaged", 1), ("b", "packaged", 0), ("c", "packaged", 1));

        ConfigManifest manifest = new();
        manifest.Load(async: false).GetAwaiter().GetResult();

        IEnumerable<string> loaded = manifest.GetConfigNames().Select(name => $"{name}:{manifest.GetConfigInfo(name)!.Hash}");
        Assert.Equal(entries, string.Join(' ', loaded));
    }

    [Fact]
    public void Entries_whose_file_is_nowhere_are_dropped()
    {
        using ConfigStage game = new();
        // The manifest keeps its entry for the levels, so the loader has to find out by itself
        // that the file is gone.
        File.Delete(Directory.GetFiles(ConfigUtils.BundleDataPath, ConfigStage.Levels + "*").Single());

        game.Start();
        game.Stage.Step(10);

        Assert.Null(game.Config.GetHash<ProgressionLevelConfig>());
        Assert.NotNull(game.Config.GetHash<FlatbufferConfig>());
    }

    private static void Write(string folder, string? version, params (string Uid, string Hash, int Type)[] entries)
    {
        Directory.CreateDirectory(folder);
        if (version is null)
            return;

        // "1.0.0 2" gives "1.0.0" and the code 2. A text without a space, such as "soon", gives a
        // single part and the code 0.
        string[] parts = version.Split(' ');
        ConfigsManifestT manifest = new()
        {
            Version = parts[0],
            VersionCode = int.Parse(parts.ElementAtOrDefault(1) ?? "0"),
            Metadata = entries.Select(Describe).ToList(),
        };
        File.WriteAllBytes(Path.Combine(folder, ConfigManifest.ConfigMetadataName), manifest.SerializeToBinary());
    }

    private static ConfigMetadataT Describe((string Uid, string Hash, int Type) entry) =>
        new() { Uid = entry.Uid, Hash = entry.Hash, ConfigType = entry.Type };
}
