/*
 * Checks that what a resting board shows agrees with its simulation, and reports each mismatch as
 * a line of text. FindDifferences compares the shown grid with the simulated one, then the shown
 * grid with the tile and cell views, so a line tells which of the two steps went wrong. An empty
 * list means that nothing differed. HasCollision is separate and looks at tiles in motion, so it
 * is meant for a board that still plays. Neither method changes the board.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Cells;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.DevTools.Boards;

/// <summary>Compares what a board at rest shows with what was simulated.</summary>
public static class BoardInspector
{
    /// <summary>
    /// Both limits are exclusive: a view exactly 1 away from its own LocalPosition no longer counts
    /// as resting.
    /// </summary>
    private const float LargestOffset = 1;
    private const float LargestScaleError = 0.001f;

    /// <summary>Describes every difference between the board, its simulation and its views.</summary>
    public static List<string> FindDifferences(BoardStage board)
    {
        Grid shown = board.GameController.Grid!;
        var tiles = board.Get<TileController>();
        var cells = (CellController)board.Get<ICellController>();
        List<string> found = [];
        // Without a simulated grid this loop has nothing to visit, and just the views are checked
        // against the shown grid.
        foreach (Cell simulated in board.Player.SimulatedGrid?.Cells ?? [])
        {
            Cell cell = shown.GetCell(simulated.Coords)!;
            if (!IsSame(cell, simulated))
                found.Add($"{cell.Coords} shows {Describe(cell)}, not {Describe(simulated)}");
        }

        foreach (Cell cell in shown.Cells)
        {
            if (cell.Tile is { } tile)
                Inspect(tiles.GetExistingTileView(tile.Id) as TileView, tile, cell.Coords, found);

            // A cell can have several layers at once, so their flags are joined before they are
            // compared with the one combined state of the view. A cell without a view is passed
            // over.
            CellLayerState wanted = CellLayerState.None;
            foreach (ICellLayer layer in cells.ValidateLayers(cell))
                wanted |= layer.State;

            if (cells.GetCellView(cell.Coords)?.State is { } state && state != wanted)
                found.Add($"the view of cell {cell.Coords} shows {state}, not {wanted}");
        }

        // The loop above starts from tiles, so it can't notice a view whose tile has left the
        // grid. The count reveals it: 64 tiles with 65 views give a line here.
        int tileCount = shown.Cells.Count(static cell => cell.Tile is not null);
        if (tiles.TileViews.Count != tileCount)
            found.Add($"{tiles.TileViews.Count} views show {tileCount} tiles");

        return found;
    }

    /// <summary>Whether two tiles fall into one cell.</summary>
    public static bool HasCollision(BoardStage board)
    {
        // Add returns false for coordinates that are already in the set, so the second falling or
        // blocked tile on a cell ends the search. The mode is tested first, which keeps tiles in
        // other modes from claiming a cell.
        HashSet<Coords> taken = [];
        return board.Get<TileController>().TileViews.Exists(view =>
            view.TileMotionController is { Mode: TileTransformMode.FreeFall or TileTransformMode.Blocked } motion
            && !taken.Add(motion.CurrentlyOnCoords));
    }

    private static void Inspect(TileView? view, Tile tile, Coords coords, List<string> found)
    {
        if (view is null || !IsAtRest(view, coords))
            found.Add($"the view of {tile.Asset} {tile.Id} does not rest at {coords}");
        else if (view.LayerState != tile.TileToLayerState())
            found.Add($"the view of {tile.Asset} {tile.Id} shows {view.LayerState}, not {tile.TileToLayerState()}");
    }

    /// <summary>
    /// The motion controller has to be frozen at exactly the cell's coordinates, while the drawn
    /// transform may deviate within the limits above.
    /// </summary>
    private static bool IsAtRest(TileView view, Coords coords) =>
        view.TileMotionController.Mode == TileTransformMode.Frozen
        && view.TileMotionController.Position == coords.ToEngineVector2()
        && Vector3.Distance(view.Transform.LocalPosition, view.LocalPosition) < LargestOffset
        && Vector3.Distance(view.Transform.LocalScale, Vector3.One) < LargestScaleError;

    /// <summary>
    /// With two tiles their contents are compared. Otherwise at least one is null, and the last
    /// comparison holds only if both are.
    /// </summary>
    private static bool IsSame(Cell shown, Cell simulated) => shown.State == simulated.State
        && shown.BackgroundCount == simulated.BackgroundCount
        && shown.IvyCount == simulated.IvyCount
        && shown.TntCount == simulated.TntCount
        && shown.GetDestructibleWallCount() == simulated.GetDestructibleWallCount()
        && (shown.Tile is { } tile && simulated.Tile is { } other ? IsSame(tile, other) : shown.Tile == simulated.Tile);

    private static bool IsSame(Tile shown, Tile simulated)
    {
        // The exclusive or leaves the flags in which the states differ, and the mask drops
        // InTransition from them. Two tiles that differ in that flag alone give 0 and count as the
        // same.
        if (shown.Id != simulated.Id
            || shown.Asset != simulated.Asset
            || shown.Kind != simulated.Kind
            || ((shown.State ^ simulated.State) & ~TileState.InTransition) != 0)
            return false;

        // Parameters may come in any order, and a tile without a list equals one with an empty
        // list.
        List<TileParam> parameters = shown.GetParamsDto() ?? [];
        List<TileParam> others = simulated.GetParamsDto() ?? [];
        return parameters.Count == others.Count && parameters.TrueForAll(others.Contains);
    }

    /// <summary>
    /// Names the values that IsSame compares, also without InTransition, so that the text doesn't
    /// show a difference that was ignored.
    /// </summary>
    private static string Describe(Cell cell)
    {
        string tile = cell.Tile is { } found
            ? $"{found.Asset} {found.Id} {found.Kind} {found.State & ~TileState.InTransition} {DescribeParams(found)}"
            : "no tile";
        return $"{tile} on {cell.State} {cell.BackgroundCount} {cell.IvyCount} {cell.TntCount} {cell.GetDestructibleWallCount()}";
    }

    /// <summary>
    /// Sorted, because the order of parameters is no difference and would only distract in a
    /// message.
    /// </summary>
    private static string DescribeParams(Tile tile) =>
        string.Join(' ', (tile.GetParamsDto() ?? []).OrderBy(static param => param.Param));
}
