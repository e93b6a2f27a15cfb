/*
 * Runs a CarrotsManager against small in-memory tables and checks which carrot it offers for a
 * played level. The test builds thirty ordered levels and four carrots, registers the services in
 * an EngineContext, and then asks the initialised manager for its data. The result is compared by
 * prefab, where null stands for no carrot at all.
 */
using Engine.Testing;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.DevTools.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Carrots;
using Tilewind.Meta.Locks;
using Tilewind.Tests.Config;

namespace Tilewind.Tests.Meta;

public sealed class CarrotsManagerTests
{
    /// <summary>
    /// A carrot on the played level itself is already behind: level12 yields the harbour at
    /// level15, not the museum. Level30 has nothing after it, and a lock or an empty level uid also
    /// gives an empty result.
    /// </summary>
    [Theory]
    [InlineData("level10", false, "museum")]
    [InlineData("level12", false, "harbour")]
    [InlineData("level30", false, null)]
    [InlineData("level10", true, null)]
    [InlineData("", false, null)]
    public void The_nearest_carrot_ahead_is_shown(string playedLevel, bool isLocked, string? picture)
    {
        using var stage = new TestStage();
        ProgressionLevelConfigT[] levels =
        [
            .. Enumerable.Range(1, 30).Select(static number =>
                new ProgressionLevelConfigT { Uid = $"level{number}", SortOrder = number, Name = $"{number}" }),
        ];
        // The rows are deliberately not in level order, so taking the first row that lies ahead
        // would give "far" for level10. Two carrots share level12, and the earlier row, "museum",
        // is the one expected.
        CarrotConfigT[] carrots =
        [
            new() { Uid = "1", LevelUid = "level30", NameTextId = "FAR", Prefab = "far" },
            new() { Uid = "2", LevelUid = "level15", NameTextId = "HARBOUR", Prefab = "harbour" },
            new() { Uid = "3", LevelUid = "level12", NameTextId = "MUSEUM", Prefab = "museum" },
            new() { Uid = "4", LevelUid = "level12", NameTextId = "SECOND", Prefab = "second" },
        ];
        IConfig config = ConfigTables.Of(
            ConfigTables.Table<ProgressionLevelConfig, ProgressionLevelConfigT>(levels),
            ConfigTables.Table<CarrotsConfig, CarrotsConfigT>(new CarrotsConfigT { Uid = "default", Carrots = [.. carrots] }));
        // The ordering is filled from the config before it is registered, because the manager
        // needs it to tell which levels lie ahead.
        var ordering = new LevelsOrderingManager();
        ordering.SetupConfigs(config, changedConfigs: null);
        var context = new EngineContext();
        context.AddServiceToRegister(StandIn.For<IEventDispatcher>());
        context.AddServiceToRegister(config);
        context.AddServiceToRegister<ILevelsOrderingManager>(ordering);
        context.AddServiceToRegister(StandIn.For<ILockManager>(isLocked));
        context.RegisterContext(null);

        var manager = new CarrotsManager();
        manager.Init(context);
        CarrotsData found = manager.GetCarrotsDataForLevel(playedLevel);
        Assert.Equal((picture, picture is null), (found.PrefabUid, found.IsEmpty()));
        Assert.Empty(stage.Errors);
    }
}
