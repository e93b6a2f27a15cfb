/*
 * Shows a skunk and lets callers start its spray from one cell to another. The renderer plays the
 * skunk's own movements, while the flying spray is an effect of its own that carries the callback.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Creatures;

namespace Tilewind.Match3.Render.Layers.Views.Creatures;

public sealed class SkunkLayerView(ITileLayer layer) : TileLayerViewBase(layer)
{
    private SkunkLayerRenderer? _renderer;

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        _renderer?.OnRefresh();
    }

    /// <summary>Sprays from one cell to another, and calls back when the spray lands.</summary>
    public void PlayHitTileAtPos(Coords from, Coords target, Action? onDone)
    {
        // Only the skunk's movement depends on the renderer; without one the spray still starts
        // and receives onDone.
        _renderer?.PlayHit();
        FxRenderer.SpawnSkunkFx(from, target, onDone);
    }

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        // CustomAppear is handled here, and the rest goes to the shared helper.
        if (anim == TileLayerViewAnims.CustomAppear)
            _renderer?.PlayAppear();
        else
            PlayTapOrPreview(_renderer, anim);
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize)
    {
        _renderer = FindRenderer<SkunkLayerRenderer>(instance, cellSize);
        _renderer?.Setup();
    }
}
