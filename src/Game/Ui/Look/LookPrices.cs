/*
 * Builds price labels in two layers: a row for the whole price, and an inactive entry that its
 * component receives for showing a currency. PriceEntry can also be called alone and then returns
 * an active entry.
 */
using System.Numerics;
using Tilewind.Ui.Currencies;

namespace Tilewind.Ui.Look;

/// <summary>Builds the price labels of buttons.</summary>
public static class LookPrices
{
    private const float Spacing = 16;

    public static UIPriceComponent Price(
        this UiBuilder ui, SceneObject parent, string name, Vector2 size, float textSize, Vector2? at = null)
    {
        SceneObject price = ui.Object(parent, name, size, at);
        price.Add<UiRow>(SetUp);
        // The entry hangs on the parent, beside the price, so the price's row starts out empty.
        SceneObject entry = ui.PriceEntry(parent, textSize).SceneObject;
        entry.SetActive(false);
        return price.Add<UIPriceComponent>(component => component._uiCurrencyComponent = entry);
    }

    /// <summary>Builds the entry for one currency of a price.</summary>
    public static UICurrencyInsufficientComponent PriceEntry(
        this UiBuilder ui, SceneObject parent, float textSize, float width = 0, Vector2? at = null)
    {
        float iconSize = textSize * 1.1f;
        // With the default width of 0 the entry starts as a square: text size 40 gives 44 by 44.
        SceneObject entry = ui.Object(parent, "PriceEntry", new Vector2(Math.Max(width, iconSize), iconSize), at);
        entry.Add<UiRow>(SetUp);
        UiImage icon = ui.Icon(entry, "Icon", "", iconSize);
        icon.SceneObject.KeepSize(iconSize);
        TextStyle style = TextStyle.Green with { Size = textSize };
        TextStyle shortStyle = TextStyle.Red with { Size = textSize };
        UiText number = ui.Value(entry, "Number", "", style, new Vector2(iconSize));
        UiText shortNumber = ui.Value(entry, "ShortNumber", "", shortStyle, new Vector2(iconSize));
        // Both numbers sit in the same row, so the red one starts hidden and the green one shows.
        shortNumber.SceneObject.SetActive(false);
        return entry.Add<UICurrencyInsufficientComponent>(component =>
            (component._icon, component._number, component._insufficientNumber) = (icon, number, shortNumber));
    }

    private static void SetUp(UiRow row) => (row.Spacing, row.Alignment) = (Spacing, Alignment.MiddleCenter);
}
