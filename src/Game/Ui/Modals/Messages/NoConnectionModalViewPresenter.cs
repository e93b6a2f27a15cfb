/*
 * Puts localized offline texts where the caller gave none, and lets OK close the modal too.
 */
namespace Tilewind.Ui.Modals.Messages;

public sealed class NoConnectionModalViewPresenter : MessageViewPresenter, INoConnectionModalViewPresenter
{
    private const string DefaultNoConnectionTitle = "OFFLINE_POPUP_NETWORK_OFF_TITLE";
    private const string DefaultNoConnectionDesc = "OFFLINE_POPUP_NETWORK_OFF_DESC";

    /// <summary>
    /// Null and empty both count as missing, and each text is replaced on its own.
    /// </summary>
    public override void SetupView(string? title, string? message, GenericStatusButtonTypes buttonTypes) => base.SetupView(
        string.IsNullOrEmpty(title) ? Localization.getLocalizedText(DefaultNoConnectionTitle) : title,
        string.IsNullOrEmpty(message) ? Localization.getLocalizedText(DefaultNoConnectionDesc) : message,
        buttonTypes);

    protected override void OnOkButtonClicked()
    {
        // Reports OK first, so listeners have the answer before the close begins.
        base.OnOkButtonClicked();
        TriggerOnCloseClicked();
    }
}
