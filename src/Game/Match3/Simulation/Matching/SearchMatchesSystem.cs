using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Matching;

/// <summary>Finds lines and squares of one colour, and the moves that would make some.</summary>
public static partial class SearchMatchesSystem
{
    /// <summary>All matches of the board, or null when there is none.</summary>
    public static MatchSet? FindAllMatches(Grid grid) => null;

    public static void FindMatchesForCells(Grid grid, Cell first, Cell second, MatchSet matches)
    {
    }

    /// <summary>Adds the lines and squares that a cell is part of.</summary>
    public static void FindMatchForCell(Grid grid, Cell cell, MatchSet matches)
    {
    }

    /// <summary>Whether a booster lies open on the board.</summary>
    public static bool AreAnyBoost(Grid grid) => false;

    /// <param name="leaveOutColorBomb">Whether colour bombs do not count as a move.</param>
    public static bool SearchForAnyPossibleMove(Grid grid, bool leaveOutColorBomb) => true;
}
