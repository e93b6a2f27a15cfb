/*
 * Draws a crate whose look and explosion tint depend on the tile's kind. Apply fetches both, level
 * changes play the hit effects, and PlayHit spawns each effect in the stored tint.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Blockers;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Layers.Views.Blockers;

public sealed class ColorCrateLayerView(ITileLayer layer) : BlockerLayerViewBase<ColorCrateLayerRenderer>(layer)
{
    // Indexed by the remaining hits.
    private static readonly FxType[] s_hits =
        [FxType.ColorCrateDestroy, FxType.ColorCrateSecondLayerRemove, FxType.ColorCrateThirdLayerRemove];

    /// <summary>
    /// Stays white until Apply has read the colour for the tile's kind.
    /// </summary>
    private Tint _expColor = Tint.White;

    protected override bool NeedsRenderer => true;

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        ColorCrateViewData data = TilesResources.GetDataForColorCrate(tile.Kind);
        _expColor = data.ExplosionColor;
        Renderer?.SetData(data);
    }

    protected override void SetUpRenderer(ColorCrateLayerRenderer renderer) => renderer.ResetView();

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        Renderer?.UpdateView(newLevel);
        if (newLevel < PreviousLevel)
        {
            Renderer?.PlayFx();
            ShakeWithSiblings(onDone: null);
            // The range check guards the array index. A drop from 3 to 2 plays
            // ColorCrateThirdLayerRemove and a drop to 0 plays ColorCrateDestroy, while a drop
            // from 4 to 3 still shakes but spawns no effect.
            if (coords is { } place && newLevel >= 0 && newLevel < s_hits.Length)
                PlayHit(place, s_hits[newLevel]);
        }

        PreviousLevel = newLevel;
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams) =>
        PlayHit(coords, FxType.ColorCrateDestroy);

    private void PlayHit(Coords coords, FxType hit)
    {
        // Only the destroy effect has a sound here. It is reached both from a drop to level 0 and
        // from PlayDestroy.
        if (hit == FxType.ColorCrateDestroy)
            AudioProxy.PlaySound("StickerDestroy");

        var look = new FxOptionalParameters { col = _expColor };
        FxRenderer.SpawnSingleAnimationEffectWithCustomParameters(coords, hit, look, releaseTime: 1);
    }
}
