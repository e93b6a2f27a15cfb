/*
 * Shows a monkey whose level is the tile's RestoresCount. A changed level goes to the renderer,
 * and a drop also plays a hit.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Creatures;

namespace Tilewind.Match3.Render.Layers.Views.Creatures;

public class MonkeyLayerView(ITileLayer layer) : BlockerLayerViewBase<MonkeyBaseLayerRenderer>(layer)
{
    protected override void SetUpRenderer(MonkeyBaseLayerRenderer renderer) => renderer.Setup();

    protected override int SelectSheetsCountValue(Tile tile) => tile.GetParam(TileParamEnum.RestoresCount);

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        // An unchanged level does nothing, while a rise, such as from 0 to 3, updates the look
        // without a hit.
        if (newLevel != PreviousLevel)
            Renderer?.SetLayer(newLevel);

        if (newLevel < PreviousLevel)
            Renderer?.PlayHit();

        PreviousLevel = newLevel;
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams) =>
        PlayBlocking(Renderer is null ? null : Renderer.PlayDestroy);
}
