/*
 * Gives a new tile its authored number of hits as AdjacentHp, ignoring EditorParam; without a
 * parameter list it does nothing.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Layers.Damage;

public sealed class FixedHealthTileCreateBehaviour : Component, ITileCreateBehaviour
{
    [Authored]
    internal int _fixedHealth;

    public void Create(TileBehaviorContext context) =>
        context.TileParams?.Add(new TileParam(TileParamEnum.AdjacentHp, _fixedHealth));
}
