/*
 * Puts a button with a price under a popup: Create copies the template, sets the label, adds the
 * callback and writes the price if there is one to show.
 */
using System.Globalization;
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Popups;

/// <summary>One button with a price.</summary>
public sealed class GenericPopupSinglePayButtonController : QzvComponent, IPopupButtonController
{
    public const string TemplateName = "GenericPopup_SinglePayButton_P";

    private const string ShownCurrency = "regular";

    [Authored]
    internal UiButton button = null!;

    [Authored]
    internal LocalizedText text = null!;

    [Authored]
    internal UiText priceText = null!;

    /// <param name="price">By the names of the currencies; only coins are shown.</param>
    public static GenericPopupSinglePayButtonController Create(
        Transform parent, string buttonTextId, IReadOnlyDictionary<string, long> price, Action? callback)
    {
        var row = PopupFactory.Create<GenericPopupSinglePayButtonController>(TemplateName, parent);
        row.text.SetTextId(buttonTextId);
        if (callback is not null)
            row.button.Clicked.Add(callback);

        // A missing, zero or negative amount leaves the "0" that the template wrote; 1500 becomes
        // "1500", with no group separators.
        if (price.TryGetValue(ShownCurrency, out long amount) && amount > 0)
            row.priceText.Text = amount.ToString(CultureInfo.InvariantCulture);

        return row;
    }

    /// <summary>
    /// Only the button's label changes; the price keeps its font.
    /// </summary>
    public void setFont(Font font) => text.Font = font;
}
