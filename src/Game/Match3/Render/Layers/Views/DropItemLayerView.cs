/*
 * Shows a drop item whose picture matches the goal sprite for drop items. OnInstantiateView finds
 * the renderer, the animator and the tagged child with the sprite, and Apply then sets the wanted
 * picture.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Plain;

namespace Tilewind.Match3.Render.Layers.Views;

public sealed class DropItemLayerView(ITileLayer layer) : TileLayerViewBase(layer)
{
    private DropItemLayerRenderer? _renderer;
    private WorldSprite? _targetSpriteRenderer;

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        // The prefab's own picture stays when there is no target sprite or no goal sprite.
        if (_targetSpriteRenderer is not null && TileResourceSelector.GetGoalSprite(GoalType.DropItems) is { } wanted)
            _targetSpriteRenderer.Sprite = wanted;
    }

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        if (anim == TileLayerViewAnims.Destroy)
            AudioProxy.PlaySound("DropItemFall");
        else
            PlayTapOrPreview(_renderer, anim);
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize)
    {
        _renderer = FindRenderer<DropItemLayerRenderer>(instance, cellSize);
        Animator = instance.Get<Animator>();
        // Searches direct children only and takes the first with the tag, so the tagged object
        // must not sit deeper in the prefab.
        Transform? target = instance.Transform.Children.FirstOrDefault(static child => child.SceneObject.Tag == TargetLayerTag);
        _targetSpriteRenderer = target?.SceneObject.Get<WorldSprite>();
        // A missing target is logged but does not stop the setup; Apply then skips the sprite.
        if (target is null)
            EngineLog.Error("Object with tag TargetSprite not found in DropItem prefab", instance);
    }
}
