/*
 * Writes the authored width and height into the parameter list of a tile being created.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Layers.Damage;

public sealed class MultiSizeTileCreateBehaviour : Component, ITileCreateBehaviour
{
    [Authored]
    internal int _sizeX;

    [Authored]
    internal int _sizeY;

    public void Create(TileBehaviorContext context)
    {
        // Without a list nothing is added. Add appends, so a SizeX entry already in the list stays
        // beside the new one.
        context.TileParams?.Add(new TileParam(TileParamEnum.SizeX, _sizeX));
        context.TileParams?.Add(new TileParam(TileParamEnum.SizeY, _sizeY));
    }
}
