/*
 * Checks how the super boost meter fills, when it is announced and what a lock does to it. The
 * test class is itself the progress provider, so the system reads and writes the _progress field
 * here. Start registers the system with its services in a new context, and the tests then call it
 * directly or send events through the shared dispatcher. The announcement comes with a delay, so
 * that test has to run the stage forward.
 */
using Engine.Testing;
using FBConfig;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.DevTools.Boards;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Tutorials;
using Tilewind.Tests.Config;

namespace Tilewind.Tests.Match3.Simulation;

public sealed class SuperBoostTests : IMatch3BoostProgressProvider, IDisposable
{
    /// <summary>
    /// The test framework makes a new instance for each case, so the meter, the lock and the
    /// message count start afresh every time.
    /// </summary>
    private readonly TestStage _stage = new();
    private readonly MessageDispatcher _dispatcher = new();
    private readonly List<string> _calls = [];
    private float _progress;
    private bool _isLocked;
    private int _readyMessages;

    [Theory]
    [InlineData(0f, TileSpeciality.Bomb, TileSpeciality.RowBreaker, false, 0.4f)]
    [InlineData(0f, TileSpeciality.RowBreaker, TileSpeciality.Bomb, false, 0.4f)]
    [InlineData(0f, TileSpeciality.Bomb, TileSpeciality.Bomb, false, 0f)]
    [InlineData(0f, TileSpeciality.Bomb, TileSpeciality.RowBreaker, true, 0f)]
    [InlineData(0.58f, TileSpeciality.Bomb, TileSpeciality.RowBreaker, false, 1f)]
    [InlineData(0.57f, TileSpeciality.Bomb, TileSpeciality.RowBreaker, false, 0.97f)]
    public void Combinations_fill_the_meter(
        float before, TileSpeciality first, TileSpeciality second, bool isBonusTime, float after)
    {
        SuperBoostSystem superBoost = Start();
        _progress = before;

        // The table's only row gives 0.4 for a bomb with a row breaker, in either order. Two bombs
        // have no row and add nothing, and neither does bonus time. A meter that is nearly full
        // snaps to the top: 0.58 + 0.4 = 0.98 becomes 1, while 0.57 + 0.4 stays at 0.97.
        superBoost.AddProgress(first, second, Coords.Zero, Coords.OutOfGrid, isBonusTime);

        Assert.Equal(after, _progress, 3);
        Assert.Equal(after >= 1, SuperBoostSystem.IsAllowedToUse());
    }

    [Fact]
    public void The_full_meter_is_announced_when_the_player_has_seen_it_fill()
    {
        SuperBoostSystem superBoost = Start();
        _dispatcher.AddListener<SuperBoostReadyEvent>(CountMessage);
        _progress = 0.5f;

        // The sum of 0.985 counts as full, by the same rounding as in the combinations test. The
        // message must still wait: it is not out after 1.6 and has come by 1.7, which leaves time
        // for the meter to be seen filling.
        superBoost.AddProgress(0.485f, default);
        _stage.Run(1.6);
        Assert.Equal(0, _readyMessages);
        _stage.Run(0.1);
        Assert.Equal(1, _readyMessages);

        superBoost.ResetProgress();
        Assert.Equal((0f, false), (_progress, superBoost.AllowedToUse));
    }

    [Fact]
    public void A_locked_super_boost_is_only_filled_by_the_tutorial()
    {
        // Has to be set before Start, which passes the value on to the lock manager it registers.
        _isLocked = true;
        SuperBoostSystem superBoost = Start();

        superBoost.AddProgress(TileSpeciality.Bomb, TileSpeciality.RowBreaker, Coords.Zero, Coords.Zero, false);
        Assert.Equal(0, _progress);

        // The event writes the value straight to the meter, past the lock that has just stopped
        // the combination above.
        SuperBoostProgressSetterEvent message = _dispatcher.GetMessage<SuperBoostProgressSetterEvent>();
        message.Set(0.7f);
        _dispatcher.TriggerEvent(message);
        Assert.Equal(0.7f, _progress, 3);
    }

    public void Dispose()
    {
        _dispatcher.Dispose();
        _stage.Dispose();
    }

    float IMatch3BoostProgressProvider.GetValue() => _progress;

    void IMatch3BoostProgressProvider.SetValue(float value) => _progress = value;

    /// <summary>
    /// Holds a single pair, so any other combination serves as one without an entry.
    /// </summary>
    private static IConfig MakeTables() => ConfigTables.Of(
        ConfigTables.Table<SuperBoostConfig, SuperBoostConfigT>(new SuperBoostConfigT { Uid = "default" }),
        ConfigTables.Table<SuperBoostProgressConfig, SuperBoostProgressConfigT>(new SuperBoostProgressConfigT
        {
            Uid = "row",
            FirstSpeciality = "Bomb",
            SecondSpeciality = "RowBreaker",
            ProgressAmount = 0.4f,
        }));

    /// <summary>
    /// Every service has to be added before RegisterContext, which sets the system up. Interfaces
    /// are named as type arguments where the argument has another type, since the compiler would
    /// otherwise infer the concrete class, such as this test class. Set _isLocked before calling.
    /// </summary>
    private SuperBoostSystem Start()
    {
        EngineContext context = new();
        SuperBoostSystem superBoost = new();
        context.AddServiceToRegister(MakeTables());
        context.AddServiceToRegister<IMatch3BoostProgressProvider>(this);
        context.AddServiceToRegister(StandIn.For<ILockManager>(_isLocked));
        context.AddServiceToRegister<IEventDispatcher>(_dispatcher);
        context.AddServiceToRegister(FakeBoard.Of<IGridController>(_calls));
        context.AddServiceToRegister(FakeBoard.Of<IGameController>(_calls));
        context.AddServiceToRegister(FakeBoard.Of<ITileRevealer>(_calls));
        context.AddServiceToRegister(FakeBoard.Of<ICoroutineExecutor>(_calls));
        context.AddServiceToRegister(superBoost);
        context.RegisterContext(null);
        return superBoost;
    }

    private void CountMessage(SuperBoostReadyEvent message) => _readyMessages++;
}
