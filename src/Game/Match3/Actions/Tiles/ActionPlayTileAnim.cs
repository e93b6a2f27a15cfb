/*
 * Starts a layer animation on a tile's view and holds the cell for a given delay. The delay alone
 * decides when the cell is released, not the end of the animation, and it runs even when the tile
 * has no view.
 */
using Engine.Motion;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>Plays an animation of a tile and keeps its cell for a time.</summary>
public sealed class ActionPlayTileAnim : Match3ActionBase
{
    private readonly Coords _coord;
    private readonly TileLayerViewAnims _anim;
    private readonly float _delay;

    /// <param name="delay">In seconds.</param>
    public ActionPlayTileAnim(Coords coord, TileLayerViewAnims anim, float delay)
    {
        _coord = coord;
        _anim = anim;
        _delay = delay;
        AffectedCoords.Add(coord);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // With no tile there is nothing to show, so the cell is freed at once instead of after the
        // delay.
        if (grid.GetCell(_coord)?.Tile is not { } tile)
        {
            ReleaseAllCoords();
            return;
        }

        if (proxy.TileController.GetTileViewByCoord(_coord) is { } view)
        {
            if (tile.Speciality == TileSpeciality.Propeller)
                view.MoveLayersOnTop();

            view.AnimateLayerViews(_coord, _anim, TileLayerViewAnimParams.None);
        }

        Tweens.Delay(_delay, ReleaseAllCoords);
    }
}
