using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;

namespace Tilewind.Meta.Store;

/// <summary>The prize wheel for more moves, which still says that it opens later.</summary>
public sealed class OutOfMovesGachaController : BaseModalsController<IComingSoonModalViewPresenter>
{
    private Action<Prize?>? _closePrizeReceivedAction;

    /// <summary>Runs once, with what the player has won, or with null.</summary>
    public void SetupOnClosePrizeReceivedAction(Action<Prize?>? closePrizeReceivedAction) =>
        _closePrizeReceivedAction = closePrizeReceivedAction;

    public void SetupLevel(ILevel level)
    {
        // Only a turn of the wheel would tell for which level it was.
    }

    protected override void OnPostHide()
    {
        base.OnPostHide();
        Action<Prize?>? closeAction = _closePrizeReceivedAction;
        _closePrizeReceivedAction = null;
        closeAction?.Invoke(null);
    }
}
