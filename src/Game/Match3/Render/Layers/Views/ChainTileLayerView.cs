/*
 * Shows the chains over a tile and plays their removal either from a falling chain count or from a
 * destroy or unapply animation. PreviousLevel and _destroyPlayed link the two paths, so that the
 * removal is not repeated, and UnApply clears both before the view serves another tile.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render.Renderers.Blockers;

namespace Tilewind.Match3.Render.Layers.Views;

public sealed class ChainTileLayerView(ITileLayer layer) : BlockerLayerViewBase<ChainLayerRenderer>(layer)
{
    private const int AllChains = 3;

    // By the chains that are left.
    private static readonly FxType[] s_hits = [FxType.ChainRemove, FxType.ChainSecondLayerRemove, FxType.ChainThirdLayerRemove];

    private bool _destroyPlayed;

    public override void UnApply()
    {
        _destroyPlayed = false;
        PreviousLevel = NoLevel;
        base.UnApply();
    }

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        if (anim is not (TileLayerViewAnims.Destroy or TileLayerViewAnims.Unapply))
        {
            base.Animate(coords, anim, animParams);
            return;
        }

        // A level of 0 with a known cell has already played ChainRemove in ChangeSheetLevel. The
        // flag covers Destroy followed by Unapply, where the level is still 1 or more.
        if (PreviousLevel < 1 || _destroyPlayed)
            return;

        FxRenderer.SpawnSingleAnimationEffect(coords, FxType.ChainRemove, releaseTime: 1);
        AudioProxy.PlaySound("ChainDestroy");
        _destroyPlayed = true;
    }

    protected override int SelectSheetsCountValue(Tile tile) => tile.GetParam(TileParamEnum.ChainLayerCount);

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        Renderer?.Refresh(newLevel);
        if (newLevel < PreviousLevel && coords is { } place)
        {
            // PreviousLevel still holds the count before the hit, so the lock sound belongs to a
            // drop from all 3 chains.
            AudioProxy.PlaySound(PreviousLevel == AllChains ? "LockChainRemove" : "ChainDestroy");
            if (newLevel >= 0 && newLevel < s_hits.Length)
                FxRenderer.SpawnSingleAnimationEffect(place, s_hits[newLevel], releaseTime: 1);

            if (newLevel == 0)
                AudioProxy.PlaySound("ChainDestroy");

            ShakeWithSiblings(onDone: null);
        }

        PreviousLevel = newLevel;
    }
}
