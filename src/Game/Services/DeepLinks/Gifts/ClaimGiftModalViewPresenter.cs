/*
 * Puts the gift's texts into the window and makes the claim button close it. Claiming grants
 * nothing here: closing leads to the controller's OnHide, which opens the reward modal.
 */
using Tilewind.App.Audio;
using Tilewind.App.Languages;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Services.DeepLinks.Gifts;

/// <summary>Shows a gift box, a message, and the button that claims the gift.</summary>
public sealed class ClaimGiftModalViewPresenter : ModalsViewPresenter, IClaimGiftModalViewPresenter
{
    [Authored]
    internal UiButton _claimButton = null!;

    [Authored]
    internal LocalizedTextPro _title = null!;

    [Authored]
    internal LocalizedTextPro _message = null!;

    public void Setup(string? title, string? message)
    {
        SetText(_title, title, LocalizationManagerHelper.DefaultGiftTitleKey);
        SetText(_message, message, LocalizationManagerHelper.DefaultGiftMessageKey);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _claimButton.ReplaceOnClick(Claim);
    }

    protected override void OnShow()
    {
        base.OnShow();
        Transform.MoveToFront();
        AudioProxy.PlaySound("ClaimPopupAppearing");
    }

    /// <summary>
    /// A null or empty text falls back to the localized default. Any other text is escaped first,
    /// so markup characters in it are displayed and not interpreted.
    /// </summary>
    private static void SetText(LocalizedTextPro label, string? text, string defaultTextId)
    {
        if (string.IsNullOrEmpty(text))
            label.SetTextId(defaultTextId);
        else
            label.SetRawText(RichText.Escape(text));
    }

    private void Claim()
    {
        // Only the claim button plays this sound, since a close by another route does not pass
        // through here.
        AudioProxy.PlaySound("CollectReward");
        OnCloseButtonClick();
    }
}
