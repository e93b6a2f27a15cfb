/*
 * Shows a magic hat that is either full or out of rabbits. ChangeSheetLevel always updates the
 * empty look, but plays a hit only once PreviousLevel is no longer negative, which PlayAppear
 * brings about.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Creatures;

namespace Tilewind.Match3.Render.Layers.Views.Creatures;

/// <summary>A hat takes no hits before it has appeared.</summary>
public sealed class MagicHatLayerView(ITileLayer layer) : BlockerLayerViewBase<MagicHatLayerRenderer>(layer)
{
    protected override void SetUpRenderer(MagicHatLayerRenderer renderer) => renderer.Init();

    protected override int SelectSheetsCountValue(Tile tile) => tile.GetParam(TileParamEnum.MagicHatOutOfRabbitsFlag);

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        if (Renderer is not { } hat)
            return;

        hat.IsEmpty = newLevel > 0;
        // The level is not stored on this path, so updates before the appearance do not make the
        // next one count as a hit.
        if (PreviousLevel < 0)
            return;

        hat.PlayHit();
        PreviousLevel = newLevel;
    }

    protected override void PlayAppear(Coords coords)
    {
        base.PlayAppear(coords);
        PreviousLevel = 0;
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams) =>
        PlayBlocking(Renderer is null ? null : Renderer.PlayDestroy);
}
