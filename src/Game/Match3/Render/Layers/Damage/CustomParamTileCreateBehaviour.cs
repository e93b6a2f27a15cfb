/*
 * Adds one parameter to a new tile, pairing the authored kind with the context's EditorParam;
 * without a parameter list it does nothing.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Layers.Damage;

public sealed class CustomParamTileCreateBehaviour : Component, ITileCreateBehaviour
{
    [Authored]
    internal TileParamEnum _param;

    public void Create(TileBehaviorContext context) => context.TileParams?.Add(new TileParam(_param, context.EditorParam));
}
