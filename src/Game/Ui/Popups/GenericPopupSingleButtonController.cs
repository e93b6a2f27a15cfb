/*
 * Puts a single-button row under a popup: Create copies the template, sets the label and adds the
 * callback to the button's click, which a tap and the Escape key both raise.
 */
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Popups;

/// <summary>One button, which the back key presses too.</summary>
[StepOrder(-1)]
public sealed class GenericPopupSingleButtonController : QzvComponent, IPopupButtonController
{
    public const string TemplateName = "GenericPopup_SingleButton_P";

    [Authored]
    internal UiButton button = null!;

    [Authored]
    internal LocalizedText text = null!;

    public static GenericPopupSingleButtonController Create(Transform parent, string buttonTextId, Action? callback)
    {
        var row = PopupFactory.Create<GenericPopupSingleButtonController>(TemplateName, parent);
        row.text.SetTextId(buttonTextId);
        if (callback is not null)
            row.button.Clicked.Add(callback);

        return row;
    }

    public void setFont(Font font) => text.Font = font;

    protected override void OnFrame()
    {
        // Raising the click event itself runs the same handlers as a tap, so the back key needs no
        // callback of its own.
        if (Keyboard.Take(Key.Escape))
            button.Clicked.Raise();
    }
}
