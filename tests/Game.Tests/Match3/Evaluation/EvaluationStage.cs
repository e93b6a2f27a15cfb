/*
 * Plays the game controller for the code that picks moves, so hints and optimal moves can be
 * tested without a running game. The constructor wraps the grid and a single goal into a plain
 * level, refreshes the goals system from it and resets the random system. Hint and Optimal then
 * call the pickers with that state and return the moves as short text.
 */
using Tilewind.Match3.Evaluation;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Tests.Match3.Evaluation;

/// <summary>A level with a number of moves left, for which moves are chosen.</summary>
internal sealed class EvaluationStage : IGameController
{
    private readonly PlainLevel _level;

    public EvaluationStage(Grid grid, int remainingMoves = 10, GoalType goal = GoalType.Score, int count = 1000)
    {
        Grid = grid;
        RemainingMoves = remainingMoves;
        GoalState goals = new();
        goals.AddNewGoal(goal, count);
        _level = new PlainLevel { Grid = grid, Goals = goals };
        Goals.RefreshForLevel(_level);
        // The fixed seed makes random choices among moves repeatable from one run to the next.
        RandomSystem.Reset(1);
    }

    public GoalsSystem Goals { get; } = new();

    public ILevel Level => _level;

    public Grid Grid { get; }

    public Grid? OriginalGrid => null;

    public M3Settings Settings { get; } = new();

    public int RemainingMoves { get; }

    public bool IsBonusTime { get; set; }

    public bool GameEnded { get; init; }

    public bool IsLevelEnded => false;

    public bool IsInputLocked => false;

    public bool SimulateLoopException => false;

    /// <summary>
    /// Picking a move must not lock input or end the simulation, so both calls fail the test.
    /// </summary>
    public void LockInput(bool isLocked) => throw new NotSupportedException();

    public void SimulationEnded() => throw new NotSupportedException();

    /// <summary>The moves that a player would be shown, as text.</summary>
    public (string Moves, bool ShouldHighlight) Hint()
    {
        PossibleMoveSet moves = new();
        bool hasAny = HintSystemMovePicker.GetBestPossibleMoves(moves, out bool shouldHighlight, Grid, Goals, this);
        // The returned flag has to agree with the set that was filled, which each call of Hint
        // checks along the way.
        Assert.Equal(moves.Count > 0, hasAny);
        return (string.Join(' ', moves.Select(Describe)), shouldHighlight);
    }

    public string Optimal() =>
        Describe(OptimalMovePicker.GetBestPossibleMove(Level, Grid, Goals, new M3SpawnSystem(Goals), this));

    /// <summary>
    /// A swap of (0, 0) and (1, 0) reads "00-10", and the default move, meaning none, is empty
    /// text. The digits run together, so the text is clear only for coordinates below 10.
    /// </summary>
    private static string Describe(PossibleMove move) => move == default
        ? ""
        : $"{move.FirstCell.Coords.X}{move.FirstCell.Coords.Y}-{move.SecondCell.Coords.X}{move.SecondCell.Coords.Y}";
}
