/*
 * Runs one seeded random game and turns whatever goes wrong into text. Play listens to the engine
 * log, draws inputs from a RandomGame and calls Check after each move; the checks throw, and the
 * catch in Play stores the message with mechanics, seed and move in Fault. Callers therefore read
 * Fault after Play instead of catching. MoveCount, Hashes and the logged errors only add up, so an
 * instance is meant for a single Play.
 */
using Engine.Loop;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Diagnostics;

namespace Tilewind.Benchmarks.Match3;

/// <summary>A random game that checks the board's invariants after every move.</summary>
public sealed class CheckedGame(IReadOnlyList<Mechanic> mechanics, int seed)
{
    // The assist tries many boards for each fall, which takes its time.
    private const int AssistedGameIn = 25;

    private readonly M3DebugInfoSystem _checks = new();
    private readonly List<string> _errors = [];

    public int MoveCount { get; private set; }

    /// <summary>Describes the fault and how to reproduce it; null if there was none.</summary>
    public string? Fault { get; private set; }

    /// <summary>The hashes of the moves, in their order.</summary>
    public List<ulong> Hashes { get; } = [];

    /// <summary>Plays until no move is left or <paramref name="mostMoves"/> have been made.</summary>
    public void Play(int mostMoves, bool keepsHashes)
    {
        // The event belongs to the type, not to this game, so the finally block must take the
        // handler off again, or later games would log into this one too.
        EngineLog.Written += Keep;
        // Declared outside the try so that the catch can name the last input; it is still null
        // there if the constructor throws.
        RandomGame? game = null;
        try
        {
            SteadyAssist? assist = seed % AssistedGameIn == 0 ? new SteadyAssist() : null;
            game = new RandomGame(new RandomLevel(seed, mechanics, isEndless: seed % 4 != 0), seed, assist);
            while (MoveCount < mostMoves && game.DrawInput() is { } input)
            {
                // Counted before the move is played, so a fault names the move that caused it,
                // starting from 1.
                MoveCount++;
                List<GameSimulation> steps = seed % 2 == 0 ? game.PlayShown(input) : [game.Play(input)];
                Check(game);
                if (keepsHashes)
                    Hashes.AddRange(steps.Select(step => MoveHash.Of(game.Grid, step)));

                // A result above Success ends the game without a fault, but only after Check has
                // passed that last move.
                if (steps.Exists(static step => step.Result > SimulationResult.Success))
                    return;
            }
        }
        catch (Exception exception)
        {
            string names = string.Join("+", mechanics.Select(mechanic => mechanic.Name));
            Fault = $"{names}, seed {seed}, move {MoveCount}, {game?.LastInput}: {exception}";
        }
        finally
        {
            EngineLog.Written -= Keep;
        }
    }

    private void Keep(LogEntry entry)
    {
        if (entry.Severity >= LogSeverity.Error)
            _errors.Add(entry.Text);
    }

    private void Check(RandomGame game)
    {
        if (_errors.Count > 0)
            throw new InvalidOperationException($"Logged: {string.Join("; ", _errors)}");

        _checks.FindStuckColumns(game.Grid);
        M3DebugInfoSystem.DebugFindUndefinedTilesCheck(game.Grid);
        HashSet<int> ids = [];

        foreach (Cell cell in game.Grid.Cells)
        {
            if (cell.IsBusy > 0 || cell.Tile is { IsDead: true } || (cell.Tile?.IsAnyOf(TileState.InTransition) ?? false))
                throw new InvalidOperationException($"Not at rest: {cell}, busy {cell.IsBusy}");

            // Add returns false for an id that an earlier cell has already put in the set.
            if (cell.Tile is { } tile && !ids.Add(tile.Id))
                throw new InvalidOperationException($"Two tiles have one id: {cell}");
        }

        foreach (Mechanic mechanic in mechanics)
        {
            // A goal that some mechanic of this game has as its WantedGoal is left out, and the
            // others must match the board exactly.
            if (mechanics.All(other => other.WantedGoal != mechanic.Goal))
                CheckGoal(game, mechanic.Goal);
        }
    }

    private static void CheckGoal(RandomGame game, GoalType goal)
    {
        if (goal == GoalType.None)
            return;

        int left = game.Goals.GetLeftGoalCount(goal);
        int existing = game.Goals.GetExistingGoalCount(game.Grid, goal);
        if (left != existing)
            throw new InvalidOperationException($"{goal}: {left} left to collect, {existing} on the board");
    }
}
