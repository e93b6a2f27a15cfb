using Tilewind.Levels.Stakes;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Warns that what was built up over several levels is lost when the player gives up.</summary>
public sealed class GameEventLoseLevelWarningController : BaseModalsController<IGameEventLoseLevelWarningViewPresenter>
{
    private bool _isOutOfMoves;
    private Action? _onBack;
    private Action? _onExit;
    private IReadOnlyList<LevelStake> _runs = [];

    public void Setup(IReadOnlyList<LevelStake> runs, bool isOutOfMoves, Action? onExitClick, Action? onBackClick)
    {
        _runs = runs;
        _isOutOfMoves = isOutOfMoves;
        _onExit = onExitClick;
        _onBack = onBackClick;
    }

    protected override void OnShow()
    {
        base.OnShow();
        View!.Setup(_runs, _isOutOfMoves, OnExitClicked);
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
