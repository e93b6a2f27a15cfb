using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Promotions.Views;

/// <summary>Opens the web pages that promotions lead to.</summary>
internal sealed class PromotionPages(IContext context)
{
    private readonly IUrlOpener _urlOpener = context.Resolve<IUrlOpener>();
    private readonly GenericModalFactory _genericModalFactory = context.Resolve<GenericModalFactory>();
    private readonly ILocalizationManager _localization = context.Resolve<ILocalizationManager>();

    public void Open(string url)
    {
        if (url.Length > 0)
            _urlOpener.OpenUrl(url);
        else
            Tell("PAGE_NOT_SET_TITLE", "PAGE_NOT_SET_DESC");
    }

    /// <summary>Opens the page on which the player can follow up on an answer. Without an address it only thanks.</summary>
    /// <param name="url">The page's address, which may be empty.</param>
    /// <param name="open">Opens the page, if that takes more than its address.</param>
    public void OpenOrThank(string url, Action? open = null)
    {
        if (url.Length == 0)
            Tell("PROMO_THANKS_TITLE", "PROMO_THANKS_DESC");
        else if (open is null)
            _urlOpener.OpenUrl(url);
        else
            open();
    }

    private void Tell(string titleId, string descriptionId) => _genericModalFactory.ShowWithOkButton(
        _localization.getLocalizedText(titleId),
        _localization.getLocalizedText(descriptionId),
        callback: null,
        autocloseOnOk: true);
}
