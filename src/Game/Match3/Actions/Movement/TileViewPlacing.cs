using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;

namespace Tilewind.Match3.Actions.Movement;

internal static class TileViewPlacing
{
    /// <summary>Shows the tile of a cell as it is now, at rest on the cell.</summary>
    public static ITileView? ShowAtRest(this ITileController tileController, Cell cell, Tile tile, bool force = false)
    {
        ITileView? view = tileController.GetOrCreateTileView(tile, cell);
        view?.UpdateView(cell, tile, cell.Coords, force, isVisible: true);
        view?.TileMotionController.SetPosAndFreeze(cell.Coords.ToEngineVector2());
        return view;
    }
}
