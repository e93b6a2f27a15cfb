/*
 * Turns each setup call into a new draft message, which ShowModal of the base class queues and
 * PrepareView later applies to the view. WarnOfLoss and the retry mark write to that same draft,
 * so they must come after the setup and before ShowModal. Clicks arrive in OnButtonClicked, which
 * decides whether the message closes and when its openers hear of it.
 */
namespace Tilewind.Ui.Modals.Messages;

/// <summary>Shows a message, and reports to the opener which button was pressed.</summary>
public sealed class GenericModalController : MessageModalController<IGenericModalViewPresenter>
{
    private const GenericStatusButtonTypes OkAndClose =
        GenericStatusButtonTypes.ButtonTypeOk | GenericStatusButtonTypes.ButtonTypeClose;

    public void SetupWithOkAndClose(string title, string description, Action<int>? callback, bool autocloseOnOk) =>
        Setup(title, description, callback, OkAndClose, autocloseOnOk);

    public void SetupWithClose(string title, string description, Action<int>? callback) =>
        Setup(title, description, callback, GenericStatusButtonTypes.ButtonTypeClose, autocloseOnOk: false);

    public void SetupWithOkButton(string title, string description, Action<int>? callback, bool autocloseOnOk) =>
        Setup(title, description, callback, GenericStatusButtonTypes.ButtonTypeOk, autocloseOnOk);

    public void SetupWithOkButtonOnly(string title, string description, Action<int>? callback, bool autocloseOnOk) =>
        Setup(title, description, callback, GenericStatusButtonTypes.ButtonTypeOkOnly, autocloseOnOk);

    /// <summary>Marks OK as an action that loses something. Call it after the setup.</summary>
    public void WarnOfLoss(string actionTextId) => Draft.LossTextId = actionTextId;

    /// <summary>Shows a message about a failed download, whose only button repeats it.</summary>
    public void SetupWithRetry(string title, string description, Action retry)
    {
        SetupWithOkButtonOnly(title, description, _ => retry(), autocloseOnOk: true);
        // Set last, because the setup above replaces the whole draft.
        Draft.OffersRetry = true;
    }

    protected override void PrepareView(MessageShowing showing)
    {
        // The base call comes first, since SetupView resets the icon and the OK button that the
        // calls below change.
        base.PrepareView(showing);
        if (showing.LossTextId is { } actionTextId)
            View!.WarnOfLoss(actionTextId);

        if (showing.OffersRetry)
            View!.OfferRetry();
    }

    protected override void OnButtonClicked(int button)
    {
        // Kept in a local, because Current may be another message once a callback has run.
        MessageShowing message = Current!;
        if (button == GenericModalFactory.CloseButton)
        {
            HideModal();
            Answer(message, button);
        }
        else if (message.ClosesOnOk || message.Callback is null)
        {
            // Also reached when there is no callback, as nobody else could then close the message.
            // Answer takes it off the unanswered list first, so a callback that shows the same
            // text again gets a new message. If the callback has already moved the modal on,
            // Current differs and is left open.
            Answer(message, button);
            if (Current == message)
                HideModal();
        }
        else
        {
            // Without Answer the message stays open and unanswered, so each further press of OK
            // calls the callback again.
            message.Callback(button);
        }
    }

    /// <summary>
    /// Creates a new object each time, so messages already waiting keep their own texts and
    /// callbacks.
    /// </summary>
    private void Setup(
        string title, string description, Action<int>? callback, GenericStatusButtonTypes buttons, bool autocloseOnOk) =>
        Draft = new MessageShowing
        {
            Title = title,
            Description = description,
            Buttons = buttons,
            Callback = callback,
            ClosesOnOk = autocloseOnOk,
        };
}
