using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Purchases.Views;

/// <summary>
/// Builds the local store's payment sheet. It is deliberately plain, so that it is not mistaken for a part of the game.
/// </summary>
[Template(StoreSheet.TemplateName)]
internal static class StoreSheetTemplate
{
    private static readonly Vector2 s_line = new(800, 104);
    private static readonly Vector2 s_halfLine = new(388, 104);
    private static readonly Tint s_control = Tint.Parse("E2E6EA");
    private static readonly TextStyle s_text = new(36, Tint.Parse("22282E"));

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        root.Add<UiCanvas>(static canvas => (canvas.Order, canvas.OverridesOrder) = (CanvasOrder.Curtain + 1, true));
        root.Add<UiScaler>();
        ui.Image(root, "Dimmer", null).Color = Tint.Black.WithAlpha(0.6f);
        UiImage paper = ui.Image(root, "Sheet", null, new Vector2(920, 720));
        paper.Color = Tint.Parse("F8F9FA");
        SceneObject page = paper.SceneObject;
        ui.Label(page, "Note", "STORE_SHEET_NOTE", s_text with { Size = 34 }, s_line, new(0, 30));
        root.Add<StoreSheet>(sheet =>
        {
            sheet._product = ui.Value(page, "Product", "", s_text with { Size = 52 }, s_line, new(0, 260));
            sheet._price = ui.Value(page, "Price", "", s_text with { Size = 64 }, s_line, new(0, 150));
            sheet._buyButton = AddButton(ui, page, "BuyButton", "STORE_SHEET_BUY", s_line, new(0, -120), isMain: true);
            sheet._cancelButton = AddButton(ui, page, "CancelButton", "ACCOUNT_CANCEL", s_halfLine, new(-206, -248));
            sheet._failButton = AddButton(ui, page, "FailButton", "STORE_SHEET_FAIL", s_halfLine, new(206, -248));
            sheet._cancelButton.SceneObject.Add<InvokeButtonClickOnBackButtonPress>();
        });
        return root;
    }

    private static UiButton AddButton(
        UiBuilder ui, SceneObject page, string name, string textId, Vector2 size, Vector2 at, bool isMain = false)
    {
        UiImage plate = ui.Image(page, name, null, size, at);
        plate.Color = isMain ? Tint.Parse("2F5F8F") : s_control;
        ui.Label(plate.SceneObject, "Text", textId, isMain ? s_text with { Color = Tint.White } : s_text);
        plate.SceneObject.Add<UiPressLook>();
        return plate.SceneObject.Add<UiButton>(button => button.Face = plate);
    }
}
