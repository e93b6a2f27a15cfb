using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.Meta.Purchases.Baskets;

namespace Tilewind.Meta.Promotions.Hud;

/// <summary>The side button of a basket offer, which shows the basket's kind and for how many days it pays.</summary>
public sealed class BasketPromotionHudView : PromotionHudView
{
    [Authored]
    internal string _basketUid = "";

    [Authored]
    internal UiText[] _daysNumberTexts = [];

    /// <summary>The holder of each <see cref="BasketCategory"/>.</summary>
    [Authored]
    internal SceneObject[] _basketCategoryHolders = [];

    private IAPBasketManager _basketManager = null!;

    public override void Refresh()
    {
        base.Refresh();
        if (_basketManager.GetBasket(_basketUid) is not { } basket)
            return;

        foreach (UiText days in _daysNumberTexts)
            days.Text = basket.DurationInDays.ToString(CultureInfo.InvariantCulture);

        foreach ((int index, SceneObject holder) in _basketCategoryHolders.Index())
            holder.SetActive(index == (int)basket.BasketCategory);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        base.InitWithContextInternal(context);
        _basketManager = context.Resolve<IAPBasketManager>();
    }
}
