using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Layers;

/// <summary>A layer whose picture follows a number of the tile.</summary>
public abstract class SheetTileLayerViewBase(ITileLayer layer) : TileLayerViewBase(layer), ICounteredTile
{
    /// <summary>The tag of the sprites that each represent one hit.</summary>
    public const string SheetLayerTag = "SheetLayer";

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        ChangeSheetLevel(SelectSheetsCountValue(tile), tile, coords: null);
    }

    public virtual void ChangeCount(Cell cell)
    {
        if (cell.Tile is { } tile)
            ChangeSheetLevel(SelectSheetsCountValue(tile), tile, cell.Coords);
    }

    /// <summary>The number that the picture follows: by default the hits that are left.</summary>
    protected virtual int SelectSheetsCountValue(Tile tile) => tile.GetParam(TileParamEnum.AdjacentHp);

    /// <param name="newLevel">What is left.</param>
    /// <param name="tile">The tile that the layer belongs to.</param>
    /// <param name="coords">Where it happens; null while the layer is only being set up, without any effect.</param>
    protected abstract void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords);
}
