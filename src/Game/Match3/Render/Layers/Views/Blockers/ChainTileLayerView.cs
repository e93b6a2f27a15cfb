/*
 * Draws the chains over a tile and plays a hit when their count drops. The count comes from the
 * tile's ChainLayerCount parameter.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Blockers;

namespace Tilewind.Match3.Render.Layers.Views.Blockers;

public sealed class ChainTileLayerView(ITileLayer layer) : CoverLayerViewBase<ChainLayerRenderer>(layer, s_hits, BreakSound)
{
    private const string BreakSound = "ChainDestroy";
    private const int AllChains = 3;

    private static readonly FxType[] s_hits = [FxType.ChainRemove, FxType.ChainSecondLayerRemove, FxType.ChainThirdLayerRemove];

    protected override int SelectSheetsCountValue(Tile tile) => tile.GetParam(TileParamEnum.ChainLayerCount);

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        Renderer?.Refresh(newLevel);
        // PreviousLevel still holds the old count here, so it must be stored last. Going from 3 to
        // 2 plays LockChainRemove, from 2 to 1 BreakSound. Without coords the picture changes
        // silently.
        if (newLevel < PreviousLevel && coords is { } place)
        {
            AudioProxy.PlaySound(PreviousLevel == AllChains ? "LockChainRemove" : BreakSound);
            ShowHit(place, newLevel);
            ShakeWithSiblings(onDone: null);
        }

        PreviousLevel = newLevel;
    }
}
