/*
 * Sends each animation request to PlayTapOrPreview with the renderer found when the view was
 * instantiated.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers;

namespace Tilewind.Match3.Render.Layers.Views;

/// <summary>Shows a tile that answers taps and otherwise stands still.</summary>
public sealed class PlainTileLayerView(ITileLayer layer) : TileLayerViewBase(layer)
{
    private PlainLayerRenderer? _renderer;

    /// <summary>
    /// The coordinates and parameters are not used, so a destroy spawns no effect from here.
    /// </summary>
    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams) =>
        PlayTapOrPreview(_renderer, anim);

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize) =>
        _renderer = FindRenderer<PlainLayerRenderer>(instance, cellSize);
}
