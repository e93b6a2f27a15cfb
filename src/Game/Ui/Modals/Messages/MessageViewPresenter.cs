/*
 * Fills a message modal with its texts and buttons, and reports the pressed button as a number
 * through OnButtonEvent. SetupView can run again for another message, because the click handler is
 * attached separately in OnCreated. Subclasses override the click methods to add their own steps.
 */
using Tilewind.App.Audio;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Switchers;

namespace Tilewind.Ui.Modals.Messages;

/// <summary>A title, a message and its buttons.</summary>
public abstract class MessageViewPresenter : ModalsViewPresenter
{
    [Authored]
    internal UiText _title = null!;

    [Authored]
    internal UiText _message = null!;

    [Authored]
    internal UiImage _icon = null!;

    [Authored]
    internal LookButton _okButton = null!;

    [Authored]
    internal GenericStatusButtonSwitcher _buttonSwitcher = null!;

    /// <summary>
    /// The empty default handler lets the event be raised without a null check.
    /// </summary>
    public event Action<int> OnButtonEvent = static _ => { };

    public virtual void SetupView(string? title, string? message, GenericStatusButtonTypes buttonTypes)
    {
        _title.Text = title ?? "";
        _message.Text = message ?? "";
        _buttonSwitcher.CurrentState = buttonTypes;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _okButton.ReplaceOnClick(OnOkButtonClicked);
    }

    protected virtual void OnOkButtonClicked()
    {
        // Listeners get the answer before the sound plays and before an override goes on.
        OnButtonEvent(GenericModalFactory.OkButton);
        AudioProxy.PlaySound("GenericButtonTap");
    }

    protected override void OnCloseButtonClick()
    {
        OnButtonEvent(GenericModalFactory.CloseButton);
        base.OnCloseButtonClick();
    }
}
