namespace Tilewind.Ui.Modals.Messages;

public sealed class NoConnectionModalViewPresenter : MessageViewPresenter, INoConnectionModalViewPresenter
{
    private const string DEFAULT_NO_CONNECTION_TITLE = "OFFLINE_POPUP_NETWORK_OFF_TITLE";
    private const string DEFAULT_NO_CONNECTION_DESC = "OFFLINE_POPUP_NETWORK_OFF_DESC";

    public override void SetupView(string? title, string? message, GenericStatusButtonTypes buttonTypes) => base.SetupView(
        string.IsNullOrEmpty(title) ? Localization.getLocalizedText(DEFAULT_NO_CONNECTION_TITLE) : title,
        string.IsNullOrEmpty(message) ? Localization.getLocalizedText(DEFAULT_NO_CONNECTION_DESC) : message,
        buttonTypes);

    protected override void OnOkButtonClicked()
    {
        base.OnOkButtonClicked();
        TriggerOnCloseClicked();
    }
}
