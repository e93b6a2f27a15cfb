using Tilewind.App.Logging;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Match3.Evaluation;

/// <summary>Chooses a move for automatic play: strong combinations first, else the move that does most when tried out.</summary>
public static partial class OptimalMovePicker
{
    private const int TurnsLimit = 55;

    /// <summary>The best move, or the default value when the board has none.</summary>
    /// <param name="spawnSystem">Used for the trials, and set up for the level each time.</param>
    public static PossibleMove GetBestPossibleMove(
        ILevel level,
        Grid grid,
        GoalsSystem goalsSystem,
        M3SpawnSystem spawnSystem,
        IGameController gameController)
    {
        PossibleMoveSet moves = SearchMatchesSystem.SearchForAllPossibleMoves(grid);
        if (moves.Count == 0)
            return default;

        foreach (Predicate<PossibleMove> isWanted in ListPriorities(gameController.RemainingMoves))
        {
            foreach (PossibleMove move in moves)
            {
                if (isWanted(move))
                    return move;
            }
        }

        return GetBestByTrial(moves, level, grid, goalsSystem, spawnSystem, gameController);
    }

    public static bool IsRegularBoosterOrPropeller(TileSpeciality speciality) =>
        IsRegularBooster(speciality) || speciality == TileSpeciality.Propeller;

    public static bool IsRegularBooster(TileSpeciality speciality) =>
        IsLineBreaker(speciality) || speciality == TileSpeciality.Bomb;

    public static bool IsLineBreaker(TileSpeciality speciality) => TileSpecialityHelper.IsLineBreaker(speciality);

    private static IEnumerable<Predicate<PossibleMove>> ListPriorities(int remainingMoves)
    {
        // A special tile made by the last move would never be used.
        bool canUseNewBoosters = remainingMoves >= 2;

        if (canUseNewBoosters)
            yield return static move => IsSwap(move) && move.GetLongestMatchLength() >= 5;

        yield return Combining(IsColorBomb, IsColorBomb);
        yield return Combining(IsColorBomb, IsRegularBoosterOrPropeller);

        if (canUseNewBoosters)
            yield return static move => IsSwap(move) && move.GetMaxEqualMatchesLength() >= 5;

        yield return Combining(IsBomb, IsBomb);
        yield return Combining(IsPropeller, IsPropeller);
        yield return Combining(IsPropeller, IsRegularBooster);
        yield return Combining(IsLineBreaker, IsLineBreaker);
        yield return Combining(IsRegularBooster, IsRegularBooster);
        yield return static move => !IsSwap(move) && move.HasSpeciality(TileSpeciality.ColorBomb);

        if (canUseNewBoosters)
            yield return static move => IsSwap(move) && move.GetLongestMatchLength() >= 4;
    }

    private static Predicate<PossibleMove> Combining(Predicate<TileSpeciality> one, Predicate<TileSpeciality> other) =>
        move => IsSwap(move) && move.Combines(one, other);

    private static bool IsSwap(PossibleMove move) => move.Type != PossibleMoveType.DoubleTap;

    private static bool IsColorBomb(TileSpeciality speciality) => speciality == TileSpeciality.ColorBomb;

    private static bool IsBomb(TileSpeciality speciality) => speciality == TileSpeciality.Bomb;

    private static bool IsPropeller(TileSpeciality speciality) => speciality == TileSpeciality.Propeller;

    /// <summary>Plays every move on copies of the board and of the goals, and takes what lightens them most.</summary>
    private static PossibleMove GetBestByTrial(
        PossibleMoveSet moves,
        ILevel level,
        Grid grid,
        GoalsSystem goalsSystem,
        M3SpawnSystem spawnSystem,
        IGameController gameController)
    {
        float weightBefore = EvaluateGridWeight(grid) + EvaluateGoals(goalsSystem);
        PossibleMove best = default;
        float mostGain = 0;

        foreach (PossibleMove move in moves)
        {
            try
            {
                GoalsSystem triedGoals = goalsSystem.Clone();
                Grid triedGrid = grid.Clone();
                Play(move, triedGrid, triedGoals, level, spawnSystem, gameController);

                if (triedGoals.HasCompletedGoals())
                    return move;

                float gain = weightBefore - (EvaluateGridWeight(triedGrid) + EvaluateGoals(triedGoals));
                if (best.Matches is null || gain > mostGain)
                {
                    best = move;
                    mostGain = gain;
                }
            }
            catch (Exception failure)
            {
                QzvDebug.LogError(LogCat.Match3, $"Move Pick Exception {failure.Message}\n{failure.StackTrace}");
            }
        }

        return best == default ? moves.DeterministicRandomInSelf() : best;
    }

    private static void Play(
        PossibleMove move,
        Grid grid,
        GoalsSystem goalsSystem,
        ILevel level,
        M3SpawnSystem spawnSystem,
        IGameController gameController)
    {
        spawnSystem.Setup(level);
        SimulationInputParams inputParams = new()
        {
            UsedKinds = level.UsedKinds,
            Settings = gameController.Settings,
            SimulateLoopException = gameController.SimulateLoopException,
            TurnsLimit = TurnsLimit,
        };

        GravitySystem simulator = new(inputParams, goalsSystem);
        simulator.CreateSimulationSync(grid, move.ToPlayerInput(), TurnsLimit, assistParams: null, spawnSystem);
    }
}
