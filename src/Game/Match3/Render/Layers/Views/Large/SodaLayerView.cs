/*
 * Shows a box of soda bottles in coloured slots. The base class finds the changed slots and calls
 * PlayHit for each, so two bottles broken in one refresh give two sounds and two effects.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Layers.Kinds.Large;
using Tilewind.Match3.Render.Renderers.Large;

namespace Tilewind.Match3.Render.Layers.Views.Large;

public sealed class SodaLayerView(ITileLayer layer)
    : ColorSlotsLayerView<SodaLayerRenderer>(layer, TileParamEnum.SodaColors, SodaTileLayer.SlotCount)
{
    protected override void SetUpColors(SodaLayerRenderer box, TileKinds[] kinds) => box.Setup(kinds);

    protected override void PlayHit(SodaLayerRenderer box, int slot, Tile tile)
    {
        box.PlayHit(slot);
        AudioProxy.PlaySound("SodaBottlesBreak");
        // The colour comes from the renderer's BottleKind, read after box.PlayHit, and is white
        // when that kind has no data.
        var look = new FxOptionalParameters { col = TilesResources.GetKindData(box.BottleKind)?.Color ?? Tint.White };
        FxRenderer.SpawnSodaBottleColorFx(box.ParticleOffsetCoords, FxType.SodaBottleDestroy, look, box.DestroyBottleFXDuration);
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams)
    {
        if (Renderer is not { } box)
            return;

        AudioProxy.PlaySound("SodaBottlesDestroy");
        // Starts beside the blocking animation, not after it as in the dynamite box.
        FxRenderer.SpawnSingleAnimatorEffect(MiddleFrom(coords), FxType.SodaTileDestroy, box.DestroyTileFXDuration);
        PlayBlocking(box.PlayDestroy);
    }
}
