/*
 * Plays effects on a small real board and checks what the rest of the game relies on: callbacks
 * that arrive, tiles that return to their place, and effect objects that leave the screen. The
 * constructor builds the stage, the board and its tile views anew for each test, and Dispose takes
 * them down. Tests spawn through FxRenderer, advance time with the stage's Run, and look up tiles
 * with ViewAt.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Scene;
using Engine.Testing;
using Engine.Ui;
using Tilewind.DevTools.Boards;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Effects;
using Tilewind.Match3.Render.Effects.Combines;
using Tilewind.Match3.Render.Resources;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Tests.Match3.Render.Effects;

public sealed class FxRendererTests : IDisposable
{
    private readonly TestStage _stage = new();
    private readonly BoardStage _board;
    private readonly FxRenderer _fx;

    public FxRendererTests()
    {
        // Rows are written from the top, while y counts from the bottom. So the second string is y
        // = 3, with the propeller at (2, 3) and the bomb at (3, 3), and the fourth is y = 1, with
        // the colour bombs at (2, 1) and (3, 1).
        Grid grid = Boards.Of("123412", "34^*34", "123412", "34@@34", "123412");
        _board = new BoardStage(new PlainLevel { Grid = grid }, _stage.Canvas.Transform);
        _fx = (FxRenderer)_board.Get<IFxRenderer>();
        _board.Get<TileController>().CreateTileViewsInstant(_board.GameController.Grid!);
        // Drops what was logged during setup, so that a later check for no errors speaks of the
        // effect under test alone.
        _stage.ForgetErrors();
    }

    public void Dispose()
    {
        // The board goes first, as its objects hang under the canvas of the stage.
        _board.Close();
        _stage.Dispose();
    }

    // This level has no fireworks, and nobody swapped a propeller.
    [Fact]
    public void What_cannot_be_seen_to_fly_still_arrives()
    {
        List<string> calls = [];
        _fx.SpawnFireWorksFlight(
            Vector2.Zero,
            Vector2.One,
            1,
            new FireWorksEffectSettings(),
            () => calls.Add("rocket up"),
            () => calls.Add("rocket down"));
        _fx.StartFlightForPropellerCombo(
            MakeComboFlight(new Coords(0, 0), new Coords(1, 0), new Coords(3, 3)),
            () => calls.Add("propeller up"),
            () => calls.Add("propeller down"));
        // Both launch callbacks have run before any time passes, and the arrivals are still open.
        // Game logic that waits for an arrival would hang if an effect without a picture dropped
        // its callback.
        Assert.Equal(["rocket up", "propeller up"], calls);

        _stage.Run(1.2);
        Assert.Equal(4, calls.Count);
    }

    [Fact]
    public void A_propeller_takes_its_partner_along_and_arrives_once()
    {
        Coords propeller = new(2, 3);
        Coords bomb = new(3, 3);
        int arrivals = 0;
        Assert.True(_fx.LaunchPreSwapInitiatedEffect(propeller, bomb, ViewAt(propeller), ViewAt(bomb)));
        // The return value tells whether an effect was started for the pair: the propeller with
        // the bomb gets one, two colour bombs don't.
        Assert.False(_fx.LaunchPreSwapInitiatedEffect(new(2, 1), new(3, 1), ViewAt(new(2, 1)), ViewAt(new(3, 1))));
        _fx.StartFlightForPropellerCombo(
            MakeComboFlight(bomb, propeller, new Coords(5, 0)), onLaunched: null, () => arrivals++);

        _stage.Run(3);
        Assert.Equal(1, arrivals);
        Assert.Empty(_stage.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Two_colour_bombs_come_back_hidden_from_their_combination(bool isReleasedEarly)
    {
        TileView first = ViewAt(new(2, 1));
        TileView second = ViewAt(new(3, 1));
        // Parent and position are noted before the combination starts, because it moves the tile
        // views under its own object.
        Transform home = first.Transform.Parent!;
        Vector3 place = second.Transform.LocalPosition;
        _fx.SpawnBoltBoltCombine(_board.Get<M3Settings>(), first.Coords, first, second);
        Assert.NotEqual(home, first.Transform.Parent);

        _stage.Run(isReleasedEarly ? 0.5 : 2.2);
        // While the combination runs, the bomb's parent lies inside the effect, so the effect is
        // found by walking up from there. This covers a release in mid-play, at 0.5, besides the
        // natural end before 2.2.
        if (isReleasedEarly)
            _fx.ReleaseFx(first.Transform.Parent!.SceneObject.GetInParents<BoltBoltCombineEffect>()!.SceneObject);

        Assert.Equal((home, home), (first.Transform.Parent, second.Transform.Parent));
        Assert.Equal(place, second.Transform.LocalPosition);
        Assert.False(first.RunningBoltBoltAnimation || first.SceneObject.ActiveSelf);
    }

    [Fact]
    public void A_colour_bomb_strikes_as_long_as_it_is_told_and_leaves_the_board()
    {
        _fx.SpawnBoltBoosterCombine(_board.Get<M3Settings>(), new Coords(2, 1), TileKinds.Red, duration: 2);
        BoltRegularTileCombine ball = Assert.Single(_stage.Canvas.GetAllInChildren<BoltRegularTileCombine>());

        _stage.Run(1.8);
        // At 1.8 of a duration of 2 the ball is still enlarged; at 3.2 in all it has to be gone,
        // which leaves 1.2 for its exit.
        Assert.True(ball._skeletalGraphic!.Transform.LocalScale.X > 1);

        _stage.Run(1.4);
        Assert.False(ball.SceneObject.ActiveSelf);
    }

    [Fact]
    public void A_bomb_pushes_the_tiles_around_its_blast()
    {
        _fx.SpawnBomb(_board.GameController.Grid!, new Coords(2, 3), radius: 1, TileKinds.None, withShake: true, time: 1);

        // Radius 1 around (2, 3) reaches columns 1 to 3, so the tile at column 4 is just outside
        // the blast: it is pushed, not hit.
        Assert.True(ViewAt(new Coords(4, 3)).Animator.IsAnyPlaying(StateType.Shockwave));
    }

    [Fact]
    public void An_effect_on_a_cell_covers_it_exactly()
    {
        _fx.SpawnRemoveTile(new Coords(2, 3), TileKinds.Red);
        RendererContainers layers = _board.Get<RendererContainers>();
        Transform layer = layers.GetContainer(ContainerType.FX)!;
        // Single also demands that nothing else is active in the FX layer, so a second effect left
        // there would fail the test.
        UiRect shown = (UiRect)layer.Children.Single(static child => child.SceneObject.ActiveSelf);
        Vector3 tile = ViewAt(new Coords(2, 3)).Transform.Position;

        Assert.Equal(_board.Get<TilesResources>().CellSize, shown.Size);
        // Compares the centre of the rectangle rather than its origin, so the result doesn't
        // depend on where its pivot lies.
        Assert.Equal(tile, shown.ToWorld(new Vector3(shown.Rect.Center, 0)));
    }

    [Fact]
    public void An_effect_that_was_cut_short_is_freed_in_the_next_level()
    {
        WeakReference effect = SpawnEffect();
        RendererContainers layers = _board.Get<RendererContainers>();
        layers.ForceReleaseAllSpawned();
        _stage.Step();
        layers.SetupContainers(new PlainLevel { Grid = _board.GameController.Grid });
        SpawnEffect();
        _stage.Run(0.1);

        // Collected only after the next level has been set up and has spawned an effect of its
        // own. The test thus asks whether anything still holds the old effect by then, not right
        // after its release.
        GC.Collect();

        Assert.False(effect.IsAlive);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private PropellerComboFlight MakeComboFlight(Coords propeller, Coords other, Coords target) =>
        new(propeller, other, target, TargetTileId: 0, new TrajectoryMultiplierDeterminer(_board.GameController.Grid!));

    /// <summary>
    /// Keeps no strong reference for the caller, as that would hold the effect alive. A null has to
    /// throw: a weak reference to null is never alive, and the test would pass without having
    /// tested anything.
    /// </summary>
    private WeakReference SpawnEffect() => new(_fx.SpawnFx(FxType.TileRemove) ?? throw new InvalidOperationException());

    /// <summary>
    /// Works for cells that hold a tile whose view exists already, as the constructor arranges; it
    /// creates no view itself.
    /// </summary>
    private TileView ViewAt(Coords coords) =>
        (TileView)_board.Get<TileController>().GetExistingTileView(_board.GameController.Grid!.GetCell(coords)!.Tile!.Id)!;

    [Fact]
    public void What_a_colour_bomb_sweeps_is_counted_from_one_each_time()
    {
        // The second round catches a counter that starts from the 4 it ended with. It reaches 4 by
        // 0.55, just after its duration of 0.5, and is gone by 1.05.
        for (int time = 0; time < 2; time++)
        {
            _fx.SpawnDiscoRushCollect(new Coords(1, 1), 0.5f, 4);
            DiscoRushCollect counter = Assert.Single(_stage.Canvas.GetAllInChildren<DiscoRushCollect>());
            Assert.Equal("1", counter._amountText.Text);
            _stage.Run(0.55);
            Assert.Equal("4", counter._amountText.Text);
            _stage.Run(0.5);
            Assert.False(counter.SceneObject.ActiveSelf);
        }
    }
}
