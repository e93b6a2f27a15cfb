/*
 * Folds texts and numbers into one 64-bit FNV-1a style hash, a whole character or number at a
 * time. It does not use string.GetHashCode, which differs from process to process. The order of
 * cells, turns and actions counts, so equal hashes need equal sequences.
 */
using System.Text.RegularExpressions;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation;

namespace Tilewind.Benchmarks.Match3;

/// <summary>Hashes a board and everything that a move did to it. The hash is the same in every process.</summary>
public static partial class MoveHash
{
    private const ulong Start = 14695981039346656037;
    private const ulong Factor = 1099511628211;

    public static ulong Of(IEnumerable<string> texts)
    {
        ulong hash = Start;
        foreach (string text in texts)
            Add(ref hash, text);

        return hash;
    }

    public static ulong Of(Grid grid, GameSimulation simulation)
    {
        ulong hash = Start;
        foreach (Cell cell in grid.Cells)
            Add(ref hash, cell.ToString());

        foreach ((int turn, List<Match3ActionBase> actions) in simulation.GetAllSimulationSteps())
        {
            Add(ref hash, turn);
            // The effect number is cut out, as it depends on what the process has played before.
            foreach (Match3ActionBase action in actions)
                Add(ref hash, EffectId().Replace(action.ToString(), ""));
        }

        return hash;
    }

    // Effects are numbered through the whole process.
    [GeneratedRegex("uniqueId=[0-9]+")]
    private static partial Regex EffectId();

    private static void Add(ref ulong hash, string text)
    {
        foreach (char letter in text)
            Add(ref hash, letter);
    }

    /// <summary>
    /// The cast to uint keeps a negative number from filling the upper 32 bits; the product wraps
    /// on overflow.
    /// </summary>
    private static void Add(ref ulong hash, int value) => hash = (hash ^ (uint)value) * Factor;
}
