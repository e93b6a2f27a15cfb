/*
 * Shows an animal built from the selected prefab. OnInstantiateView finds the renderer among the
 * children and creates the animal, Apply then lets it appear, and Animate hides it or plays a tap
 * or preview.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Renderers.Animals;

namespace Tilewind.Match3.Render.Layers.Views.Creatures;

public sealed class AnimalLayerView(ITileLayer layer) : TileLayerViewBase(layer)
{
    private AnimalLayerRenderer? _renderer;

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        // Runs on every Apply, so a view that is applied again repeats the appearance.
        _renderer?.AnimateAppear();
    }

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        // Destroy and Unapply share one hiding animation; anything else goes to the shared tap and
        // preview helper.
        if (anim is TileLayerViewAnims.Destroy or TileLayerViewAnims.Unapply)
            _renderer?.AnimateHide();
        else
            PlayTapOrPreview(_renderer, anim);
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize)
    {
        _renderer = FindRenderer<AnimalLayerRenderer>(instance, cellSize, inChildren: true);

        // The pool set the drawing order before the animal was added.
        if (_renderer?.Init(TileResourceSelector.SelectedAnimalPrefab) is { } animal)
            RendererContainers.ApplySorting(layer.CurrentOrder, animal);
    }
}
