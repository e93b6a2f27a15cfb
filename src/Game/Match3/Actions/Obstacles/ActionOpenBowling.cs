/*
 * Marks the bowling tile as opened and plays the removal of its layer. The mark is set along with
 * the animation and once more on completion.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Obstacles;

/// <summary>Opens the curtain in front of the bowling pins.</summary>
public sealed class ActionOpenBowling : Match3ActionBase
{
    private readonly Coords _coords;

    public ActionOpenBowling(int tileId, Coords coords, HitWaitParams? hitWaitParams)
    {
        _coords = coords;
        AffectedCoords.Add(coords);
        WaitCondition = ActionWaitConditionFactory.Create(hitWaitParams, tileId, coords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // Without a tile or a view there is nothing to animate, and the mark is left to
        // CompletionExecution.
        if (grid.GetCell(_coords) is { Tile: { } tile } cell
            && proxy.TileController.GetOrCreateTileView(tile, cell) is { } view)
        {
            tile.SetParam(TileParamEnum.BowlingOpened, 1);
            view.AnimateLayerViews(_coords, TileLayerViewAnims.Unapply, default);
        }

        // Stands outside the condition, so the cell is released even when nothing was opened.
        ReleaseAllCoords();
    }

    /// <summary>
    /// Writing 1 again changes nothing if the animation has already started.
    /// </summary>
    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) =>
        grid.GetCell(_coords)?.Tile?.SetParam(TileParamEnum.BowlingOpened, 1);
}
