using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Promotions.Views;

/// <summary>Opens the web pages that promotions lead to, and tells the player when one has no address.</summary>
internal sealed class PromotionPages(IContext context)
{
    private readonly IUrlOpener _urlOpener = context.Resolve<IUrlOpener>();
    private readonly GenericModalFactory _genericModalFactory = context.Resolve<GenericModalFactory>();
    private readonly ILocalizationManager _localization = context.Resolve<ILocalizationManager>();

    public void Open(string url) => Open(url, () => _urlOpener.OpenUrl(url));

    /// <param name="url">The address that <paramref name="open"/> is going to use.</param>
    /// <param name="open">Runs unless the address is empty.</param>
    public void Open(string url, Action open)
    {
        if (url.Length > 0)
        {
            open();
            return;
        }

        _genericModalFactory.ShowWithOkButton(
            _localization.getLocalizedText("PAGE_NOT_SET_TITLE"),
            _localization.getLocalizedText("PAGE_NOT_SET_DESC"),
            callback: null,
            autocloseOnOk: true);
    }
}
