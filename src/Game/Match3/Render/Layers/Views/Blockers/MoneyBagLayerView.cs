/*
 * Draws a money bag that plays its appear animation whenever it is applied. OnInstantiateView
 * finds and activates the renderer, which Apply and Animate then use if it exists.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Blockers;

namespace Tilewind.Match3.Render.Layers.Views.Blockers;

public sealed class MoneyBagLayerView(ITileLayer layer) : TileLayerViewBase(layer)
{
    private MoneyBagLayerRenderer? _renderer;

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        _renderer?.PLayAppear();
    }

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        // Anything but Destroy is handled as a tap or preview and returns early, so the destroy
        // effect below cannot play for it.
        if (anim != TileLayerViewAnims.Destroy)
        {
            PlayTapOrPreview(_renderer, anim);
            return;
        }

        FxRenderer.SpawnSingleAnimatorEffect(coords, FxType.MoneyBagDestroy, releaseTime: 1);
        // A missing renderer passes null, yet the effect has already been spawned.
        PlayBlocking(_renderer is null ? null : _renderer.PlayDestroy);
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize)
    {
        _renderer = FindRenderer<MoneyBagLayerRenderer>(instance, cellSize);
        _renderer?.Activate();
    }
}
