using Engine.Testing;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.DevTools.Boards;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels.Play;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Locks;
using Tilewind.Player;
using Tilewind.Tests.Config;
using Tilewind.Tests.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Tests.Meta;

/// <summary>Levels as letters: Won, Lost after a move, left before any move (N), ended by a Shuffle that failed.</summary>
public class WinStreakTests
{
    [Theory]
    [InlineData("WW", 2, false)]
    [InlineData("WWL", 2, false)]
    [InlineData("WWW", 3, true)]
    [InlineData("WWWN", 3, false)]
    [InlineData("WWWL", 0, false)]
    [InlineData("WWWW", 3, false)]
    [InlineData("WWWS", 3, false)]
    [InlineData("WWWSSL", 0, false)]
    [InlineData("WWWLWW", 2, false)]
    [InlineData("WWWLWWW", 3, true)]
    [InlineData("WWWWL", 0, false)]
    public void Three_wins_fill_the_booster_which_one_lost_level_uses_up(string levels, int expectedCount, bool isJustFilled)
    {
        using var stage = new TestStage();
        using var dispatcher = new MessageDispatcher();
        var manager = new SdbManager();
        Register(manager, dispatcher, new FakePlayer());
        foreach (char end in levels)
        {
            manager.ProcessOnLevelStart();
            if (end != 'N')
                manager.ProcessOnFirstMove();

            if (end == 'W')
                manager.ProcessOnLevelWin();
            else if (end == 'S')
                manager.ProcessOnShuffleFailed();
            else if (end == 'L')
                manager.ProcessOnLevelLose();
        }

        Assert.Equal((expectedCount, isJustFilled), (manager.CurrentWinCount, manager.SdbUnlockedAfterLevel));
        Assert.Equal(expectedCount == 3, manager.SuperDiscoBallActive);
    }

    [Theory]
    [InlineData("W", 1, "bomb_butler", 0)]
    [InlineData("WWW", 2, "propeller_butler", 5)]
    [InlineData("WWN", 2, "propeller_butler", 5)]
    [InlineData("WWS", 2, "propeller_butler", 5)]
    [InlineData("WWL", 0, "", 0)]
    [InlineData("WWSS", 2, "propeller_butler", 5)]
    [InlineData("WWSL", 0, "", 0)]
    [InlineData("WWLW", 1, "bomb_butler", 0)]
    [InlineData("WWLWW", 2, "propeller_butler", 5)]
    public void The_next_level_begins_with_the_gifts_of_the_streak(
        string levels, int expectedStreak, string expectedGifts, int expectedMoves)
    {
        using var stage = new TestStage();
        using var dispatcher = new MessageDispatcher();
        var player = new FakePlayer();
        var manager = new ButlerGiftManager();
        var moves = new Moves();
        dispatcher.AddListener<MoreMovesAddedEvent>(moves.Add);
        Register(manager, dispatcher, player);
        foreach (char end in levels)
        {
            dispatcher.TriggerEvent(dispatcher.GetMessage<LevelStarted>());
            if (end == 'N')
                continue;

            manager.ProcessOnFirstMove();
            Assert.Equal(0, player.ButlerStreak);
            if (end == 'W')
                manager.IncrementStreak();
            else if (end == 'S')
                manager.ProcessOnShuffleFailed();
            else
                manager.ResetStreak();
        }

        player.Inventory.UnequipAllAutoBoosters();
        dispatcher.TriggerEvent(dispatcher.GetMessage<LevelStarted>());
        dispatcher.TriggerEvent(dispatcher.GetMessage<TileRevealFinishedEvent>());
        Assert.Equal((expectedStreak, expectedMoves), (manager.CurrentStreak, moves.Count));
        Assert.Equal(expectedGifts, string.Join(' ', player.Inventory.EquippedAutoBoosters));
    }

    private static void Register<T>(T manager, MessageDispatcher dispatcher, FakePlayer player)
        where T : class
    {
        var context = new EngineContext();
        context.AddServiceToRegister<IConfig>(ConfigTables.Of(
            ConfigTables.Table<SdbConfig, SdbConfigT>(new SdbConfigT { Uid = "default", Enabled = true, TotalWinsCount = 3 }),
            ConfigTables.Table<ButlerGiftConfig, ButlerGiftConfigT>(
                new ButlerGiftConfigT { Uid = "1", Gifts = [new DictStringIntT { Key = "bomb_butler" }] },
                new ButlerGiftConfigT
                {
                    Uid = "2",
                    Gifts =
                    [
                        new DictStringIntT { Key = "extra_move_butler", Value = 5 },
                        new DictStringIntT { Key = "propeller_butler" },
                    ],
                })));
        context.AddServiceToRegister<IEventDispatcher>(dispatcher);
        context.AddServiceToRegister<IPlayerManager>(player);
        context.AddServiceToRegister<ILockManager>(new FakeLocks());
        context.AddServiceToRegister<IGameEventManager>(new FakeGameEvents().Manager);
        context.AddServiceToRegister(StandIn.For<IScreensBuilder>(ScreenType.LevelScreen));
        context.AddServiceToRegister(StandIn.For<IModalsBuilder>());
        context.AddServiceToRegister(StandIn.For<IAccountManager>());
        context.AddServiceToRegister(manager);
        context.RegisterContext(previousContext: null);
    }

    private sealed class Moves
    {
        public int Count { get; private set; }

        public void Add(MoreMovesAddedEvent message) => Count += message.Arg0;
    }
}
