/*
 * Shows a colour bomb and forwards alpha, sorting layer, preview and tap feedback to its special
 * tile renderer. OnInstantiateView finds and sets up that renderer.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render.Renderers.Specials;

namespace Tilewind.Match3.Render.Layers.Views;

public sealed class ColorBombLayerView(ITileLayer layer) : TileLayerViewBase(layer)
{
    private ISpecialTileRenderer? _renderer;

    public override float Alpha
    {
        get => base.Alpha;
        set
        {
            // The renderer draws apart from the base view, so it needs the alpha as well.
            _renderer?.SetAlpha(value);
            base.Alpha = value;
        }
    }

    public override OrderLayer SortingLayer
    {
        get => base.SortingLayer;
        set
        {
            base.SortingLayer = value;
            if (_renderer is not null)
                _renderer.SortingLayer = value;
        }
    }

    /// <summary>
    /// Other animations are ignored here, since the base method is not called.
    /// </summary>
    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        if (anim == TileLayerViewAnims.Preview)
            _renderer?.PlayPreview();
        else if (anim == TileLayerViewAnims.TapFeedback)
            _renderer?.PlayTapFeedback(this);
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize)
    {
        Animator = instance.Get<Animator>();
        // The result may be null, which is why other members check it before use.
        _renderer = FindRenderer<ISpecialTileRenderer>(instance, cellSize);
        _renderer?.Setup(M3Settings, TileSpeciality.ColorBomb);
    }
}
