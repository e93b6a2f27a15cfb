using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Large;

namespace Tilewind.Match3.Render.Layers.Views.Large;

public sealed class GoldenScarabLayerView(ITileLayer layer) : BlockerLayerViewBase<GoldenScarabLayerRenderer>(layer)
{
    private const int CoveredLevel = 2;

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        if (PreviousLevel == NoLevel)
            Renderer?.ShowLayers(newLevel);
        else if (newLevel < PreviousLevel)
            PlayHit(newLevel, tile, coords ?? Coords.Zero);

        PreviousLevel = newLevel;
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams)
    {
        if (Renderer is not { } beetle)
            return;

        AudioProxy.PlaySound("BushExpand");
        PlayBlocking(beetle.PlayDestroy);
        FxRenderer.SpawnSingleAnimatorEffect(coords, FxType.GoldenScarabDestroy, beetle.DestroyDuration);
    }

    /// <summary>A beetle that nothing else covers has a layer of its own.</summary>
    private void PlayHit(int newLevel, Tile tile, Coords coords)
    {
        bool isFull = PreviousLevel == CoveredLevel
            && tile.HasParam(TileParamEnum.GoldenScarabCount)
            && tile.GetParam(TileParamEnum.GoldenScarabCount) == 0;
        Renderer?.PlayHit(isFull ? PreviousLevel + 1 : PreviousLevel);
        if (newLevel > 0)
            AudioProxy.PlaySound("BushLayerRemoved");

        FxType effect = isFull ? FxType.GoldenScarabFull : FxType.GoldenScarabEmpty;
        FxRenderer.SpawnSingleAnimatorEffect(coords, effect, Renderer?.DestroyDuration ?? 1);
    }
}
