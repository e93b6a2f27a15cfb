using Engine.Scene;
using Engine.Testing;
using Engine.Ui;
using Tilewind.DevTools.Boards;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Cells.Overlays;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Renderers.Blockers;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Tests.Match3.Render.Playback;

public sealed class PendingCountTests : IDisposable
{
    private const int Count = 3;

    private static readonly Coords s_counter = new(1, 1);

    // Their icons arrive one after the other.
    private static readonly Coords[] s_pieces = [new(2, 1), new(4, 1), new(5, 3)];

    private readonly TestStage _stage = new();
    private readonly Grid _grid = Boards.Of("123412", "341234", "123412", "341234");
    private BoardStage? _board;

    public void Dispose()
    {
        _board?.Close();
        _stage.Dispose();
    }

    [Fact]
    public void A_block_falls_with_its_icons_while_petals_grow_on_its_cell()
    {
        Cell block = _grid.GetCell(s_counter)!;
        block.Add(CellState.Tnt);
        (block.TntCount, block.TntKind, block.SizeX, block.SizeY) = (Count, TileKinds.Red, 1, 1);
        PlaySimulationActionProxy proxy = Open();

        // The last one lets it explode.
        foreach (Coords piece in s_pieces.Append(s_counter))
            Play(proxy, new ActionReduceTntCount(s_counter, piece, 1, 1, hitWaitParams: null));

        Play(proxy, new ActionSpawnInCells(
            s_counter, [s_counter], CellState.Petal, GoalType.None, FxType.PetalAnticipation, hitWaitParams: null));

        Assert.Equal(["3", "2", "1", "0", ""], Watch(() => FindShown<TntOverlayView>()?._countText));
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

        Play(proxy, new ActionRemoveState(tukTuk.Id, s_counter, TileState.IceCubeMod, hitWaitParams: null, GoalType.None));

        Assert.Equal(["3", "2", "1", "0", ""], Watch(() => FindShown<TukTukLayerRenderer>()?._numberText));
        Assert.Equal(TileLayerState.TukTuk, ((TileView)proxy.TileController.GetTileViewByCoord(s_counter)!).LayerState);
    }

    private PlaySimulationActionProxy Open()
    {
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
        List<string> shown = [];
        for (int frame = 0; frame < 240; frame++)
        {
            string text = findCounter()?.Text ?? "";
            if (shown.Count == 0 || shown[^1] != text)
                shown.Add(text);

            _stage.Step();
        }

        return shown;
    }
}
