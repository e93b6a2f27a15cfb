using Tilewind.Core.Containers;
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>Plans the boosters that matches form.</summary>
public static partial class CalculateSpecialTilesSystem
{
    /// <param name="preferredCoords">The swapped cells, when the player made the matches.</param>
    /// <param name="lastSettledTileIdsQueue">The tiles that came to rest last, the newest at the end.</param>
    public static void CalculateSpecialTiles(
        SpecialTileCalculationResult resultToFill,
        Grid grid,
        MatchSet matches,
        IReadOnlyList<Coords>? preferredCoords,
        bool needsVisualizedFormation,
        FixedSizeQueue<int>? lastSettledTileIdsQueue)
    {
    }
}
