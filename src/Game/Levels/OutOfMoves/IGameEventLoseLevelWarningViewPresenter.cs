using Tilewind.Levels.Stakes;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.OutOfMoves;

public interface IGameEventLoseLevelWarningViewPresenter : IModalsViewPresenter
{
    /// <param name="runs">What is lost.</param>
    /// <param name="isOutOfMoves">Whether the level has run out of moves.</param>
    /// <param name="onExitClick">Runs when the scores have drained away.</param>
    void Setup(IReadOnlyList<LevelStake> runs, bool isOutOfMoves, Action? onExitClick);
}
