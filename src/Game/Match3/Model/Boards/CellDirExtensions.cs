/*
 * Swaps the two slide diagonals: SE gives SW, otherwise SE.
 */
namespace Tilewind.Match3.Model.Boards;

public static class CellDirExtensions
{
    public static CellDir Opposite(this CellDir dir) => dir == CellDir.SE ? CellDir.SW : CellDir.SE;
}
