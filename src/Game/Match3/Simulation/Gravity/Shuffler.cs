using Tilewind.Match3.Assist.Placing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Simulation.Gravity;

/// <summary>Shuffles the board, for a player who asks for it or because there is no move.</summary>
internal sealed class Shuffler(AssistSystem assistSystem)
{
    // A dead board that can't be shuffled is not tried again in the same move.
    private bool _isShuffleFailed;

    public static bool IsDead(Grid grid) =>
        grid.HasAnyDefinedTile() && !SearchMatchesSystem.SearchForAnyPossibleMove(grid, leaveOutColorBomb: true);

    public void StartMove() => _isShuffleFailed = false;

    /// <summary>Returns false if the board can't be shuffled.</summary>
    public bool ShuffleDeadBoard(SimulationContext context, GameSimulation simulation)
    {
        if (_isShuffleFailed)
            return false;

        simulation.ShuffleCount++;
        _isShuffleFailed = !Shuffle(context, simulation, byBooster: false);
        return !_isShuffleFailed;
    }

    public bool Shuffle(SimulationContext context, GameSimulation simulation, bool byBooster)
    {
        bool isShuffled = assistSystem.Shuffle(simulation, context.Grid, context.Handler, byBooster);

        // What happens next happens to the shuffled tiles.
        context.Handler.IncrementCurrentTurn(Math.Max(0, simulation.MaxTurn + 1 - context.Handler.CurrentTurn));
        return isShuffled;
    }
}
