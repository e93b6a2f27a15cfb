/*
 * Draws sand and plays its exit at most once per appearance. OnInstantiateView sets the _appeared
 * flag, and the first Destroy or Unapply that Animate accepts clears it.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Blockers;

namespace Tilewind.Match3.Render.Layers.Views.Blockers;

public sealed class SandLayerView(ITileLayer layer) : TileLayerViewBase(layer)
{
    private SandLayerRenderer? _renderer;
    private bool _appeared;

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        switch (anim)
        {
            // Clearing the flag means an Unapply after this Destroy plays no second exit. A
            // Destroy that fails the condition falls to the default case.
            case TileLayerViewAnims.Destroy when _appeared && Applied:
                _appeared = false;
                PlayBlocking(_renderer is null ? null : _renderer.PlayDisappear);
                break;
            case TileLayerViewAnims.Unapply when _appeared:
                _appeared = false;
                AudioProxy.PlaySound("SandExit");
                FxRenderer.SpawnSingleAnimationEffect(coords, FxType.SandRemove, releaseTime: 1);
                break;
            default:
                PlayTapOrPreview(_renderer, anim);
                break;
        }
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize)
    {
        _renderer = FindRenderer<SandLayerRenderer>(instance, cellSize);
        // Only an instance made before the view is applied is activated and marked as appeared.
        if (Applied)
            return;

        _renderer?.SceneObject.SetActive(true);
        _renderer?.OnInstantiated(FxRenderer);
        _appeared = true;
    }
}
