using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Popups;

/// <summary>Two buttons, one of which the back key may press.</summary>
[StepOrder(-1)]
public sealed class GenericPopupDualButtonController : QzvComponent, IPopupButtonController
{
    public const string TemplateName = "GenericPopup_DualButton_P";
    public const string InvertedTemplateName = "GenericPopup_DualButtonInv_P";

    [Authored]
    internal UiButton button1 = null!;

    [Authored]
    internal UiButton button2 = null!;

    [Authored]
    internal LocalizedText text1 = null!;

    [Authored]
    internal LocalizedText text2 = null!;

    /// <summary>0 and 1 name a button; with another number the back key does nothing.</summary>
    private int _cancelButtonIndex;

    /// <param name="callback">Called with 0 for the first button and 1 for the second.</param>
    public static GenericPopupDualButtonController Create(
        Transform parent, string textId1, string textId2, int cancelButtonIndex, Action<int>? callback, bool inverted)
    {
        string template = inverted ? InvertedTemplateName : TemplateName;
        var row = PopupFactory.Create<GenericPopupDualButtonController>(template, parent);
        row.text1.SetTextId(textId1);
        row.text2.SetTextId(textId2);
        row._cancelButtonIndex = cancelButtonIndex;
        if (callback is not null)
        {
            row.button1.Clicked.Add(() => callback(0));
            row.button2.Clicked.Add(() => callback(1));
        }

        return row;
    }

    public void setFont(Font font) => text1.Font = text2.Font = font;

    protected override void OnFrame()
    {
        if (!Keyboard.Take(Key.Escape))
            return;

        if (_cancelButtonIndex is 0 or 1)
            (_cancelButtonIndex == 0 ? button1 : button2).Clicked.Raise();
    }
}
