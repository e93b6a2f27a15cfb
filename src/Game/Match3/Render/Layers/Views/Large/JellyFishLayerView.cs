/*
 * Shows a jellyfish tank in the colour stored in its tile. Apply colours the renderer and starts
 * its loop, and a drop in level reads the colour again before the hit plays. PlayDestroy tints its
 * effect with the colour read last.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Large;

namespace Tilewind.Match3.Render.Layers.Views.Large;

public sealed class JellyFishLayerView(ITileLayer layer) : BlockerLayerViewBase<JellyFishLayerRenderer>(layer)
{
    /// <summary>
    /// PlayDestroy receives no tile, so it relies on this value.
    /// </summary>
    private TileKinds _currentKind;

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        SetUpColor(tile);
        // SetUpColor passes playLoop: false, so the loop is started here, after the colour is in
        // place.
        Renderer?.PlayLoop(PreviousLevel);
    }

    protected override void SetUpRenderer(JellyFishLayerRenderer renderer) => renderer.InitialSetup();

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        // An equal or higher level is stored without a hit or a new colour.
        if (newLevel < PreviousLevel)
        {
            SetUpColor(tile);
            AudioProxy.PlaySound("JellyFishBreak");
            Renderer?.PlayHit(newLevel);
        }

        PreviousLevel = newLevel;
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams)
    {
        if (Renderer is not { } tank)
            return;

        // A kind without data gives a white effect.
        var look = new FxOptionalParameters { col = TilesResources.GetKindData(_currentKind)?.Color ?? Tint.White };
        FxRenderer.SpawnConfigurableEffectWithCustomParameters(
            MiddleFrom(coords), FxType.JellyFishTileDestroy, look, tank.DestroyTileFXDuration);
        PlayBlocking(tank.PlayDestroy);
    }

    private void SetUpColor(Tile tile)
    {
        _currentKind = (TileKinds)tile.GetParam(TileParamEnum.JellyFishColor);
        Renderer?.Setup(_currentKind, playLoop: false);
    }
}
