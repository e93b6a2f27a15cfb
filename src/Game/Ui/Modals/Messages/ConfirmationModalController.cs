/*
 * Passes the texts to the view once it is ready, and relays the view's two button events to the
 * opener's actions before closing the modal. The actions are held in this controller's own events,
 * with InvokeConfirm and InvokeReject as the bridge from the view. Hiding and disposing clear both
 * sides, so the next question starts without old actions.
 */
namespace Tilewind.Ui.Modals.Messages;

/// <summary>Asks a question with two answers. The close button gives neither.</summary>
public sealed class ConfirmationModalController : BaseModalsController<IConfirmationModalViewPresenter>
{
    public event Action? OnConfirmed;

    public event Action? OnRejected;

    /// <summary>The two actions are forgotten at the next hide.</summary>
    public void Setup(
        string titleId,
        string messageId,
        string confirmId,
        string rejectId,
        Action? onConfirm,
        Action? onReject,
        params object[] messageArgs) =>
        DoWhenReady(() =>
        {
            View!.Setup(titleId, messageId, confirmId, rejectId, messageArgs);
            OnConfirmed += onConfirm;
            OnRejected += onReject;
            // Keeps one bridge per event when Setup runs again before a hide; otherwise one click
            // would be relayed twice.
            UnsubscribeFromView();
            View.OnConfirmed += InvokeConfirm;
            View.OnRejected += InvokeReject;
        });

    public override void DisposeContext()
    {
        base.DisposeContext();
        ForgetShowing();
    }

    protected override void OnHide()
    {
        base.OnHide();
        ForgetShowing();
    }

    private void InvokeConfirm()
    {
        // The action runs before the close, because OnHide clears the event.
        OnConfirmed?.Invoke();
        OnCloseClicked();
    }

    private void InvokeReject()
    {
        OnRejected?.Invoke();
        OnCloseClicked();
    }

    private void ForgetShowing()
    {
        UnsubscribeFromView();
        OnConfirmed = null;
        OnRejected = null;
    }

    private void UnsubscribeFromView()
    {
        if (View is null)
            return;

        View.OnConfirmed -= InvokeConfirm;
        View.OnRejected -= InvokeReject;
    }
}
