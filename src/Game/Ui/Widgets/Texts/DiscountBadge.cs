using Engine.Clips;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Widgets.Texts;

/// <summary>The badge that names the discount of an offer.</summary>
public sealed class DiscountBadge : QzvComponent
{
    private const string DiscountLocalizationId = "DISCOUNT_PERCENTAGE_OFF";

    [Authored]
    internal Animator _animator = null!;

    [Authored]
    internal LocalizedTextPro _discountText = null!;

    /// <summary>Shows a text without a number; null or empty hides the badge.</summary>
    public void SetTitle(string? title)
    {
        SceneObject.SetActive(!string.IsNullOrEmpty(title));
        if (!string.IsNullOrEmpty(title))
            _discountText.SetTextId(title);
    }

    /// <param name="discount">The argument of the text; null or empty hides the badge.</param>
    /// <param name="title">A text id with one placeholder; null or empty takes the usual text.</param>
    public void SetDiscount(string? discount, string? title, bool animate)
    {
        if (string.IsNullOrEmpty(discount))
        {
            SceneObject.SetActive(false);
            return;
        }

        if (!animate)
            _animator.Rebind();

        _animator.Enabled = animate;
        _discountText.SetTextId(string.IsNullOrEmpty(title) ? DiscountLocalizationId : title, [discount]);
        _discountText.Text?.ResizeFont();
        SceneObject.SetActive(true);
    }
}
