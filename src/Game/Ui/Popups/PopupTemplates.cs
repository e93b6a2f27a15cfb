/*
 * Builds the labels, buttons and two-button row that the popup templates share. DualButtons calls
 * Button twice, and Button calls Label. A change to size or style here therefore reaches the
 * single, pay and dual rows alike.
 */
using System.Numerics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Ui.Popups;

/// <summary>The parts that the templates of simple popups are made of.</summary>
internal static class PopupTemplates
{
    private static readonly Vector2 s_buttonSize = new(360, 112);

    public static LocalizedText Label(UiBuilder ui, SceneObject parent, TextStyle style, Vector2 size, Vector2? at = null) =>
        ui.Object(parent, "Text", size, at).Add<LocalizedText>(label =>
        {
            label.Alignment = TextAlignment.MiddleCenter;
            label.CatchesPointer = false;
            style.ApplyTo(label);
        });

    public static (UiButton Button, LocalizedText Text) Button(
        UiBuilder ui, SceneObject row, string name, float at, ButtonKind kind = ButtonKind.Primary)
    {
        UiButton button = ui.Button(row, name, "", s_buttonSize, new Vector2(at, 0), kind);
        TextStyle style = (kind == ButtonKind.Primary ? TextStyle.Green : TextStyle.Blue) with { Size = 56 };
        // The label is smaller than the button by 48 and 24, so 360 by 112 leaves 312 by 88 for
        // the text.
        return (button, Label(ui, button.SceneObject, style, s_buttonSize - new Vector2(48, 24), new Vector2(0, 5)));
    }

    /// <summary>
    /// The second button mirrors the first: -200 gives 200, so the two lie 400 apart and, at 360
    /// wide, leave a gap of 40.
    /// </summary>
    public static SceneObject DualButtons(UiBuilder ui, float firstAt)
    {
        SceneObject row = ui.Root(size: new Vector2(800, 120));
        (UiButton button1, LocalizedText text1) = Button(ui, row, "Button1", firstAt);
        (UiButton button2, LocalizedText text2) = Button(ui, row, "Button2", -firstAt, ButtonKind.Secondary);
        row.Add<GenericPopupDualButtonController>(buttons =>
            (buttons.button1, buttons.button2, buttons.text1, buttons.text2) = (button1, button2, text1, text2));
        return row;
    }
}
