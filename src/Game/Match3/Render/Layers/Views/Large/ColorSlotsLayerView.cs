/*
 * Draws a box whose slot colours are packed into one tile parameter, which ColorSlots.Get reads
 * slot by slot. The first Apply stores the packed value and hands the colours to SetUpColors.
 * Later applies and sheet level changes go to RefreshTile, which compares the stored value with
 * the new one and calls PlayHit for each slot that differs.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Model.Tiles.Kinds.Large;
using Tilewind.Match3.Render.Renderers.Large;

namespace Tilewind.Match3.Render.Layers.Views.Large;

/// <summary>The view of a box of coloured items. A match beside it removes an item of its colour.</summary>
public abstract class ColorSlotsLayerView<TRenderer>(ITileLayer layer, TileParamEnum colors, int slotCount)
    : BlockerLayerViewBase<TRenderer>(layer)
    where TRenderer : BoxLayerRenderer
{
    private int _currentState;

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        if (Applied)
        {
            RefreshTile(tile);
            return;
        }

        // Stored before base.Apply, so a ChangeSheetLevel call made during it would find no
        // difference and play no hit.
        _currentState = tile.GetParam(colors);
        base.Apply(tile, coords, container, viewsList, isVisible);
        if (Renderer is { } box)
            SetUpColors(box, [.. Enumerable.Range(0, slotCount).Select(slot => (TileKinds)ColorSlots.Get(_currentState, slot))]);
    }

    /// <summary>Slots without a colour are empty.</summary>
    protected abstract void SetUpColors(TRenderer box, TileKinds[] kinds);

    protected abstract void PlayHit(TRenderer box, int slot, Tile tile);

    protected override void SetUpRenderer(TRenderer renderer) => renderer.InitialSetup();

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords) => RefreshTile(tile);

    private void RefreshTile(Tile tile)
    {
        int before = _currentState;
        // A stored 0 ends the refresh before the new value is read, so the view stays at 0 until
        // Apply runs with Applied false.
        if (before == 0 || Renderer is not { } box)
            return;

        _currentState = tile.GetParam(colors);

        for (int slot = 0; slot < slotCount; slot++)
        {
            if (ColorSlots.Get(before, slot) != ColorSlots.Get(_currentState, slot))
                PlayHit(box, slot, tile);
        }
    }
}
