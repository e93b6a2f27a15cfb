/*
 * Turns each of three button choices into a MessageShowing that becomes the Draft of the base
 * controller. A click on any button is then passed to Answer together with the current message.
 */
namespace Tilewind.Ui.Modals.Messages;

/// <summary>Says that the game needs the internet. Every button closes it.</summary>
public sealed class NoConnectionModalController : MessageModalController<INoConnectionModalViewPresenter>
{
    public void SetupWithOkAndClose(string? title, string? description, Action<int>? callback) =>
        Setup(title, description, callback, GenericStatusButtonTypes.ButtonTypeOk | GenericStatusButtonTypes.ButtonTypeClose);

    public void SetupWithClose(string? title, string? description, Action<int>? callback) =>
        Setup(title, description, callback, GenericStatusButtonTypes.ButtonTypeClose);

    public void SetupWithOkButton(string? title, string? description, Action<int>? callback) =>
        Setup(title, description, callback, GenericStatusButtonTypes.ButtonTypeOk);

    /// <summary>
    /// Current must hold a message when a click arrives, since it is used without a null check.
    /// </summary>
    protected override void OnButtonClicked(int button) => Answer(Current!, button);

    /// <summary>
    /// ClosesOnOk and OffersRetry stay false, and LossTextId stays null.
    /// </summary>
    private void Setup(string? title, string? description, Action<int>? callback, GenericStatusButtonTypes buttons) =>
        Draft = new MessageShowing { Title = title, Description = description, Buttons = buttons, Callback = callback };
}
