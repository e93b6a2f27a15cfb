using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Specials;

namespace Tilewind.Match3.Render.Layers;

/// <summary>The view of a special tile. Its renderer also fades and lifts the parts that are not sprites.</summary>
public abstract class SpecialLayerViewBase(ITileLayer layer) : TileLayerViewBase(layer)
{
    public override float Alpha
    {
        get => base.Alpha;
        set
        {
            Renderer?.SetAlpha(value);
            base.Alpha = value;
        }
    }

    public override OrderLayer SortingLayer
    {
        get => base.SortingLayer;
        set
        {
            if (Renderer is not null)
                Renderer.SortingLayer = value;

            base.SortingLayer = value;
        }
    }

    /// <summary>The layer's renderer; null while its art is missing.</summary>
    protected ISpecialTileRenderer? Renderer { get; private set; }

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        if (anim == TileLayerViewAnims.TapFeedback)
            Renderer?.PlayTapFeedback(this);
        else if (anim == TileLayerViewAnims.Preview)
            Renderer?.PlayPreview();
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize) =>
        Renderer = FindRenderer<ISpecialTileRenderer>(instance, cellSize);
}
