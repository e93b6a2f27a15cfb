/*
 * Builds the sheet from top to bottom: icon, title, note, account list, name field and buttons.
 * Build and its helpers store the widgets that LocalSignInDialog works with in its fields, so a
 * widget left out here is a null reference there. The dialog adds the behaviour and the account
 * rows once the template has been copied.
 */
using System.Numerics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Player.Login.Desktop;

/// <summary>Builds the dialog in which a player chooses or makes an account on this computer.</summary>
[Template(LocalSignInDialog.TemplateName)]
internal static class LocalSignInDialogTemplate
{
    private const float Width = LookSheets.ContentWidth;
    private const float RowHeight = LookSheets.ButtonHeight;
    private const float RowSpacing = 12;
    private const int LongestName = 22;

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        SceneObject sheet = ui.SystemSheet(root, 900);
        SceneObject column = ui.FittedColumn(sheet, Width, spacing: 28, margin: 110, drop: 0);
        root.Add<LocalSignInDialog>(dialog =>
        {
            ui.AppIcon(column, 132).KeepSize(132);
            TextStyle style = LookSheets.SheetText with { Size = 48 };
            UiText title = ui.Label(column, "Title", "LOCAL_SIGN_IN_TITLE", style, new Vector2(Width, 80));
            title.SceneObject.KeepSize(Width, 80);
            // The dialog writes the platform's name into this text with FormatSetArgs, so it needs
            // the localized component and not just the label.
            dialog._title = title.SceneObject.Get<LocalizedTextPro>()!;
            ui.Paragraph(column, "Note", "LOCAL_SIGN_IN_NOTE", LookSheets.SheetNote, new Vector2(Width, 200))
                .SceneObject.KeepSize(Width, 200);
            AddAccountList(ui, column, dialog);
            dialog._nameField = AddNameField(ui, column);
            AddButtons(ui, column, dialog);
        });
        return root;
    }

    private static void AddAccountList(UiBuilder ui, SceneObject column, LocalSignInDialog dialog)
    {
        // High enough for two whole rows with their spacing and half of a third; further accounts
        // are reached by scrolling.
        var size = new Vector2(Width, (RowHeight + RowSpacing) * 2.5f);
        UiScrollView list = ui.ScrollList(column, "Accounts", size, spacing: RowSpacing);
        list.SceneObject.KeepSize(size.X, size.Y);
        dialog._accountList = list.SceneObject;
        // The pattern that the dialog copies for each known name. Its text is empty because each
        // copy gets its own.
        dialog._accountRow = ui.SheetButton(list.Content!.SceneObject, "Account", "", Width);
        dialog._accountRow.SceneObject.KeepSize(Width, RowHeight);
        // Inactive, so that the pattern itself does not appear as a nameless account.
        dialog._accountRow.SceneObject.SetActive(false);
    }

    private static UiInputField AddNameField(UiBuilder ui, SceneObject column)
    {
        UiInputField field = ui.PlainInputField(column, "NameField", "", new Vector2(Width, RowHeight));
        field.SceneObject.KeepSize(Width, RowHeight);
        field.SceneObject.Get<UiImage>()!.Color = Tint.Parse("F0F3F6");
        field.SceneObject.Add<UiClip>(static clip => clip.Radius = 24);
        field.CharacterLimit = LongestName;
        // One size for both, so the text does not change size when typing replaces the
        // placeholder.
        field.Label!.FontSize = field.Placeholder!.Get<UiText>()!.FontSize = LookSheets.SheetText.Size;
        // The field is made with an empty placeholder text; the localized component supplies it.
        field.Placeholder.Add<LocalizedTextPro>(static text => text._textId = "LOCAL_SIGN_IN_NEW_NAME");
        return field;
    }

    private static void AddButtons(UiBuilder ui, SceneObject column, LocalSignInDialog dialog)
    {
        SceneObject row = ui.Object(column, "Buttons", new Vector2(Width, RowHeight));
        row.KeepSize(Width, RowHeight);
        (dialog._cancelButton, dialog._createButton) = ui.SheetButtons(
            row, ("CancelButton", "ACCOUNT_CANCEL"), ("CreateButton", "LOCAL_SIGN_IN_CREATE"), isRightMain: true);
        // The dialog looks up this group to fade the button while no name is typed, and would fail
        // without it.
        dialog._createButton.SceneObject.Add<UiGroup>();
        // The back button counts as a click on cancel, so the waiting caller gets its null.
        dialog._cancelButton.SceneObject.Add<InvokeButtonClickOnBackButtonPress>();
    }
}
