/*
 * Holds one proposal of the assist: the cells to colour, the matches that would follow and the
 * goals these would serve. A caller adds tile changes and auto matches first, then calls
 * AnalyzeConsequences, which walks the matches and collects goals, and only then can Score weigh
 * those goals. Overlaps and IsUnitDistanceFrom compare proposals with each other, and ApplyToGrid
 * marks the tiles of the matches. Clear empties the proposal so that the instance can be filled
 * again.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Settling;

namespace Tilewind.Match3.Assist;

/// <summary>Colours for a few undefined tiles that let matches form by themselves.</summary>
public sealed class PossiblePut
{
    private readonly List<(Coords Coords, TileKinds Kind)> _tileChanges = [];
    private readonly List<AutoMatch> _consequenceAutoMatches = [];
    /// <summary>
    /// A set, because several cells and matches often serve the same goal, which counts once.
    /// </summary>
    private readonly HashSet<GoalType> _consequences = [];

    /// <summary>
    /// The cells on the paths of the drop items, gathered once per analysis and then looked up for
    /// each matched cell.
    /// </summary>
    private readonly CoordsSet _dropItemPathCache = new();
    private readonly CoordsSet _adjacentCoords = new();
    /// <summary>
    /// Created when the first drop item is met and then reused, also after Clear.
    /// </summary>
    private RouteMap? _cachedPath;

    /// <summary>The cells to colour, the one for which the put was found first.</summary>
    public IReadOnlyList<(Coords Coords, TileKinds Kind)> TileChanges => _tileChanges;

    public int AssistMarkersCount
    {
        get
        {
            int count = 0;
            foreach (AutoMatch autoMatch in _consequenceAutoMatches)
                count += autoMatch.AssistMarkersCount;

            return count;
        }
    }

    /// <summary>The lengths of all matches together.</summary>
    public int TotalLength
    {
        get
        {
            int length = 0;
            foreach (AutoMatch autoMatch in _consequenceAutoMatches)
            {
                foreach (Match match in autoMatch.Matches)
                    length += match.Length;
            }

            return length;
        }
    }

    /// <summary>
    /// A match longer than the minimum length counts as one that makes a booster.
    /// </summary>
    public bool HasBoosters => _consequenceAutoMatches.Exists(
        static autoMatch => Array.Exists(autoMatch.Matches, static match => match.Length > M3Constants.MinMatchLength));

    public void AddTileChange(Coords coords, TileKinds kind) => _tileChanges.Add((coords, kind));

    public void AddAutoMatch(AutoMatch autoMatch) => _consequenceAutoMatches.Add(autoMatch);

    public void AddConsequence(GoalType goal) => _consequences.Add(goal);

    /// <summary>The worth of the put: its length, or what the goals it serves are worth.</summary>
    public float Score(Dictionary<GoalType, float>? goalWeights)
    {
        if (goalWeights is null)
            return TotalLength;

        float score = HasBoosters ? TotalLength : 0;
        foreach ((GoalType goal, float weight) in goalWeights)
        {
            if (weight > score && IsServing(goal))
                score = weight;
        }

        return score;
    }

    /// <summary>Whether both want to colour the same cell.</summary>
    public bool Overlaps(PossiblePut other)
    {
        foreach ((Coords coords, TileKinds _) in _tileChanges)
        {
            foreach ((Coords otherCoords, TileKinds _) in other._tileChanges)
            {
                if (coords == otherCoords)
                    return true;
            }
        }

        return false;
    }

    /// <summary>Whether matches of both would form their boosters in the same or in neighbouring columns.</summary>
    public bool IsUnitDistanceFrom(Grid grid, PossiblePut other, bool excludeSimpleMatches)
    {
        foreach (AutoMatch autoMatch in _consequenceAutoMatches)
        {
            foreach (Match match in autoMatch.Matches)
            {
                if ((!excludeSimpleMatches || match.Length != M3Constants.MinMatchLength)
                    && other.IsUnitDistanceFrom(grid, match.GetSpawnCoord(grid), excludeSimpleMatches: true))
                    return true;
            }
        }

        return false;
    }

    /// <summary>
    /// Only columns are compared, whatever the rows: spawn columns 3 and 4 are close enough, 3 and
    /// 5 are not. A put without matches is never near anything.
    /// </summary>
    public bool IsUnitDistanceFrom(Grid grid, Coords coords, bool excludeSimpleMatches)
    {
        foreach (AutoMatch autoMatch in _consequenceAutoMatches)
        {
            foreach (Match match in autoMatch.Matches)
            {
                if ((!excludeSimpleMatches || match.Length != M3Constants.MinMatchLength)
                    && Math.Abs(match.GetSpawnCoord(grid).X - coords.X) <= 1)
                    return true;
            }
        }

        return false;
    }

    /// <summary>Marks the tiles of the matches as made by the assist.</summary>
    public void ApplyToGrid(Grid grid)
    {
        foreach (AutoMatch autoMatch in _consequenceAutoMatches)
        {
            foreach (Match match in autoMatch.Matches)
            {
                foreach (Coords coords in match)
                    grid.GetCell(coords)?.Tile?.Add(TileState.AutomatchProduct);
            }
        }
    }

    /// <summary>
    /// The path and neighbour sets can keep their content, because the analysis empties each before
    /// filling it.
    /// </summary>
    public void Clear()
    {
        _tileChanges.Clear();
        _consequences.Clear();
        _consequenceAutoMatches.Clear();
    }

    private bool IsServing(GoalType goal)
    {
        foreach (GoalType consequence in _consequences)
        {
            // Goals are bit flags, and all bits of the goal must lie in one single consequence. A
            // goal of binary 011 is served by 111, but not by 001 and 010 together.
            if ((goal & ~consequence) == 0)
                return true;
        }

        return false;
    }

    /// <summary>Finds the goals that the matches would bring closer.</summary>
    public void AnalyzeConsequences(Grid grid)
    {
        int tntKinds = FindDropItemPathsAndTntKinds(grid);
        foreach (AutoMatch autoMatch in _consequenceAutoMatches)
        {
            foreach (Match match in autoMatch.Matches)
                AnalyzeMatch(grid, match, tntKinds);
        }
    }

    /// <summary>Notes the goals of a tile that a match beside it would hit.</summary>
    public void AddAdjacentConequences(Cell cell)
    {
        if (cell.Tile is not { } tile)
            return;

        GoalType goal = tile.Speciality switch
        {
            TileSpeciality.Sticker => GoalType.Stickers,
            TileSpeciality.Litter => GoalType.Litters,
            TileSpeciality.ColorCrate => GoalType.ColorCrate,
            TileSpeciality.Watermelon => GoalType.Watermelon,
            _ => GoalType.None,
        };

        if (goal != GoalType.None)
            AddConsequence(goal);

        // Checked apart from the speciality, so one tile can bring two goals.
        if (tile.IsAnyOf(TileState.AnimalMod))
            AddConsequence(GoalType.Animal);
    }

    /// <summary>Returns the colours that some TNT waits for, one bit each.</summary>
    private int FindDropItemPathsAndTntKinds(Grid grid)
    {
        _dropItemPathCache.Clear();
        int tntKinds = 0;
        foreach (Cell cell in grid.Cells)
        {
            if (cell.Tile is { } tile && tile.IsAnyOf(TileState.DropItem))
                RoutingCellSystem.CollectCoordsInCellPath(grid, cell, _dropItemPathCache, _cachedPath ??= new RouteMap());

            // TNT with no count left waits for nothing, so its colour is ignored.
            if (cell.IsAnyOf(CellState.Tnt) && cell.TntCount > 0)
                tntKinds |= cell.TntKind.ToBit();
        }

        return tntKinds;
    }

    /// <summary>
    /// The score and the goal of the match's own colour are noted for each match; the others depend
    /// on its shape, its cells and its surroundings.
    /// </summary>
    private void AnalyzeMatch(Grid grid, Match match, int tntKinds)
    {
        AddConsequence(GoalType.Score);
        AddConsequence(match.Kind.ToGoalType());

        foreach (Coords coords in match)
        {
            // Whether TNT is served depends on the colour of the match, not on the cell: any TNT
            // on the board that waits for this colour is enough.
            if (grid.TryGetCell(coords, out Cell? cell))
                AnalyzeMatchedCell(cell, (tntKinds & match.Kind.ToBit()) != 0);
        }

        // A square ends the analysis here, so neither its length nor its surroundings add goals.
        if (match.MatchType == MatchType.Square)
        {
            AddConsequence(GoalType.StrictGridGoal);
            AddConsequence(GoalType.GridBasedTypes);
            return;
        }

        if (match.Length > M3Constants.MinMatchLength)
            AddConsequence(GoalType.Pinata);

        // The set is shared by all matches, so the coordinates of the previous one must go first.
        _adjacentCoords.Clear();
        match.GetMatchAdjacentCoords(_adjacentCoords);
        foreach (Coords coords in _adjacentCoords)
        {
            if (grid.TryGetCell(new Coords(coords.X, coords.Y + 1), out Cell? above))
                AddAdjacentConequences(above);

            if (grid.TryGetCell(new Coords(coords.X, coords.Y - 1), out Cell? below))
                AddAdjacentConequences(below);
        }
    }

    /// <summary>
    /// The checks are independent, so one cell can add several goals. Only the two kinds of
    /// background exclude each other, with Backgrounds tested before Petal.
    /// </summary>
    private void AnalyzeMatchedCell(Cell cell, bool isTntKind)
    {
        if (cell.BackgroundCount > 0 && cell.IsBackState())
            AddConsequence(GoalType.Backgrounds);
        else if (cell.BackgroundCount > 0 && cell.IsPetal())
            AddConsequence(GoalType.Petal);

        if (cell.IvyCount > 0 && cell.IsAnyOf(CellState.Ivy))
            AddConsequence(GoalType.Ivy);

        if (cell.HasDestructibleWall() && cell.IsAnyOf(CellState.DestructibleWall))
            AddConsequence(GoalType.DestructibleWall);

        if (cell.Tile is { } tile && FindGoalOfMod(tile) is var goal and not GoalType.None)
            AddConsequence(goal);

        if (isTntKind)
            AddConsequence(GoalType.Tnt);

        if (_dropItemPathCache.Contains(cell.Coords))
            AddConsequence(GoalType.DropItems);
    }

    /// <summary>
    /// Returns one goal at most: a tile with several of these states counts for the first in the
    /// order ice cube, vase, sand.
    /// </summary>
    private static GoalType FindGoalOfMod(Tile tile)
    {
        if (tile.IsAnyOf(TileState.IceCubeMod))
            return GoalType.IceCubes;

        if (tile.IsAnyOf(TileState.VaseMod))
            return GoalType.Vase;

        return tile.IsAnyOf(TileState.SandMod) ? GoalType.Sand : GoalType.None;
    }
}
