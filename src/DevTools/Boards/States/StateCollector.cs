/*
 * Plays the configured levels in simulation only and records the states of the pieces on their
 * grids. CollectAsync loads and plays one level after another; Play runs up to Moves simulations,
 * and Note splits the cells after each that did not end the level. States and changes are kept
 * under their text, so equal ones count once across levels, while _last links a piece to its
 * previous state within a level. Levels share these collections and must not be played at the same
 * time.
 */
using System.Runtime.InteropServices;
using FBConfig;
using Tilewind.Config;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Gravity;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.DevTools.Boards.States;

/// <summary>Plays all levels without showing them, and collects every state in which something rests on a board.</summary>
internal sealed class StateCollector(IConfig config)
{
    private const int Moves = 40;

    private readonly SortedDictionary<string, PieceState> _found = new(StringComparer.Ordinal);
    private readonly SortedDictionary<string, PieceState> _changes = new(StringComparer.Ordinal);

    // The pieces of the level that is being played, by what they are and the tile or cell that they belong to.
    private readonly Dictionary<(string Subject, bool IsTile, int Owner), PieceState> _last = [];

    public IReadOnlyCollection<PieceState> States => _found.Values;

    /// <summary>The states that a piece left with a hit, each with the one that followed.</summary>
    public IReadOnlyCollection<PieceState> Changes => _changes.Values;

    public static async Task<StateCollector> CollectAsync(IConfig config)
    {
        var collector = new StateCollector(config);
        foreach (string level in config.Get<ProgressionLevelConfig>()!.Keys.Order(StringComparer.Ordinal))
        {
            SpawnerSettingsManager spawners = new();
            collector.Play(await StageLevels.LoadAsync(level, config, spawners), spawners);
        }

        return collector;
    }

    private void Play(ILevel level, SpawnerSettingsManager spawners)
    {
        Grid grid = level.Grid!;
        M3Settings settings = new();
        settings.SetupConfigs(config, changedConfigs: null);
        GoalsSystem goals = new();
        goals.RefreshForLevel(level);
        M3SpawnSystem spawnSystem = new(goals, spawners);
        spawnSystem.Setup(level);
        // OriginalGrid is a clone taken before the first run, because the simulations change grid
        // in place.
        SimulationInputParams parameters = new()
        {
            Settings = settings,
            UsedKinds = level.UsedKinds,
            TurnsLimit = level.TurnsLimit,
            OriginalGrid = grid.Clone(),
        };
        // Both generators start from 1 in each level, so the draws do not depend on how many
        // earlier levels made.
        RandomSystem.Reset(1);
        Random random = new(1);
        PossibleMoveSet moves = new();
        // Owners are tile ids and cell numbers of one grid, so entries of the previous level must
        // not be compared with this one.
        _last.Clear();
        for (int i = 0; i < Moves && !goals.HasCompletedGoals(); i++)
        {
            // The first run has no player input, so at most 39 of the 40 runs draw one.
            IPlayerInput input = i == 0 ? new PlayerInputNone() : Draw(grid, random, moves);
            GravitySystem system = new(parameters, goals, null);
            // A result above Success ends the level, and the grid it leaves is not noted.
            if (system.CreateSimulationSync(grid, input, level.TurnsLimit, null, spawnSystem).Result > SimulationResult.Success)
                return;

            Note(grid);
        }
    }

    /// <summary>A move, or a tool that reaches what the moves leave alone.</summary>
    private static IPlayerInput Draw(Grid grid, Random random, PossibleMoveSet moves)
    {
        moves.Clear();
        SearchMatchesSystem.SearchForAllPossibleMovesNoAlloc(grid, moves);
        // Half the time a possible move is taken; if there is none, the shovel is used on a random
        // cell.
        if (moves.Count > 0 && random.Next(2) == 0)
            return moves[random.Next(moves.Count)].ToPlayerInput();

        return new PlayerInputItemShovel(grid.Cells[random.Next(grid.Cells.Count)].Coords);
    }

    private void Note(Grid grid)
    {
        foreach (Cell cell in grid.Cells)
        {
            foreach (PieceState piece in CellPieces.Split(cell))
            {
                _found.TryAdd(piece.ToString(), piece);
                // In a grid 9 wide, the cell at X 2, Y 3 has the number 3 * 9 + 2 = 29. IsTile in
                // the key keeps it apart from a tile with id 29.
                int owner = piece.IsTile ? cell.Tile!.Id : (cell.Coords.Y * grid.Width) + cell.Coords.X;
                // A new entry starts as null. The reference points into the dictionary, so nothing
                // may be added to or removed from _last before the assignment below.
                ref PieceState? last = ref CollectionsMarshal.GetValueRefOrAddDefault(
                    _last, (piece.Subject, piece.IsTile, owner), out _);
                // A first sighting has nothing to compare with. AdjacentHp going from 3 to 2
                // passes, from 3 to 1 or from 2 to 3 does not; pieces without that value count as
                // 0 on both sides and pass.
                if (last is not null && last.ToString() != piece.ToString() && IsAtMostOneHit(last, piece))
                    _changes.TryAdd($"{last} > {piece}", last.FollowedBy(piece));

                last = piece;
            }
        }
    }

    // Several hits of one move show one after the other.
    private static bool IsAtMostOneHit(PieceState before, PieceState after) =>
        before.ValueOf(nameof(TileParamEnum.AdjacentHp)) - after.ValueOf(nameof(TileParamEnum.AdjacentHp)) is 0 or 1;
}
