using Tilewind.Ui.Modals;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Warns that the event score of a level is lost when the player gives up.</summary>
public sealed class GameEventLoseLevelWarningController : BaseModalsController<IGameEventLoseLevelWarningViewPresenter>
{
    private bool _competitionProgressLost;
    private bool _isOutOfMoves;
    private Action? _onBack;
    private Action? _onExit;
    private int _scoreWillBeLost;

    public void Setup(
        int scoreWillBeLost, bool competitionProgressLost, bool isOutOfMoves, Action? onExitClick, Action? onBackClick)
    {
        _scoreWillBeLost = scoreWillBeLost;
        _competitionProgressLost = competitionProgressLost;
        _isOutOfMoves = isOutOfMoves;
        _onExit = onExitClick;
        _onBack = onBackClick;
    }

    protected override void OnShow()
    {
        base.OnShow();
        View!.Setup(_scoreWillBeLost, _competitionProgressLost, _isOutOfMoves, OnExitClicked);
        View.OnCloseClicked -= OnModalClosed;
        View.OnCloseClicked += OnModalClosed;
    }

    private void OnModalClosed() => RunOnce(_onBack);

    private void OnExitClicked() => RunOnce(_onExit);

    /// <summary>Runs the chosen callback, unless one of the two has run already.</summary>
    private void RunOnce(Action? chosen)
    {
        _onBack = null;
        _onExit = null;
        chosen?.Invoke();
    }
}
