/*
 * Checks a table view on its own and the updater that passes bundle tables on. The first test
 * builds a file in memory and needs no game. The second borrows the dispatcher of a started
 * ConfigStage and counts the calls that two fake providers write into one shared list.
 */
using Engine.Testing;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content.Bundles;
using Tilewind.Formats.Tables;
using Tilewind.Tests.Match3;
using LevelTable = Tilewind.Config.Views.FlatbufferDictWrapper<
    FBConfig.ProgressionLevelConfigDict, FBConfig.ProgressionLevelConfig, FBConfig.ProgressionLevelConfigT>;

namespace Tilewind.Tests.Config;

public class ConfigTableTests
{
    [Fact]
    public void The_first_of_equal_rows_counts_and_overrides_add_others()
    {
        using TestStage stage = new();
        byte[] file = new ProgressionLevelConfigDictT
        {
            Values = [new() { Uid = "a", GoodTurns = 1 }, new() { Uid = "a", GoodTurns = 2 }, new() { Uid = "b" }],
            Hash = "1",
        }.SerializeToBinary();

        LevelTable table = new(TableFile.Open<ProgressionLevelConfigDict>(file));
        // The duplicate is reported while the table is built, before a row is asked for.
        Assert.Contains("duplicated key: a", Assert.Single(stage.Errors));
        // The file has no "c", so this adds a row. The next line changes "a", which keeps
        // GoodTurns 1 from the first of the two equal rows.
        table.Override("c", static form => ((ProgressionLevelConfigT)form).GoodTurns = 3);
        table.Override("a", static form => ((ProgressionLevelConfigT)form).Name = "first");

        Assert.Equal("1", table.Hash);
        IEnumerable<string> rows = table.ToArray().Select(row => $"{row.Key} {row.Value.Name} {row.Value.GoodTurns}");
        // Rows of the file come first and the added one last. The two spaces in "b  0" surround a
        // name that was not set.
        Assert.Equal(["a first 1", "b  0", "c  3"], rows);
        Assert.Throws<NotImplementedException>(((IDictionary<string, ProgressionLevelConfig>)table).Clear);
        // A table without a file must act as an empty one and not throw.
        Assert.Equal((0, ""), (new LevelTable(null).Count, new LevelTable(null).Hash));
    }

    [Fact]
    public void Tables_of_bundles_are_handed_over_again_when_they_change()
    {
        using ConfigStage game = new();
        game.Start();
        List<string> calls = [];
        EngineContext context = new();
        context.AddServiceToRegister<IConfig>(ConfigTables.Of());
        context.AddServiceToRegister(FakeBoard.Of<IBundleInfoProvider>(calls));
        context.AddServiceToRegister(FakeBoard.Of<ISpriteAtlasInfoProvider>(calls));
        context.AddServiceToRegister<IEventDispatcher>(game.Dispatcher);
        context.RegisterContext(null);
        BundlesConfigUpdater updater = new();

        updater.Initialize(context);
        updater.Initialize(context);
        // Two initializations make four calls. The two updates after them add two more in all, so
        // the second Initialize must not leave a second listener behind, and LivesConfig must not
        // cause calls of its own.
        Assert.Equal(4, calls.Count);
        Tilewind.Config.Config.RaiseConfigUpdated(game.Config, new HashSet<Type> { typeof(LivesConfig) });
        Tilewind.Config.Config.RaiseConfigUpdated(game.Config, new HashSet<Type> { typeof(SpriteToAtlasConfig) });
        Assert.Equal(6, calls.Count);

        // Restart has to end the listening: the next update names a bundle table, yet the count
        // must stay at 6.
        updater.Restart();
        Tilewind.Config.Config.RaiseConfigUpdated(game.Config, new HashSet<Type> { typeof(BundleInfoConfig) });
        Assert.Equal(6, calls.Count);
    }
}
