using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;

namespace Tilewind.Match3.Simulation;

/// <summary>Controls the course of the level being played.</summary>
public interface IGameController
{
    ILevel? Level { get; }

    /// <summary>The board that the player sees.</summary>
    Grid? Grid { get; }

    /// <summary>The board with which the level started.</summary>
    Grid? OriginalGrid { get; }

    M3Settings Settings { get; }

    int RemainingMoves { get; }

    bool IsBonusTime { get; set; }

    bool GameEnded { get; }

    /// <summary>Whether the end of the level has been dealt with.</summary>
    bool IsLevelEnded { get; }

    /// <summary>Whether the player can't move now.</summary>
    bool IsInputLocked { get; }

    /// <summary>Whether a simulation that does not come to rest is logged instead of failing.</summary>
    bool SimulateLoopException { get; }

    void LockInput(bool isLocked);

    /// <summary>Called when a move has played out; ends the level if that is due.</summary>
    void SimulationEnded();
}
