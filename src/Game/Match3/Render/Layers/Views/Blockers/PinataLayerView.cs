/*
 * Draws a piñata that idles from the moment it is applied until it is destroyed. Animate plays the
 * destruction itself and leaves other requests to the shared tap and preview handling.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Blockers;

namespace Tilewind.Match3.Render.Layers.Views.Blockers;

public sealed class PinataLayerView(ITileLayer layer) : TileLayerViewBase(layer)
{
    private PinataLayerRenderer? _renderer;

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        // Started on every Apply, so a view used again after a destruction returns to idling.
        _renderer?.PlayIdle();
    }

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        if (anim != TileLayerViewAnims.Destroy)
        {
            PlayTapOrPreview(_renderer, anim);
            return;
        }

        AudioProxy.PlaySound("PinataDestroy");
        // The effect is spawned at the coords through FxRenderer, not by the piñata's renderer, so
        // it shows even when that is null.
        FxRenderer.SpawnSingleAnimationEffect(coords, FxType.PinataRemoval, releaseTime: 3);
        PlayBlocking(_renderer is null ? null : _renderer.PlayDestroy);
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize) =>
        _renderer = FindRenderer<PinataLayerRenderer>(instance, cellSize);
}
