using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Matching;

/// <summary>A cell and the colour it counts for.</summary>
public readonly record struct CellWithTileKinds(Cell Cell, TileKinds TileKinds)
{
    /// <summary>The cells by colour: one colour first if asked for, then the others by size.</summary>
    public static List<(TileKinds Kind, List<CellWithTileKinds> Cells)> SubdivideAndSortCoordsList(
        IEnumerable<CellWithTileKinds> cells,
        TileKinds maxKind) =>
        [
            .. cells
                .GroupBy(static cell => cell.TileKinds)
                .Select(static group => (Kind: group.Key, Cells: group.ToList()))
                .OrderByDescending(group => maxKind != TileKinds.None && group.Kind == maxKind)
                .ThenByDescending(static group => group.Cells.Count),
        ];
}
