/*
 * Ties a creature's renderer to the life of its tile layer: the renderer is looked up when the
 * view is instantiated, and show, hide and animation calls are then passed on to it.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Creatures;

namespace Tilewind.Match3.Render.Layers;

/// <summary>The view of a small creature that is hidden as long as its tile is.</summary>
public abstract class HidingLayerViewBase<TRenderer>(ITileLayer layer) : TileLayerViewBase(layer), IAlwaysApplicableTileView
    where TRenderer : CreatureLayerRenderer
{
    /// <summary>
    /// Null until OnInstantiateView has run, so the calls that show or hide the creature do nothing
    /// before that.
    /// </summary>
    protected TRenderer? Creature { get; private set; }

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        // Destroy hides the creature at once; any other animation is left to PlayTapOrPreview.
        if (anim == TileLayerViewAnims.Destroy)
            Creature?.Hide();
        else
            PlayTapOrPreview(Creature, anim);
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize) =>
        Creature = FindRenderer<TRenderer>(instance, cellSize);

    protected override void ShowRenderer() => Creature?.OnSpawn();

    protected override void HideRenderer() => Creature?.Hide();
}
