/*
 * Checks that the number on a counting block or tile goes down step by step as icons arrive,
 * although the actions have all been executed before the first frame. Open builds the views from
 * _grid, Play executes actions on that same grid, and Watch then steps the stage and lists the
 * texts that were shown. Watch also fills _bursts, which the first test compares at its end. A
 * change made to the grid after Open needs its own update of the views.
 */
using System.Numerics;
using Engine.Scene;
using Engine.Testing;
using Engine.Ui;
using Tilewind.App.Audio;
using Tilewind.DevTools.Boards;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Cells.Overlays;
using Tilewind.Match3.Render.Effects.Simple;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Renderers.Blockers;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Tests.Match3.Render.Playback;

public sealed class PendingCountTests : IDisposable
{
    /// <summary>
    /// Must not be greater than the length of s_pieces, because PlayBlock takes one piece for each
    /// count.
    /// </summary>
    private const int Count = 3;

    private static readonly Coords s_counter = new(1, 1);

    // Their icons arrive one after the other.
    private static readonly Coords[] s_pieces = [new(2, 1), new(4, 1), new(5, 3)];

    private readonly TestStage _stage = new();
    /// <summary>
    /// Local positions of the burst effects, one for each time that one appears. They add up over
    /// the calls of Watch within a test.
    /// </summary>
    private readonly List<Vector2> _bursts = [];
    private readonly Grid _grid = Boards.Of("123412", "341234", "123412", "341234");
    private BoardStage? _board;

    /// <summary>
    /// The board hangs on the canvas of the stage, so it is closed first. It is null when a test
    /// fails before Open.
    /// </summary>
    public void Dispose()
    {
        _board?.Close();
        _stage.Dispose();
    }

    [Fact]
    public void Blocks_count_with_their_icons_while_petals_grow_and_burst_once_in_their_middle()
    {
        Cell cell = _grid.GetCell(s_counter)!;
        PutBlock(cell, Count);
        PlaySimulationActionProxy proxy = Open();

        PlayBlock(proxy, Count);
        // The last, empty text means that the counter has gone after it showed 0.
        Assert.Equal(["3", "2", "1", "0", ""], Watch(() => FindShown<TntOverlayView>()?._countText));

        // Another one gets the same view and must not begin where the first one ended.
        PutBlock(cell, Count - 1);
        // PutBlock changes only the model, so the view has to be told of the new block before it
        // is played.
        proxy.CellController.Update(cell);
        PlayBlock(proxy, Count - 1);
        Assert.Equal(["2", "1", "0", ""], Watch(() => FindShown<TntOverlayView>()?._countText));

        // The block covers two by two cells from (1, 1) to (2, 2), so its middle lies at 1.5 on
        // both axes. Two equal entries mean one burst for each of the two blocks.
        Vector2 middle = new Vector2(1.5f) * proxy.TilesResources.CellSize;
        Assert.Equal([middle, middle], _bursts);
    }

    [Fact]
    public void A_tuk_tuk_counts_with_its_icons_while_its_ice_breaks()
    {
        _grid.Put(s_counter, TileAsset.TukTuk, TileKinds.None, (TileParamEnum.TukTukCount, Count), (TileParamEnum.SizeX, 1));
        Tile tukTuk = _grid.GetCell(s_counter)!.Tile!;
        tukTuk.Add(TileState.IceCubeMod);
        PlaySimulationActionProxy proxy = Open();

        foreach (Coords piece in s_pieces)
            Play(proxy, new ActionReduceTukTukCount(s_counter, piece, hitWaitParams: null));

        // This runs before any frame is stepped, so the counting watched below takes place after
        // the ice has left the model.
        Play(proxy, new ActionRemoveState(tukTuk.Id, s_counter, TileState.IceCubeMod, hitWaitParams: null, GoalType.None));

        Assert.Equal(["3", "2", "1", "0", ""], Watch(() => FindShown<TukTukLayerRenderer>()?._numberText));
        Assert.Equal(TileLayerState.TukTuk, ((TileView)proxy.TileController.GetTileViewByCoord(s_counter)!).LayerState);
    }

    [Fact]
    public void A_new_attempt_shows_the_full_count_without_a_tick_and_old_icons_change_nothing()
    {
        Cell cell = _grid.GetCell(s_counter)!;
        PutBlock(cell, Count);
        PlaySimulationActionProxy proxy = Open();
        // No frame is stepped after these two, so their icons are still under way when the board
        // is cleared.
        foreach (Coords piece in s_pieces.Take(2))
            Play(proxy, new ActionReduceTntCount(s_counter, piece, 2, 2, hitWaitParams: null));

        List<string> sounds = [];
        // Installed only now, so the list holds sounds of the new attempt and none of the old one.
        AudioProxy.SetInstances(null, null, FakeBoard.Of<ISoundsPlayer>(sounds));
        proxy.PendingCounts.Clear();
        proxy.GridController.Clear(cleanupPools: false);
        // The clone brings the old block along, and PutBlock then overwrites its count with 3 + 2
        // = 5.
        Grid next = _grid.Clone();
        PutBlock(next.GetCell(s_counter)!, Count + 2);
        proxy.GridController.SetupGrid(next);

        // A single entry over all the frames shows that the text neither started from an old
        // number nor changed when the old icons would have arrived.
        Assert.Equal(["5"], Watch(() => FindShown<TntOverlayView>()?._countText));
        Assert.DoesNotContain(sounds, static sound => sound.Contains("tnt_tick", StringComparison.Ordinal));
    }

    private static void PutBlock(Cell cell, int count)
    {
        cell.Add(CellState.Tnt);
        (cell.TntCount, cell.TntKind, cell.SizeX, cell.SizeY) = (count, TileKinds.Red, 2, 2);
    }

    /// <summary>
    /// Executes one action more than the count: for 3 these are three pieces and then the cell of
    /// the counter itself. The petals are spawned in that cell only after all of them.
    /// </summary>
    private void PlayBlock(PlaySimulationActionProxy proxy, int count)
    {
        // The last one lets it explode.
        foreach (Coords piece in s_pieces.Take(count).Append(s_counter))
            Play(proxy, new ActionReduceTntCount(s_counter, piece, 2, 2, hitWaitParams: null));

        Play(proxy, new ActionSpawnInCells(
            s_counter, [s_counter], CellState.Petal, GoalType.None, FxType.PetalAnticipation, hitWaitParams: null));
    }

    private PlaySimulationActionProxy Open()
    {
        // The grid has to be set up before tile views are created for it. One frame then passes
        // before a test gets the proxy and plays anything.
        _board = new BoardStage(new PlainLevel { Grid = _grid }, _stage.Canvas.Transform, editorMode: true);
        _board.Get<Tilewind.Match3.Render.IGridController>().SetupGrid(_grid);
        _board.Get<TileController>().CreateTileViewsInstant(_grid);
        _stage.Step();
        return PlaySimulationActionProxy.Of(_board.Context);
    }

    private void Play(PlaySimulationActionProxy proxy, Match3ActionBase action) =>
        action.Execute(_grid, proxy, releasedCoords: null);

    private T? FindShown<T>()
        where T : Component => _stage.Canvas.GetInChildren<T>();

    /// <summary>Lists the texts that a counter shows one after the other. A counter that has gone shows nothing.</summary>
    private List<string> Watch(Func<UiText?> findCounter)
    {
        // Only changes are kept: frames that show 3, 3, 2, 2 give the list 3, 2. The number of
        // frames is fixed, so a text that changes too late is missing from the list.
        List<string> shown = [];
        for (int frame = 0; frame < 240; frame++)
        {
            string text = findCounter()?.Text ?? "";
            if (shown.Count == 0 || shown[^1] != text)
                shown.Add(text);

            // Looking both before and after the step records a burst only in the frame in which it
            // appears, however long it stays.
            bool wasBursting = FindShown<ScaleableEffect>() is not null;
            _stage.Step();
            if (!wasBursting && FindShown<ScaleableEffect>() is { } burst)
                _bursts.Add(new Vector2(burst.Transform.LocalPosition.X, burst.Transform.LocalPosition.Y));
        }

        return shown;
    }
}
