/*
 * Checks that ConfigProtobufLoader takes a table from a server answer, keeps it and reads it back,
 * and that it refuses a damaged one. The loader shares its manifest with the test, so the hash
 * there tells which version was accepted.
 */
using Engine.Testing;
using Tilewind.Config;
using Tilewind.Config.Files;
using Tilewind.Core.Files;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Legacy;
using Tilewind.Formats.Legacy.City;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Tests.Config;

public class ConfigProtobufLoaderTests
{
    [Fact]
    public void Tables_of_the_former_model_are_taken_and_kept()
    {
        using TestStage stage = new();
        ConfigManifest manifest = new();
        ConfigProtobufLoader loader = new(manifest, new FileStorage(ConfigUtils.PersistentDataPath));
        HouseConfigList table = new() { ["inn"] = new HouseConfig { Uid = "inn" } };
        byte[] file = new ProtobufSerializer().SerializeToBytes<HouseConfigList, ConfigSerializer>(table)!;
        Dictionary<string, object?> answer = new()
        {
            ["HouseConfig"] = new Dictionary<string, object?>
            {
                ["filename"] = "HouseConfig-1.bin",
                ["hash"] = "1",
                ["data"] = Convert.ToBase64String(file),
            },
        };

        // Nothing is stored yet. This null proves that the row read back later was put there by
        // ParseConfig.
        Assert.Null(loader.ReadConfig<HouseConfig>("HouseConfig", fromServer: false));
        Assert.Equal("inn", loader.ParseConfig<HouseConfig>(answer, configName: null, fromServer: true)!["inn"].Uid);
        // No answer is passed in here, so the row has to come from what the line before it stored.
        Assert.Equal("inn", loader.ReadConfig<HouseConfig>("HouseConfig", fromServer: false)!["inn"].Uid);

        // A damaged download must not replace the existing file.
        Dictionary<string, ConfigVersionInfo?> damaged = new() { ["HouseConfig"] = new() { Hash = "2", Data = file[..^1] } };
        Task<Dictionary<string, HouseConfig>?> reading = loader.ParseConfigAsync<HouseConfig>(damaged, null, fromServer: true);
        // A failed task never counts as completed successfully, so an exception from the damaged
        // file would fail here. Refusing it has to end quietly.
        Assert.True(stage.StepUntil(() => reading.IsCompletedSuccessfully));
        Assert.Null(loader.ParseConfig<HouseConfig>(damaged, configName: null, fromServer: true));
        // The damaged table came with hash "2"; "1" shows that the manifest still points to the
        // accepted one.
        Assert.Equal("1", manifest.GetConfigInfo("HouseConfig")!.Hash);
    }
}
