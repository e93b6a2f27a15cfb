using System.Numerics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;

namespace Tilewind.Player.Login.Desktop;

/// <summary>Plain on purpose: the dialog is not part of the game, and imitates no platform either.</summary>
[Template(LocalSignInDialog.TemplateName)]
internal static class LocalSignInDialogTemplate
{
    private const float Width = 800;
    private const float RowHeight = 104;
    private const float RowSpacing = 12;
    private const int LongestName = 22;

    private static readonly Tint s_ink = Tint.Parse("22282E");
    private static readonly Tint s_control = Tint.Parse("E2E6EA");
    private static readonly Tint s_accent = Tint.Parse("2F5F8F");
    private static readonly TextStyle s_text = new(36, s_ink);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        root.Add<UiCanvas>(static canvas => (canvas.Order, canvas.OverridesOrder) = (CanvasOrder.Curtain + 1, true));
        root.Add<UiScaler>();
        ui.Image(root, "Dimmer", null).Color = Tint.Black.WithAlpha(0.6f);
        SceneObject sheet = Plate(ui, root, "Sheet", new Vector2(Width + 120, 900), Tint.Parse("F8F9FA")).SceneObject;
        SceneObject column = ui.FittedColumn(sheet, Width, spacing: 28, margin: 110, drop: 0);
        root.Add<LocalSignInDialog>(dialog =>
        {
            UiText title = ui.Label(column, "Title", "LOCAL_SIGN_IN_TITLE", s_text with { Size = 48 }, new Vector2(Width, 80));
            title.SceneObject.KeepSize(Width, 80);
            dialog._title = title.SceneObject.Get<LocalizedTextPro>()!;
            ui.Paragraph(column, "Note", "LOCAL_SIGN_IN_NOTE", s_text with { Size = 34 }, new Vector2(Width, 200))
                .SceneObject.KeepSize(Width, 200);
            AddAccountList(ui, column, dialog);
            dialog._nameField = AddNameField(ui, column);
            AddButtons(ui, column, dialog);
        });
        return root;
    }

    private static void AddAccountList(UiBuilder ui, SceneObject column, LocalSignInDialog dialog)
    {
        var size = new Vector2(Width, (RowHeight + RowSpacing) * 2.5f);
        UiScrollView list = ui.ScrollList(column, "Accounts", size, spacing: RowSpacing);
        list.SceneObject.KeepSize(size.X, size.Y);
        dialog._accountList = list.SceneObject;
        dialog._accountRow = AddButton(ui, list.Content!.SceneObject, "Account", "", Width, s_control, s_ink);
        dialog._accountRow.SceneObject.KeepSize(Width, RowHeight);
        dialog._accountRow.SceneObject.SetActive(false);
    }

    private static UiInputField AddNameField(UiBuilder ui, SceneObject column)
    {
        UiInputField field = ui.PlainInputField(column, "NameField", "", new Vector2(Width, RowHeight));
        field.SceneObject.KeepSize(Width, RowHeight);
        field.SceneObject.Get<UiImage>()!.Color = Tint.Parse("ECEFF2");
        field.CharacterLimit = LongestName;
        field.Label!.FontSize = field.Placeholder!.Get<UiText>()!.FontSize = s_text.Size;
        field.Placeholder.Add<LocalizedTextPro>(static text => text._textId = "LOCAL_SIGN_IN_NEW_NAME");
        return field;
    }

    private static void AddButtons(UiBuilder ui, SceneObject column, LocalSignInDialog dialog)
    {
        const float width = (Width - 24) / 2;
        SceneObject row = ui.Object(column, "Buttons", new Vector2(Width, RowHeight));
        row.KeepSize(Width, RowHeight);
        dialog._cancelButton = AddButton(ui, row, "CancelButton", "ACCOUNT_CANCEL", width, s_control, s_ink);
        dialog._createButton = AddButton(ui, row, "CreateButton", "LOCAL_SIGN_IN_CREATE", width, s_accent, Tint.White);
        dialog._createButton.SceneObject.Add<UiGroup>();
        dialog._cancelButton.Rect.AnchoredPosition = new Vector2((width - Width) / 2, 0);
        dialog._createButton.Rect.AnchoredPosition = new Vector2((Width - width) / 2, 0);
        dialog._cancelButton.SceneObject.Add<InvokeButtonClickOnBackButtonPress>();
    }

    private static UiButton AddButton(
        UiBuilder ui, SceneObject parent, string name, string textId, float width, Tint face, Tint ink)
    {
        UiImage plate = Plate(ui, parent, name, new Vector2(width, RowHeight), face);
        ui.Label(plate.SceneObject, "Text", textId, s_text with { Color = ink }).IsRich = false;
        plate.SceneObject.Add<UiPressLook>();
        return plate.SceneObject.Add<UiButton>(button => button.Face = plate);
    }

    private static UiImage Plate(UiBuilder ui, SceneObject parent, string name, Vector2 size, Tint color)
    {
        UiImage plate = ui.Image(parent, name, null, size);
        plate.Color = color;
        return plate;
    }
}
