using Tilewind.Levels.Stakes;

namespace Tilewind.Levels.Play;

/// <summary>Follows the attempts at levels, as a timed event, a race or a streak of wins does.</summary>
/// <remarks>
/// An attempt ends with one win, loss, exit or failed shuffle. A companion implements only what it needs to hear of.
/// <see cref="LevelCompanions"/> tells them.
/// </remarks>
public interface ILevelCompanion
{
    /// <summary>What a loss would take from the player, once a move was made.</summary>
    IEnumerable<LevelStake> Stakes => [];

    void ProcessOnLevelStart()
    {
    }

    void ProcessOnFirstMove()
    {
    }

    /// <summary>Puts the companion's score at stake, after the first move. Returns true if there is any.</summary>
    bool MakeScoresPenalizable() => false;

    void ProcessOnLevelWin()
    {
    }

    void ProcessOnLevelLose()
    {
    }

    /// <summary>Called when the level is left before the first move.</summary>
    void ProcessOnExit()
    {
    }

    /// <summary>Called when the board has no possible moves left, so that the attempt does not count.</summary>
    void ProcessOnShuffleFailed()
    {
    }

    /// <summary>Gives a level that a developer wins by force a score.</summary>
    void HandleDebugWin()
    {
    }
}
