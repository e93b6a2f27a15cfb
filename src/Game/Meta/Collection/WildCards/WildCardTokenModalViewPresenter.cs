/*
 * Shows a token amount without counting it up. Setup passes a delta and a duration of 0, so the
 * bar draws the amount's remainder towards the next wild card at once.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Collection.WildCards;

public sealed class WildCardTokenModalViewPresenter : ModalsViewPresenter, IWildCardTokenModalViewPresenter
{
    [Authored]
    internal WildCardTokenProgressWidget _wctProgressWidget = null!;

    public void Setup(int progress) => _wctProgressWidget.Setup(new WildCardTokenProgressWidgetData(progress, 0, 0));

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _wctProgressWidget.Init(context);
    }
}
