using Engine.Motion;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render;

/// <summary>The views of all tiles on the board.</summary>
public interface ITileController
{
    ITileView? GetExistingTileView(int tileId);

    ITileView? GetTileViewById(int tileId, bool allowLogError = true);

    /// <summary>The view of the tile that the shown board has at a place.</summary>
    ITileView? GetTileViewByCoord(Coords coords, bool allowLogError = true);

    ITileView? GetOrCreateTileView(Tile? tile, Cell? cell = null);

    bool IsTileViewDestroyed(int tileId);

    /// <summary>Forgets the tiles that were destroyed in the previous move.</summary>
    void ForgetDestroyedTiles();

    /// <summary>Releases the tile's view once its animations allow it.</summary>
    void ReleaseTileWhenCan(int tileId, Coords coords);

    void ForceUpdateTileView(Grid grid, ITileView view);

    void ForceUpdateCurrentState(Cell cell, ITileView view);

    ITileView? UpdateCount(Cell cell);

    /// <summary>Synchronises all views with the board.</summary>
    void Update(Grid grid, bool force);

    void VisualizeTileDestruction(
        Cell cell,
        TileLayerViewAnimParams parameters,
        Tween? preDestroyTween = null,
        Action? onPreDestroyed = null);
}
