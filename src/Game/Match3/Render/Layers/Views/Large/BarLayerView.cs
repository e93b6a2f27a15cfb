/*
 * Gives bar-shaped blockers their shared behaviour; subclasses supply the orientation parameter,
 * effects and sounds. Apply sizes the renderer without animation, a falling level resizes it with
 * an effect and haptics, and PlayDestroy ends with the tile effect.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Large;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render.Layers.Views.Large;

/// <summary>A bar that gets shorter with every hit.</summary>
public abstract class BarLayerView<TRenderer>(ITileLayer layer) : BlockerLayerViewBase<TRenderer>(layer)
    where TRenderer : BarLayerRenderer
{
    private const int HapticPulses = 3;

    protected abstract TileParamEnum Orientation { get; }

    protected abstract (FxType Layer, FxType Tile) Effects { get; }

    protected abstract (string Layer, string Machine) Sounds { get; }

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        // Sets the size at once, since a tile that is only being shown has not been hit.
        SetupRendererSize(tile, coords, animate: false);
        Renderer?.OnRefresh();
    }

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        if (newLevel < PreviousLevel)
        {
            SetupRendererSize(tile, coords ?? Coords.Zero, animate: true);
            // At level 0 the layer sound is left out; PlayDestroy has the machine sound for the
            // end.
            if (newLevel > 0)
                AudioProxy.PlaySound(Sounds.Layer);
        }

        PreviousLevel = newLevel;
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams)
    {
        if (Renderer is not { } bar)
            return;

        AudioProxy.PlaySound(Sounds.Machine);
        // The tile effect waits for the bar's own animation, and onDone follows it, so the
        // blocking lasts until the bar has finished.
        PlayBlocking(onDone => bar.PlayDestroy(() =>
        {
            FxRenderer.SpawnSingleAnimatorEffect(coords, Effects.Tile, bar.DestroyDuration);
            onDone();
        }));
    }

    private void SetupRendererSize(Tile tile, Coords coords, bool animate)
    {
        if (Renderer is not { } bar)
            return;

        bar.UpdateSize(
            tile.GetParam(TileParamEnum.SizeX), tile.GetParam(TileParamEnum.SizeY), tile.GetParam(Orientation), animate);
        // The size is already updated here; only a hit goes on to the effect and the pulses.
        if (!animate)
            return;

        FxRenderer.SpawnSingleAnimatorEffect(coords, Effects.Layer, bar.DestroyDuration);
        FxRenderer.PlayHapticSequence(ImpactPreset.LightImpact, HapticPulses, bar.ShrinkTime);
    }
}
