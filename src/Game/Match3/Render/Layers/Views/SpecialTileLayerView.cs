/*
 * Drives a special tile through the ISpecialTileRenderer found when the view is instantiated.
 * Apply sets the renderer up for the tile's speciality, and Animate maps each animation it knows
 * to one renderer call. Alpha and SortingLayer go to both the renderer and the base class.
 */
using System.Numerics;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render.Renderers;
using Tilewind.Match3.Render.Renderers.Specials;

namespace Tilewind.Match3.Render.Layers.Views;

/// <summary>Line breakers, bombs and propellers.</summary>
public sealed class SpecialTileLayerView(ITileLayer layer) : TileLayerViewBase(layer)
{
    /// <summary>
    /// Features that only some renderers have are reached by a type test: IFormableTileRenderer for
    /// formations, PropellerLayerRenderer for the skeleton.
    /// </summary>
    private ISpecialTileRenderer? _renderer;

    /// <summary>
    /// Without a renderer the scale is zero, not one.
    /// </summary>
    public Vector3 SpecialRendererGlobalScale => _renderer?.GetGlobalScale() ?? Vector3.Zero;

    public override float Alpha
    {
        get => base.Alpha;
        set
        {
            // The getter reads the base value, so both must be set together, or it would no longer
            // match what the renderer shows.
            _renderer?.SetAlpha(value);
            base.Alpha = value;
        }
    }

    public override OrderLayer SortingLayer
    {
        get => base.SortingLayer;
        set
        {
            if (_renderer is not null)
                _renderer.SortingLayer = value;

            base.SortingLayer = value;
        }
    }

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        // Runs on each Apply, as the next tile may have another speciality.
        _renderer?.Setup(M3Settings, tile.Speciality);
    }

    public override void UnApply()
    {
        base.UnApply();
        if (_renderer is PropellerLayerRenderer propeller)
            propeller.ResetSkeleton();
    }

    /// <summary>
    /// Without a renderer the callback is dropped, so a caller must not depend on it being called.
    /// </summary>
    public void SetIntroCallback(Action? callback) => _renderer?.SetupCallbackOnIntro(callback);

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        // Null for a renderer that cannot be formed, which makes the formation and bolt combo
        // cases below do nothing.
        var formable = _renderer as IFormableTileRenderer;
        // Values without a case, such as Destroy, are ignored, and base.Animate is not called.
        switch (anim)
        {
            case TileLayerViewAnims.TapFeedback:
                _renderer?.PlayTapFeedback(this);
                break;
            case TileLayerViewAnims.Preview:
                _renderer?.PlayPreview();
                break;
            case TileLayerViewAnims.Preactivated:
                _renderer?.PlayPreactivate();
                break;
            case TileLayerViewAnims.Swap:
                _renderer?.PlaySwap();
                break;
            case TileLayerViewAnims.FormationIntro:
                formable?.PlayStandardFormation();
                break;
            case TileLayerViewAnims.FormationByBoltIntro:
                formable?.PlayFormationByBolt();
                break;
            case TileLayerViewAnims.BoltCombo:
                formable?.PlayBoltPreactivate();
                break;
        }
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize) =>
        _renderer = FindRenderer<ISpecialTileRenderer>(instance, cellSize);
}
