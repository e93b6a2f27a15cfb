using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Creatures;

namespace Tilewind.Match3.Render.Layers.Views.Creatures;

public sealed class HiveLayerView(ITileLayer layer) : BlockerLayerViewBase<HiveLayerRenderer>(layer)
{
    protected override int SelectSheetsCountValue(Tile tile) => tile.GetParam(TileParamEnum.BeeHiveOutOfBeesFlag);

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        if (Renderer is not { } hive)
            return;

        hive.IsEmpty = newLevel > 0;
        if (PreviousLevel < 0)
            hive.PlayIdle();
        else
            hive.PlayHit();

        // The tile is shown at first by itself and then with its cell; only what comes after that is a hit.
        if (coords is not null)
            PreviousLevel = newLevel;
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams) =>
        PlayBlocking(Renderer is null ? null : Renderer.PlayDestroy);
}
