/*
 * Shows a sticker blocker and answers every drop of its level with a renderer effect, a shake and,
 * where one is defined, a one-shot effect. Apply keeps the selected variant, and hit and destroy
 * effects later read their skin from it through Look. ChangeSheetLevel recognises a hit by
 * comparing the new level with PreviousLevel, so it stores the new level only at the end.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Blockers;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Layers.Views.Blockers;

public sealed class StickerLayerView(ITileLayer layer) : BlockerLayerViewBase<StickerLayerRenderer>(layer)
{
    private const float EffectSeconds = 3;

    // Indexed by the remaining hits.
    private static readonly FxType?[] s_hits = [null, FxType.StickerSecondLayerRemove, FxType.StickerThirdLayerRemove];

    private StickerRenderVariant? _currentVariant;

    protected override bool NeedsRenderer => true;

    /// <summary>
    /// Without a variant the skin number is the default one, so effects can be built before a
    /// variant is known.
    /// </summary>
    private FxOptionalParameters Look => new() { skin = (int)(_currentVariant?.Skin ?? default) };

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        _currentVariant = TileResourceSelector.SelectedStickerVariant;
        if (_currentVariant is { } variant)
            Renderer?.Setup(variant);
    }

    protected override void SetUpRenderer(StickerLayerRenderer renderer) => renderer.ResetView();

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        Renderer?.UpdateView(newLevel);
        if (newLevel < PreviousLevel)
        {
            Renderer?.PlayFx();
            ShakeWithSiblings(onDone: null);
            // With 2 hits left this picks StickerThirdLayerRemove, with 1
            // StickerSecondLayerRemove. Entry 0 is null because PlayDestroy spawns the last effect
            // itself.
            if (coords is { } place && newLevel >= 0 && newLevel < s_hits.Length && s_hits[newLevel] is { } hit)
                FxRenderer.SpawnSingleAnimationEffectWithCustomParameters(place, hit, Look, EffectSeconds);
        }

        PreviousLevel = newLevel;
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams)
    {
        AudioProxy.PlaySound("StickerDestroy");
        FxRenderer.SpawnSingleAnimationEffectWithCustomParameters(coords, FxType.StickerRemove, Look, EffectSeconds);
    }
}
