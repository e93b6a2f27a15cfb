/*
 * Copies the tile's Skin parameter to the creature's renderer each time the layer is applied, and
 * reports the renderer's current skin back through SkinIndex.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Creatures;

namespace Tilewind.Match3.Render.Layers;

/// <summary>The view of a small creature whose skin is a parameter of its tile.</summary>
public abstract class SkinnedLayerViewBase<TRenderer>(ITileLayer layer)
    : HidingLayerViewBase<TRenderer>(layer), ITileLayerViewSkin
    where TRenderer : SkinnedCreatureLayerRenderer
{
    /// <summary>
    /// A result of 0 can mean skin 0 or that there is no creature yet.
    /// </summary>
    public int SkinIndex => Creature?.CurrentSkinIndex ?? 0;

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        // Read only after the base call, so a renderer found during that call gets its skin in the
        // same pass.
        if (Creature is not { } creature)
            return;

        creature.CurrentSkinIndex = tile.GetParam(TileParamEnum.Skin);
        // Has to follow the assignment, so that the refresh works with the new index.
        creature.RefreshSkinRelatedAnim();
    }
}
