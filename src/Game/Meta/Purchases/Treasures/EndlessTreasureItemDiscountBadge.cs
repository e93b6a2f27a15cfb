using System.Globalization;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Purchases.Treasures;

/// <summary>The signed percentage on the card of a discounted treasure.</summary>
public sealed class EndlessTreasureItemDiscountBadge : QzvComponent
{
    [Authored]
    internal UiText _badgeDiscountText = null!;

    public void Setup(int discount) =>
        _badgeDiscountText.Text = string.Format(CultureInfo.InvariantCulture, "{0:+0;-#}%", discount);
}
