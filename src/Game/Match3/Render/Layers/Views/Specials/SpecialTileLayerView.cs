/*
 * Drives a special tile through the Renderer of SpecialLayerViewBase. Apply sets it up for the
 * tile's speciality and UnApply resets a propeller's skeleton. Animate handles preactivation,
 * swaps, formations and bolt combos itself and leaves the rest to the base class.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Specials;

namespace Tilewind.Match3.Render.Layers.Views.Specials;

/// <summary>Line breakers, bombs and propellers.</summary>
public sealed class SpecialTileLayerView(ITileLayer layer) : SpecialLayerViewBase(layer)
{
    public Vector3 SpecialRendererGlobalScale => Renderer?.GetGlobalScale() ?? Vector3.Zero;

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        // Repeated on each Apply, so the renderer follows a change of speciality.
        Renderer?.Setup(M3Settings, tile.Speciality);
    }

    public override void UnApply()
    {
        base.UnApply();
        if (Renderer is PropellerLayerRenderer propeller)
            propeller.ResetSkeleton();
    }

    /// <summary>
    /// The callback is lost when there is no renderer yet, so set it once the view is instantiated.
    /// </summary>
    public void SetIntroCallback(Action? callback) => Renderer?.SetupCallbackOnIntro(callback);

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        // Null when the renderer has no formations; those cases then play nothing and do not fall
        // back to the base class.
        var formable = Renderer as IFormableTileRenderer;
        switch (anim)
        {
            case TileLayerViewAnims.Preactivated:
                Renderer?.PlayPreactivate();
                break;
            case TileLayerViewAnims.Swap:
                Renderer?.PlaySwap();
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
            // Tap feedback, previews and destroys come through here; without this branch they
            // would be ignored.
            default:
                base.Animate(coords, anim, animParams);
                break;
        }
    }
}
