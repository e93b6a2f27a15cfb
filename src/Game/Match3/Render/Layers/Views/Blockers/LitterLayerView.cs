/*
 * Draws a piece of litter in the variant currently selected for the level. Apply sets the variant,
 * and Animate either plays the destruction or passes the request on as a tap or preview.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Litter;

namespace Tilewind.Match3.Render.Layers.Views.Blockers;

public sealed class LitterLayerView(ITileLayer layer) : TileLayerViewBase(layer)
{
    private LitterRenderer? _renderer;

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        // With no variant selected, the renderer keeps the look it has.
        if (TileResourceSelector.SelectedLitterVariant is { } variant)
            _renderer?.Setup(variant);
    }

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        if (anim != TileLayerViewAnims.Destroy)
        {
            PlayTapOrPreview(_renderer, anim);
            return;
        }

        AudioProxy.PlaySound("LitterViewDestroy");
        FxRenderer.SpawnLitterDestroy(coords);
        // C# cannot take a method group through a null-conditional access, hence the explicit
        // test. Sound and effect above play even without a renderer.
        PlayBlocking(_renderer is null ? null : _renderer.PlayDestroy);
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize)
    {
        Animator = instance.Get<Animator>();
        _renderer = FindRenderer<LitterRenderer>(instance, cellSize);
    }
}
