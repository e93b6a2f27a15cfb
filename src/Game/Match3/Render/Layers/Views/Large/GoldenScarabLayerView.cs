/*
 * Shows a stone that may hold a scarab. A level change redraws the stone from the level and the
 * scarab count, and a drop also plays a hit whose effect depends on what the stone held before.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Large;

namespace Tilewind.Match3.Render.Layers.Views.Large;

public sealed class GoldenScarabLayerView(ITileLayer layer) : BlockerLayerViewBase<GoldenScarabLayerRenderer>(layer)
{
    // With this many hits left or fewer, the stone is open.
    private const int OpenLevel = 1;

    /// <summary>
    /// Kept between level changes because PlayHit needs the state from before the change.
    /// </summary>
    private bool _isFull;

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        bool wasFull = _isFull;
        _isFull = tile.GetParam(TileParamEnum.GoldenScarabCount) > 0;
        Renderer?.ShowStone(newLevel, _isFull);
        // An equal or higher level only redraws the stone.
        if (newLevel < PreviousLevel)
            PlayHit(newLevel, wasFull, coords ?? Coords.Zero);

        PreviousLevel = newLevel;
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams)
    {
        if (Renderer is not { } stone)
            return;

        AudioProxy.PlaySound("BushExpand");
        PlayBlocking(stone.PlayDestroy);
        FxRenderer.SpawnSingleAnimatorEffect(coords, FxType.GoldenScarabDestroy, stone.DestroyDuration);
    }

    /// <summary>
    /// A full stone going to level 1 gives the full effect, but going to level 2 the empty one. At
    /// level 0 the layer sound is left out; PlayDestroy has its own.
    /// </summary>
    private void PlayHit(int newLevel, bool wasFull, Coords coords)
    {
        Renderer?.PlayHit();
        if (newLevel > 0)
            AudioProxy.PlaySound("BushLayerRemoved");

        // Gold glitters when a scarab comes to light and when it leaves.
        FxType effect = wasFull && newLevel <= OpenLevel ? FxType.GoldenScarabFull : FxType.GoldenScarabEmpty;
        FxRenderer.SpawnSingleAnimatorEffect(coords, effect, Renderer?.DestroyDuration ?? 1);
    }
}
