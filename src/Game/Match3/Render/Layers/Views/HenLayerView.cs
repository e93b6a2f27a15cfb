/*
 * Shows a hen whose level is the tile's AdjacentHp. Visibility is processed on instantiation and
 * again at the start of each Apply, and the show and hide overrides turn it into OnSpawn and Hide
 * on the renderer.
 */
using System.Numerics;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render.Renderers.Creatures;

namespace Tilewind.Match3.Render.Layers.Views;

public sealed class HenLayerView(ITileLayer layer) : BlockerLayerViewBase<HenLayerRenderer>(layer)
{
    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        // Comes before the base call, so the renderer's visibility is dealt with before the tile
        // is applied.
        ProcessRendererVisibilityOnApplyStarted(isVisible);
        base.Apply(tile, coords, container, viewsList, isVisible);
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize)
    {
        base.OnInstantiateView(instance, layer, cellSize);
        // This class does not look up the renderer itself, so the base must run first.
        ProcessRendererVisibilityOnInstantiateView();
    }

    protected override void ShowRenderer() => Renderer?.OnSpawn();

    protected override void HideRenderer() => Renderer?.Hide();

    protected override int SelectSheetsCountValue(Tile tile) => tile.GetParam(TileParamEnum.AdjacentHp);

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords) => Renderer?.SetLayer(newLevel);

    protected override void PlayAppear(Coords coords) => Renderer?.PlayHenAppear();

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams) =>
        PlayBlocking(Renderer is null ? null : Renderer.PlayDestroy);
}
