using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Promotions.Views;

/// <summary>Opens the web pages that promotions lead to, and tells the player when one has no address.</summary>
internal sealed class PromotionPages(IContext context)
{
    private readonly IUrlOpener _urlOpener = context.Resolve<IUrlOpener>();
    private readonly GenericModalFactory _genericModalFactory = context.Resolve<GenericModalFactory>();

    public void Open(string url) => Open(url, () => _urlOpener.OpenUrl(url));

    /// <param name="url">The address that <paramref name="open"/> is going to use.</param>
    /// <param name="open">Runs unless the address is empty.</param>
    public void Open(string url, Action open)
    {
        if (url.Length > 0)
            open();
        else
            _genericModalFactory.ShowWithOkButton("PAGE_NOT_SET_TITLE", "PAGE_NOT_SET_DESC", null, autocloseOnOk: true);
    }
}
