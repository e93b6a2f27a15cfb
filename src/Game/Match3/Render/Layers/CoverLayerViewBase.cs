using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers;

namespace Tilewind.Match3.Render.Layers;

/// <summary>A cover around a tile, which always plays its break effect, whatever removes the tile.</summary>
/// <param name="layer">The kind of layer.</param>
/// <param name="hits">The effect of each hit by those that are left; the first one breaks it.</param>
/// <param name="breakSound">Heard with that first one.</param>
public abstract class CoverLayerViewBase<TRenderer>(ITileLayer layer, FxType[] hits, string breakSound)
    : BlockerLayerViewBase<TRenderer>(layer)
    where TRenderer : TileLayerRendererBase
{
    private bool _destroyPlayed;

    public override void UnApply()
    {
        _destroyPlayed = false;
        base.UnApply();
    }

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        if (anim is not (TileLayerViewAnims.Destroy or TileLayerViewAnims.Unapply))
        {
            base.Animate(coords, anim, animParams);
            return;
        }

        // The last hit has already shown the destruction.
        if (PreviousLevel < 1 || _destroyPlayed)
            return;

        ShowHit(coords, hitsLeft: 0);
        _destroyPlayed = true;
    }

    /// <summary>Shows a hit. Returns false if there is no effect for <paramref name="hitsLeft"/>.</summary>
    protected bool ShowHit(Coords coords, int hitsLeft)
    {
        if (hitsLeft < 0 || hitsLeft >= hits.Length)
            return false;

        FxRenderer.SpawnSingleAnimationEffect(coords, hits[hitsLeft], releaseTime: 1);
        if (hitsLeft == 0)
            AudioProxy.PlaySound(breakSound);

        return true;
    }
}
