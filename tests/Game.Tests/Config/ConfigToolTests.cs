/*
 * Checks that a loader with IsPlaying off writes a server answer over the packaged files, so that
 * the next start reads them.
 */
using Tilewind.Backend.FormPost;
using Tilewind.Config;
using Tilewind.Config.Loading;
using Tilewind.Config.Resolvers;

namespace Tilewind.Tests.Config;

public class ConfigToolTests
{
    [Fact]
    public void A_tool_replaces_packaged_files()
    {
        using ConfigStage game = new();
        // The tool has a Config of its own and shares just the folders with the game, so the new
        // values can reach it through the disk alone.
        ConfigsLoader tool = new(new Tilewind.Config.Config(), StartupConfigs.AllResolvers) { IsPlaying = false };

        tool.OnConfigLoaded(new RPCResponse
        {
            Success = true,
            Result = new Dictionary<string, object?>
            {
                [ConfigStage.Grouped] = Text(ConfigStage.Grouped, ConfigStage.GroupedFile(("default", 50))),
                [ConfigStage.Texts] = Text(ConfigStage.Texts, ConfigStage.TextFile("Ahoy")),
                [ConfigStage.Levels] = "damaged",
            },
        });
        // The one error belongs to the level entry, which is a text where a dictionary is
        // expected. The other two must still be taken.
        Assert.Single(game.Stage.Errors);

        game.Start();
        Assert.Equal((50, "Ahoy"), (game.MaxLives, game.Hello));
        // The game's own loader was not switched to tool use, and there the same call must be
        // refused.
        Assert.Throws<InvalidOperationException>(() => game.Loader.OnConfigLoaded(new RPCResponse()));
    }

    private static Dictionary<string, object?> Text(string name, byte[] file) => new()
    {
        ["filename"] = ConfigUtils.GetFileName(name, "2"),
        ["hash"] = "2",
        ["data"] = Convert.ToBase64String(file),
    };
}
