/*
 * Shows the dynamite box; the base class finds the slots that were hit, and this class passes them
 * to the renderer.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Layers.Kinds.Large;
using Tilewind.Match3.Render.Renderers.Large;

namespace Tilewind.Match3.Render.Layers.Views.Large;

public sealed class DynamiteBoxLayerView(ITileLayer layer)
    : ColorSlotsLayerView<DynamiteBoxLayerRenderer>(layer, TileParamEnum.DynamiteBoxColors, DynamiteBoxTileLayer.SlotCount)
{
    protected override void SetUpColors(DynamiteBoxLayerRenderer box, TileKinds[] kinds) => box.Setup(kinds);

    /// <summary>
    /// The count is read after the change, so if one refresh finds two changed slots, both hits get
    /// the same count.
    /// </summary>
    protected override void PlayHit(DynamiteBoxLayerRenderer box, int slot, Tile tile) =>
        box.PlayHit(slot, tile.GetParam(TileParamEnum.DynamiteSticksCount));

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams)
    {
        if (Renderer is not { } box)
            return;

        // The shake and the effect wait for the renderer's callback, and onDone then tells
        // PlayBlocking that the end is reached.
        PlayBlocking(onDone => box.PlayDestroy(() =>
        {
            FxRenderer.ShakeBoard(coords, ShakeSettingsType.DynamiteBox);
            FxRenderer.SpawnSingleAnimatorEffect(MiddleFrom(coords), FxType.DynamiteBoxTileDestroy, box.DestroyTileFXDuration);
            onDone();
        }));
    }
}
