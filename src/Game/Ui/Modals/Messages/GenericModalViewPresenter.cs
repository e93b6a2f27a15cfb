/*
 * Gives one message panel its three looks: news, warning and failed download. SetupView restores
 * the news look for each message, and WarnOfLoss or OfferRetry may then replace it.
 */
using Tilewind.Ui.Look;

namespace Tilewind.Ui.Modals.Messages;

public sealed class GenericModalViewPresenter : MessageViewPresenter, IGenericModalViewPresenter
{
    internal const string NewsIcon = "mail";

    internal const string OfflineIcon = "cloud-off";

    private const string WarningIcon = "warning";

    public override void SetupView(string? title, string? message, GenericStatusButtonTypes buttonTypes)
    {
        base.SetupView(title, message, buttonTypes);
        // Set both ways, as the view serves one message after another. OK with close is 2 + 4 = 6,
        // which lacks the flag 8, so the close button shows.
        CloseButton?.SceneObject.SetActive(!buttonTypes.HasFlag(GenericStatusButtonTypes.ButtonTypeOkOnly));
        Dress(NewsIcon, ButtonKind.Primary, "GENERIC_OK");
    }

    public void WarnOfLoss(string actionTextId) => Dress(WarningIcon, ButtonKind.Danger, actionTextId);

    public void OfferRetry() => Dress(OfflineIcon, ButtonKind.Primary, "BETTER_TRY_NEXT_TIME");

    /// <summary>
    /// Sets icon, kind and label together, so nothing of the previous look remains.
    /// </summary>
    private void Dress(string icon, ButtonKind kind, string textId)
    {
        _icon.Sprite = LookPictures.Find(icon);
        _okButton.SetKind(kind);
        _okButton.Label!.Localized().SetTextId(textId);
    }
}
