using System.Numerics;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Layers.Kinds.Large;

public sealed class SquidTileLayer : ColorSlotsTileLayer<SquidTileLayer>, IColorSlots
{
    public const int MAX_SUBITEMS_COUNT = 10;

    public static int SlotCount => MAX_SUBITEMS_COUNT;

    public override TileLayerState State => TileLayerState.Squid;

    /// <summary>Returns the slot for one of the squid's cells, or -1 for a cell outside it.</summary>
    public static int CoordsOffsetToStateIndex(Coords coordsOffset, int sizeX, int sizeY)
    {
        bool isInside = coordsOffset.X >= 0 && coordsOffset.Y >= 0 && coordsOffset.X < sizeX && coordsOffset.Y < sizeY;
        return isInside ? (coordsOffset.Y * sizeX) + coordsOffset.X : -1;
    }

    /// <summary>Returns the cell offset of a slot; the centre for a single squid.</summary>
    public static Vector2 ConvertNumIndexToCoordsOffset(int index, int sizeX, int sizeY, int count) => count <= 1
        ? new Vector2(Math.Max(sizeX - 1, 0), Math.Max(sizeY - 1, 0)) / 2
        : new Vector2(index % sizeX, index / sizeX);
}
