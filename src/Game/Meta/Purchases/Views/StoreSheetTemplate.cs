/*
 * Lays out the payment sheet and connects its texts and buttons to the StoreSheet component, which
 * fills in the product and handles the clicks. Positions are offsets from the page's centre, so
 * half of Width marks either edge.
 */
using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Purchases.Views;

/// <summary>Builds the local store's payment sheet.</summary>
[Template(StoreSheet.TemplateName)]
internal static class StoreSheetTemplate
{
    private const float Width = LookSheets.ContentWidth;
    private const float IconSize = 176;

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        SceneObject page = ui.SystemSheet(root, 728);
        // The x offset puts the icon's left edge at -Width / 2, flush with the content.
        ui.AppIcon(page, IconSize, new((IconSize - Width) / 2, 216));
        ui.Rounded(page, "Line", new(Width, 3), new(0, 88), radius: 1, Tint.Parse("DCE1E6"));
        ui.Icon(page, "InfoIcon", "info", 64, new(32 - (Width / 2), 20));
        // Narrowing by 92 and shifting by half of that, 46, keeps the right edge at Width / 2 and
        // leaves 28 units after the 64-unit icon.
        ui.Label(
            page, "Note", "STORE_SHEET_NOTE", LookSheets.SheetNote, new(Width - 92, 70), new(46, 20), TextAlignment.MiddleLeft);
        root.Add<StoreSheet>(sheet =>
        {
            sheet._product = AddLine(ui, page, "Product", LookSheets.SheetText with { Size = 46 }, 256);
            sheet._price = AddLine(ui, page, "Price", LookSheets.SheetText with { Size = 68 }, 178);
            sheet._buyButton = ui.SheetButton(page, "BuyButton", "STORE_SHEET_BUY", Width, new(0, -118), isMain: true);
            (sheet._cancelButton, sheet._failButton) =
                ui.SheetButtons(page, ("CancelButton", "ACCOUNT_CANCEL"), ("FailButton", "STORE_SHEET_FAIL"), y: -250);
            // The back button counts as a cancel, so leaving the sheet this way still answers the
            // waiting task.
            sheet._cancelButton.SceneObject.Add<InvokeButtonClickOnBackButtonPress>();
        });
        return root;
    }

    /// <summary>A line beside the emblem.</summary>
    private static UiText AddLine(UiBuilder ui, SceneObject page, string name, TextStyle style, float y)
    {
        const float gap = 36;
        // The line takes what the icon and gap leave, Width - 212, so its x is always 106. A text
        // size of 46 gives a height of 69.
        var size = new Vector2(Width - IconSize - gap, style.Size * 1.5f);
        return ui.Value(page, name, "", style, size, new((Width - size.X) / 2, y), TextAlignment.MiddleLeft);
    }
}
