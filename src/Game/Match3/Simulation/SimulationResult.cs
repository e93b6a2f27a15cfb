namespace Tilewind.Match3.Simulation;

public enum SimulationResult
{
    /// <summary>The input was refused.</summary>
    Fail = 0,

    /// <summary>The move was played, and the level goes on.</summary>
    Success = 1,

    /// <summary>All goals are completed.</summary>
    SuccessWin = 2,

    /// <summary>No move is left and the board could not be shuffled.</summary>
    SuccessShuffleLose = 3,
}
