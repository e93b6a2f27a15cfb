/*
 * Decides which booster each match on the board yields and where it appears, writing the outcome
 * into the result object it is given. CalculateSpecialTiles ranks the matches and takes them from
 * the highest priority down; PlanTile picks the kind of booster for each. A match that goes into
 * another's booster is noted in AbsorbedMatches rather than removed, so it still gets its turn but
 * usually yields null. The helpers look for partners among the remaining matches, which makes the
 * ranking decide who absorbs whom.
 */
using Tilewind.Core.Containers;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>Plans the boosters that matches form.</summary>
public static class CalculateSpecialTilesSystem
{
    private const int ColorBombLength = 5;
    private const int LineBreakerLength = 4;

    // Before lines of four, after those of five.
    private const float CrossingLinePriority = 4.5f;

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
        // Plan is passed by value, yet its list and sets are references, so what one helper marks
        // is seen by the next.
        Plan plan = new(resultToFill, grid, SortByPriority(matches), new MatchSet(), new MatchSet());
        while (plan.Remaining.Count > 0)
        {
            // The list ascends, so the last entry has the highest priority, and removing it shifts
            // no others. It must be gone before PlanTile runs, or the match could find itself as a
            // partner.
            Match match = plan.Remaining[^1];
            plan.Remaining.RemoveAt(plan.Remaining.Count - 1);

            Coords spawnCoords = match.GetSpawnCoord(preferredCoords, lastSettledTileIdsQueue, grid);
            // Called for each match, also with a null tile when the match forms no booster.
            resultToFill.AddTileToSpawn(PlanTile(plan, match, spawnCoords), needsVisualizedFormation);
        }
    }

    /// <summary>Sorts the matches by ascending priority. The sort is stable.</summary>
    private static List<Match> SortByPriority(MatchSet matches)
    {
        List<Match> sorted = new(matches.Count);
        foreach (Match match in matches)
        {
            float priority = GetPriority(match, matches);
            int place = sorted.Count;
            // Walks left past greater priorities only, so equal ones keep their order. Priorities
            // 3, 4.5 and 4 end up as 3, 4, 4.5, and 4.5 is handled first. Among equals, the later
            // one in the set goes first.
            while (place > 0 && GetPriority(sorted[place - 1], matches) > priority)
                place--;

            sorted.Insert(place, match);
        }

        return sorted;
    }

    /// <summary>
    /// Raises two overlapping lines to the same rank, so two crossing lines of three both get 4.5
    /// and are handled before a plain line of four could be.
    /// </summary>
    private static float GetPriority(Match match, MatchSet matches)
    {
        if (!MayFormBomb(match))
            return match.DefaultPriority;

        foreach (Match other in matches)
        {
            if (other != match && MayFormBomb(other) && other.AnyOverlap(match))
                return CrossingLinePriority;
        }

        return match.DefaultPriority;
    }

    /// <summary>
    /// Squares and lines of exactly five keep their default priority and do not raise that of
    /// others.
    /// </summary>
    private static bool MayFormBomb(Match match) =>
        match.MatchType != MatchType.Square && match.Length != ColorBombLength;

    /// <summary>
    /// The order of the tests matters. Length comes first, so a line of five yields a colour bomb
    /// even if another match absorbed it; absorbed matches are dropped before the weaker boosters
    /// are tried. A lone line of three falls through to PlanLineBreaker, which returns null.
    /// </summary>
    private static Tile? PlanTile(Plan plan, Match match, Coords spawnCoords)
    {
        if (match.Length >= ColorBombLength)
            return PlanColorBomb(plan, match, spawnCoords);

        if (plan.AbsorbedMatches.Contains(match))
            return null;

        if (match.MatchType == MatchType.Square)
            return PlanPropeller(plan, match, spawnCoords);

        return PlanBombs(plan, match) ?? PlanLineBreaker(plan, match, spawnCoords);
    }

    /// <summary>
    /// Absorbs the crossing matches of the same kind so that shorter ones form no booster of their
    /// own. They are not passed on as sources of the colour bomb.
    /// </summary>
    private static Tile PlanColorBomb(Plan plan, Match match, Coords spawnCoords)
    {
        foreach (Match other in plan.Remaining)
        {
            if (other.Kind == match.Kind && match.EdgeIntersect(other, out _))
                plan.AbsorbedMatches.Add(other);
        }

        return plan.Result.GetOrCreateSpecialTile(plan.Grid, spawnCoords, TileSpeciality.ColorBomb, match);
    }

    private static Tile? PlanPropeller(Plan plan, Match square, Coords spawnCoords)
    {
        // A square that shares a cell with a bomb's lines gives way to the bomb, whatever its
        // kind.
        foreach (Match bombMatch in plan.BombMatches)
        {
            if (bombMatch.AnyOverlap(square))
                return null;
        }

        List<Match> sources = new(2);
        foreach (Match other in plan.Remaining)
        {
            // Add comes last because it changes the set: it must mark only lines that passed the
            // other tests, and its result keeps out those already absorbed.
            if (other.Kind == square.Kind
                && other.MatchType != MatchType.Square
                && other.AnyOverlap(square)
                && plan.AbsorbedMatches.Add(other))
                sources.Add(other);
        }

        sources.Add(square);
        return plan.Result.GetOrCreateSpecialTile(plan.Grid, spawnCoords, TileSpeciality.Propeller, [.. sources]);
    }

    /// <summary>Plans a bomb for every line that crosses this one. Returns the last of them, or null.</summary>
    private static Tile? PlanBombs(Plan plan, Match match)
    {
        Tile? bomb = null;
        foreach (Match other in plan.Remaining)
        {
            // As the last test, Add claims a crossing line for one bomb only. A line crossed by
            // two others plans a bomb at each crossing, and both crossing lines are then spent.
            if (other.Kind != match.Kind
                || other.MatchType == MatchType.Square
                || !match.EdgeIntersect(other, out Coords crossing)
                || !plan.AbsorbedMatches.Add(other))
                continue;

            // Both lines are noted so that PlanPropeller can refuse squares that overlap them.
            plan.BombMatches.Add(match);
            plan.BombMatches.Add(other);
            plan.Result.AddCornerMatch(match);
            bomb = plan.Result.GetOrCreateSpecialTile(plan.Grid, crossing, TileSpeciality.Bomb, match, other);
        }

        return bomb;
    }

    private static Tile? PlanLineBreaker(Plan plan, Match match, Coords spawnCoords)
    {
        if (match.Length != LineBreakerLength)
            return null;

        SimplifiedDirections direction = match.GetSimplifiedDirections();
        // The breaker clears across the match: a horizontal line of four gives a column breaker, a
        // vertical one a row breaker.
        TileSpeciality speciality = direction switch
        {
            SimplifiedDirections.Horizontal => TileSpeciality.ColumnBreaker,
            SimplifiedDirections.Vertical => TileSpeciality.RowBreaker,
            _ => throw new ArgumentOutOfRangeException($"direction {direction} is not supported"),
        };
        return plan.Result.GetOrCreateSpecialTile(plan.Grid, spawnCoords, speciality, match);
    }

    /// <param name="Remaining">The matches that are still to be handled, the next one last.</param>
    /// <param name="AbsorbedMatches">Those that went into the booster of another.</param>
    /// <param name="BombMatches">Those that made a bomb.</param>
    private readonly record struct Plan(
        SpecialTileCalculationResult Result,
        Grid Grid,
        List<Match> Remaining,
        MatchSet AbsorbedMatches,
        MatchSet BombMatches);
}
