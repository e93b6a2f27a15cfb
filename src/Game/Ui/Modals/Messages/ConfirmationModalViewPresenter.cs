/*
 * Shows the texts of a question and turns clicks on its two buttons into events. The fields must
 * be filled before OnCreated wires the buttons and before Setup sets the texts. A click only
 * raises its event; closing is left to the controller that listens.
 */
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Modals.Messages;

public sealed class ConfirmationModalViewPresenter : ModalsViewPresenter, IConfirmationModalViewPresenter
{
    [Authored]
    internal UiButton _confirmButton = null!;

    [Authored]
    internal LocalizedTextPro _confirmButtonText = null!;

    [Authored]
    internal UiButton _rejectButton = null!;

    [Authored]
    internal LocalizedTextPro _rejectButtonText = null!;

    [Authored]
    internal LocalizedTextPro _title = null!;

    [Authored]
    internal LocalizedTextPro _message = null!;

    public event Action? OnConfirmed;

    public event Action? OnRejected;

    public void Setup(string titleId, string messageId, string confirmId, string rejectId, object[]? messageArgs)
    {
        _title.SetTextId(titleId);
        // The arguments go to the message alone; the title and the buttons take plain text ids.
        _message.SetTextId(messageId, messageArgs);
        _confirmButtonText.SetTextId(confirmId);
        _rejectButtonText.SetTextId(rejectId);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The lambda reads the event at each click, so handlers added after creation are heard and
        // a click without any does nothing.
        _confirmButton.ReplaceOnClick(() => OnConfirmed?.Invoke());
        _rejectButton.ReplaceOnClick(() => OnRejected?.Invoke());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Drops the subscribers, so that a destroyed view no longer refers to its controller.
        OnConfirmed = null;
        OnRejected = null;
    }
}
