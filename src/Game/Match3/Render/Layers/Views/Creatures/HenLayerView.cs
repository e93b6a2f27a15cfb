/*
 * Shows a hen by forwarding the base class's calls for showing, level, appearance and destruction
 * to its renderer, which keeps the layer itself.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Creatures;

namespace Tilewind.Match3.Render.Layers.Views.Creatures;

public sealed class HenLayerView(ITileLayer layer) : BlockerLayerViewBase<HenLayerRenderer>(layer)
{
    protected override void SetUpRenderer(HenLayerRenderer renderer) => renderer.ForgetLayer();

    protected override void ShowRenderer() => Renderer?.OnSpawn();

    protected override void HideRenderer() => Renderer?.Hide();

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords) => Renderer?.SetLayer(newLevel);

    protected override void PlayAppear(Coords coords) => Renderer?.PlayHenAppear();

    /// <summary>
    /// Without a renderer PlayBlocking gets null, because taking the method from a null renderer
    /// would throw.
    /// </summary>
    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams) =>
        PlayBlocking(Renderer is null ? null : Renderer.PlayDestroy);
}
