/*
 * Chooses cells for boosters that are placed automatically and turns each choice into a player
 * input. Setup fills the maps between configuration ids and BoosterItem values and has to run
 * first, or GetInputForAutoBoost knows no booster and skips them all. The candidates come from
 * GetAppropriateCells, which asks SearchMatchesSystem for the possible moves if needed and, when
 * ordered, ranks the cells that these use. A lower priority means that a cell is given away
 * sooner. Settings and shuffle generator sit in static fields, because the ranking methods are
 * static.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Simulation.Placement;

/// <summary>Finds places for boosters that the player gets without a tap: best where no move needs the tile.</summary>
public sealed class AutoBoosterInputFactory : IAutoBoostInputFactory, IContextInitializable
{
    /// <summary>
    /// Null until Setup runs; until then GetPriority answers 0 and the ranked cells come in random
    /// order.
    /// </summary>
    private static readonly ProcessValue<M3Settings?> s_settings = new(null);

    private static readonly ProcessValue<Func<Random>> s_makeShuffleRandom = new(static () => new Random(RandomSeeds.Next()));

    private readonly Dictionary<string, BoosterItem> _enumMap = [];
    private readonly Dictionary<BoosterItem, string> _enumMapReversed = [];

    /// <summary>
    /// Creates the generator for one shuffle of cells. It is separate from the simulation's, and tests fix its seed.
    /// </summary>
    public static Func<Random> MakeShuffleRandom
    {
        get => s_makeShuffleRandom.Value;
        set => s_makeShuffleRandom.Value = value;
    }

    public void InitializeByContext(IContext context) => Setup(context.Resolve<M3Settings>(), context.Resolve<IConfig>());

    /// <summary>
    /// As an iterator it searches the board, and throws what CreateInput throws, only while the
    /// caller enumerates; a second enumeration chooses anew.
    /// </summary>
    public IEnumerable<AutoBoostPlayerInput> GetInputForAutoBoost(
        IEnumerable<AutoBoostInstance> boostItems,
        Grid grid,
        bool shouldCheckNeighbourCellsForBoosters,
        bool ordered)
    {
        List<Cell> cells = GetAppropriateCells(grid, shouldCheckNeighbourCellsForBoosters, ordered);
        if (cells.Count == 0)
        {
            QzvDebug.LogError(LogCat.Match3, "No enough cells found to put auto-boosters");
            yield break;
        }

        foreach (AutoBoostInstance booster in boostItems)
        {
            // An unknown name is passed over without using up a cell.
            if (!_enumMap.TryGetValue(booster.Name, out BoosterItem item))
                continue;

            // Once the cells run out the remaining boosters get nothing, even those with a fixed
            // place.
            if (cells.Count == 0)
                yield break;

            // A fixed place is not checked against the candidates. Taking the front of an ordered
            // list uses the least needed cells first.
            Cell? cell = booster.CellPos is { } place
                ? grid.GetCell(place)
                : ordered ? cells[0] : cells.DeterministicRandomInSelf();

            // A fixed place that the board does not have holds no booster.
            if (cell is null)
                continue;

            // Keeps later boosters from drawing this cell again; for a fixed place that is not in
            // the list it changes nothing.
            cells.Remove(cell);
            IPlayerInput input = CreateInput(item, cell.Coords, booster.ExtraInfo);
            yield return new AutoBoostPlayerInput(_enumMapReversed.GetValueOrDefault(item, ""), input);
        }
    }

    internal void Setup(M3Settings settings, IConfig tables)
    {
        s_settings.Value = settings;
        _enumMap.Clear();
        _enumMapReversed.Clear();

        foreach ((string _, BoosterConfig config) in tables.Get<BoosterConfig>() ?? new Dictionary<string, BoosterConfig>())
        {
            try
            {
                // Enum.Parse throws ArgumentException for a name that BoosterItem lacks; that
                // entry is logged and the others are still read.
                BoosterItem item = Enum.Parse<BoosterItem>(config.EnumName ?? "");
                _enumMap[config.Uid] = item;
                // Keeps the first id met for an item. If ids a and b both name CreateBomb and a is
                // read first, a booster asked for as b is reported with AutoBoostUid a.
                _enumMapReversed.TryAdd(item, config.Uid);
            }
            catch (ArgumentException exception)
            {
                QzvDebug.LogError(
                    LogCat.Match3,
                    $"Exception while parsing booster enum name for {config.Uid} {exception.Message} {exception.StackTrace}");
            }
        }
    }

    /// <summary>
    /// Items without a case throw, unlike unknown names, which never get here. The axis is drawn
    /// only if none was given, so a given one uses up no random number.
    /// </summary>
    private static IPlayerInput CreateInput(BoosterItem item, Coords coords, SimplifiedDirections? direction) => item switch
    {
        BoosterItem.CreateLineBreaker => new PlayerInputItemCreateLineBreaker(coords, direction ?? DrawDirection()),
        BoosterItem.CreateBomb => new PlayerInputItemCreateBomb(coords),
        BoosterItem.CreateColorBomb => new PlayerInputItemCreateColorBomb(coords),
        BoosterItem.CreatePropeller => new PlayerInputItemCreatePropeller(coords),
        BoosterItem.CreateBombButler => new PlayerInputItemCreateBombButler(coords),
        BoosterItem.CreateColorBombButler => new PlayerInputItemCreateColorBombButler(coords),
        BoosterItem.CreateLineBreakerButler => new PlayerInputItemCreateLineBreakerButler(coords, direction ?? DrawDirection()),
        BoosterItem.CreatePropellerButler => new PlayerInputItemCreatePropellerButler(coords),
        _ => throw new ArgumentOutOfRangeException("boostItems", $"{item} boost can not be used as autoboost"),
    };

    private static SimplifiedDirections DrawDirection() =>
        RandomSystem.Next() > 0.5f ? SimplifiedDirections.Horizontal : SimplifiedDirections.Vertical;

    /// <summary>
    /// Takes no account of moves: it counts the cells that could take a booster at all. A count of
    /// zero or less always fits.
    /// </summary>
    public static bool CanPlaceAllExtraBoosters(Grid grid, int count) =>
        count <= 0 || grid.Cells.Count(IsAppropriateCell) >= count;

    /// <summary>The cells that may take a booster.</summary>
    /// <param name="useSpecialCheck">Whether only cells count that no move needs, if there are any.</param>
    /// <param name="ordered">Whether cells that no move needs come first, and then those of the least valuable moves.</param>
    public static List<Cell> GetAppropriateCells(Grid grid, bool useSpecialCheck, bool ordered)
    {
        if (!ordered && !useSpecialCheck)
            return grid.Cells.FindAll(IsAppropriateCell);

        CoordsSet involved = FindCoordsOfMoves(grid);
        List<Cell> cells = grid.Cells.FindAll(cell => IsAppropriateCell(cell) && !involved.Contains(cell.Coords));
        if (!ordered)
            return cells.Count > 0 ? cells : grid.Cells.FindAll(IsAppropriateCell);

        Shuffle(cells);
        foreach (Cell cell in GetPossibleCellsForBoosterPlacement(grid))
        {
            // Cells used only by booster moves are ranked too but were not held back from the free
            // ones above, so without this check they could be listed twice.
            if (!cells.Contains(cell))
                cells.Add(cell);
        }

        return cells;
    }

    /// <summary>Whether a cell holds a plain tile that can be matched.</summary>
    public static bool IsAppropriateCell(Cell cell) => cell.Tile is { } tile
        && cell.IsBaseCellMatchable()
        && tile.IsMatchable()
        && tile.IsNoneOf(TileState.NotShufflable)
        && !tile.IsBoost()
        && tile.Speciality != TileSpeciality.ColorCrate;

    /// <summary>
    /// Searches the whole board for moves whenever the cell is appropriate, so for many cells one
    /// call of GetAppropriateCells costs less.
    /// </summary>
    public static bool IsCellAppropriateAndNotBreakingMoves(Grid grid, Cell cell) =>
        IsAppropriateCell(cell) && !FindCoordsOfMoves(grid).Contains(cell.Coords);

    /// <summary>The cells that moves need, those of the least valuable moves first.</summary>
    public static IEnumerable<Cell> GetPossibleCellsForBoosterPlacement(Grid grid)
    {
        Dictionary<Cell, int> possibleCells = [];
        List<Match> matches = [];
        foreach (PossibleMove move in SearchMatchesSystem.SearchForAllPossibleMoves(grid))
        {
            if (move.Matches is { } matchesOfMove)
                RankCellsOfMatches(grid, move, matchesOfMove, possibleCells);
            else
                RankCellsOfBoosters(grid, move, possibleCells);

            matches.AddRange(move.Matches ?? []);
        }

        // Has to wait until all moves are ranked, since the maximum taken in
        // CheckAndAddCellPriority could undo a reduction.
        LowerCellsThatAreSwappedAway(grid, matches, possibleCells);
        // OrderBy is stable, so the random order inside a priority survives the sort.
        return ShuffleDictionary(possibleCells).OrderBy(static entry => entry.Value).Select(static entry => entry.Key);
    }

    /// <summary>Gives a cell the priority of a match, unless it is part of a better one.</summary>
    public static void CheckAndAddCellPriority(
        Cell? cell,
        AutoBoosterSettlePriorityType type,
        Dictionary<Cell, int> possibleCells)
    {
        // A missing entry counts as 0, so nothing is ranked below 0 at this step.
        if (cell is not null && IsAppropriateCell(cell))
            possibleCells[cell] = Math.Max(possibleCells.GetValueOrDefault(cell), GetPriority(type));
    }

    /// <summary>Brings cells of equal priority together, in random order.</summary>
    public static List<KeyValuePair<Cell, int>> ShuffleDictionary(Dictionary<Cell, int> cells)
    {
        List<KeyValuePair<Cell, int>> shuffled = new(cells.Count);
        foreach (IGrouping<int, KeyValuePair<Cell, int>> group in cells.GroupBy(static entry => entry.Value))
        {
            List<KeyValuePair<Cell, int>> equals = [.. group];
            Shuffle(equals);
            shuffled.AddRange(equals);
        }

        return shuffled;
    }

    private static int GetPriority(AutoBoosterSettlePriorityType type) =>
        s_settings.Value?.GetAutoBoosterPriorityByType(type) ?? 0;

    private static CoordsSet FindCoordsOfMoves(Grid grid)
    {
        CoordsSet involved = new();
        foreach (PossibleMove move in SearchMatchesSystem.SearchForAllPossibleMoves(grid))
        {
            if (move.Matches is { Count: > 0 })
                involved.UnionWith(move.GetAllInvolvedCoords());
        }

        return involved;
    }

    private static void RankCellsOfBoosters(Grid grid, PossibleMove move, Dictionary<Cell, int> possibleCells)
    {
        foreach (Coords coords in move.GetAllInvolvedCoords())
        {
            // Booster moves come after the swaps in the set, and TryAdd leaves a cell alone that a
            // match has already ranked.
            if (grid.TryGetCell(coords, out Cell? cell) && IsAppropriateCell(cell))
                possibleCells.TryAdd(cell, GetPriority(AutoBoosterSettlePriorityType.PowerUpMatchesPriority));
        }
    }

    private static void RankCellsOfMatches(
        Grid grid,
        PossibleMove move,
        MatchSet matches,
        Dictionary<Cell, int> possibleCells)
    {
        AutoBoosterSettlePriorityType type = AutoBoosterSettlePriorityType.None;
        for (int i = 0; i < matches.Count; i++)
        {
            Match match = matches[i];
            type = GetFormation(matches, i, type);
            // Both swapped cells get the priority, also one that ends up outside the match,
            // because the move needs both tiles.
            CheckAndAddCellPriority(move.FirstCell, type, possibleCells);
            CheckAndAddCellPriority(move.SecondCell, type, possibleCells);

            foreach (Coords coords in match)
                CheckAndAddCellPriority(grid.GetCell(coords), type, possibleCells);
        }
    }

    /// <summary>The booster that a match would make, also together with an earlier match of the same move.</summary>
    private static AutoBoosterSettlePriorityType GetFormation(
        MatchSet matches,
        int index,
        AutoBoosterSettlePriorityType previousType)
    {
        Match match = matches[index];
        bool isSquare = match.MatchType == MatchType.Square;
        if (!isSquare && match.Length is 3 or 4)
        {
            // Only earlier matches are compared. With a row and a column of 3 that cross, the row
            // at index 0 is a simple match and the column at index 1 a bomb, and the cell where
            // they cross ends with the higher of the two priorities.
            for (int i = 0; i < index; i++)
            {
                if (match.AnyOverlap(matches[i]))
                    return AutoBoosterSettlePriorityType.BombFormationPriority;
            }
        }

        // Five or more stays a colour bomb even with an overlap, as the test above admits only 3
        // and 4.
        return match.Length switch
        {
            >= 5 => AutoBoosterSettlePriorityType.ColorBombFormationPriority,
            4 when isSquare => AutoBoosterSettlePriorityType.PropellerFormationPriority,
            4 => AutoBoosterSettlePriorityType.LineBreakerFormationPriority,
            3 => AutoBoosterSettlePriorityType.SimpleMatchPriority,
            _ => previousType,
        };
    }

    // The tile that makes way for a match is not part of it.
    private static void LowerCellsThatAreSwappedAway(Grid grid, List<Match> matches, Dictionary<Cell, int> possibleCells)
    {
        int reduction = GetPriority(AutoBoosterSettlePriorityType.SimpleTileWithinMatchPriority);
        foreach (Match match in matches)
        {
            if (match.Length < 4)
                continue;

            foreach (Coords coords in match)
            {
                // The board is back in its state before the swap, so a cell of the match with
                // another colour holds the tile that will leave. A cell in two matches of four or
                // more is lowered twice, for example from 30 to 10 with a reduction of 10.
                if (grid.TryGetCell(coords, out Cell? cell)
                    && IsAppropriateCell(cell)
                    && cell.Tile!.Kind != match.Kind
                    && possibleCells.TryGetValue(cell, out int priority))
                    possibleCells[cell] = priority - reduction;
            }
        }
    }

    private static void Shuffle<T>(List<T> items)
    {
        // The generator is made anew for each call, so with a fixed seed lists of equal length are
        // reordered in the same way.
        Random random = MakeShuffleRandom();
        for (int count = items.Count; count > 1; count--)
        {
            // Draws one of the first count places and moves its item to the end of that part;
            // three items take two draws, Next(3) and Next(2).
            int index = random.Next(count);
            (items[index], items[count - 1]) = (items[count - 1], items[index]);
        }
    }
}
