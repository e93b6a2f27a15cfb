using Tilewind.Ui.Modals;

namespace Tilewind.Levels.OutOfMoves;

public interface IGameEventLoseLevelWarningViewPresenter : IModalsViewPresenter
{
    /// <param name="gainedScoreWillBeLost">The score of this level; below 1 it isn't known.</param>
    /// <param name="competitionProgressLost">Whether a competition suffers too.</param>
    /// <param name="isOutOfMoves">Whether the level has run out of moves.</param>
    /// <param name="onExitClick">Runs when the score has drained away.</param>
    void Setup(int gainedScoreWillBeLost, bool competitionProgressLost, bool isOutOfMoves, Action? onExitClick);
}
