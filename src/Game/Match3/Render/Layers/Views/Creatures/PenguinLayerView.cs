/*
 * Shows a penguin, which has no levels: destruction spawns an effect at its cell, and other
 * animations go to the shared tap and preview helper.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Creatures;

namespace Tilewind.Match3.Render.Layers.Views.Creatures;

public sealed class PenguinLayerView(ITileLayer layer) : TileLayerViewBase(layer)
{
    private PenguinLayerRenderer? _renderer;

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        // The effect does not need the renderer, so it also plays when none was found.
        if (anim == TileLayerViewAnims.Destroy)
            FxRenderer.SpawnSingleAnimatorEffect(coords, FxType.PenguinDestroy, releaseTime: 1);
        else
            PlayTapOrPreview(_renderer, anim);
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize) =>
        _renderer = FindRenderer<PenguinLayerRenderer>(instance, cellSize);
}
