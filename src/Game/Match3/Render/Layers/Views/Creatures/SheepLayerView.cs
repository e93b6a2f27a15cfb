/*
 * Shows a sheep that changes its look with each new level and plays a hit when the level drops.
 * UnApply returns the renderer to its default state for the next use.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Creatures;

namespace Tilewind.Match3.Render.Layers.Views.Creatures;

public sealed class SheepLayerView(ITileLayer layer) : BlockerLayerViewBase<SheepLayerRenderer>(layer)
{
    public override void UnApply()
    {
        base.UnApply();
        Renderer?.ResetToDefault();
    }

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        if (newLevel != PreviousLevel)
            Renderer?.SetViewLevel(newLevel);

        if (newLevel < PreviousLevel)
            Renderer?.PlayHit();

        PreviousLevel = newLevel;
    }

    /// <summary>
    /// The renderer's destroy method also needs the cell, so a lambda adds it to the callback.
    /// </summary>
    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams) =>
        PlayBlocking(Renderer is not { } sheep ? null : onDone => sheep.PlayDestroy(coords, onDone));
}
