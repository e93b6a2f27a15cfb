/*
 * Build creates the name and the four buttons once for the row template; Init then binds a row to
 * an id each time the list spawns it. A press passes the id, not an index, to the action given for
 * that button.
 */
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.DevTools.Debugging.Benches;

/// <summary>A row of the scroll bench, whose buttons act on the row's id.</summary>
internal sealed class DebugScrollAnimTestListItem : LoopScrollListItem
{
    private const float ButtonWidth = 160;

    /// <summary>
    /// The order must match the order of the actions in Init, which are paired with the buttons by
    /// position.
    /// </summary>
    private static readonly string[] s_buttonTexts = ["Delete", "To end", "Lift", "Select"];

    [Authored]
    internal UiText _nameText = null!;

    [Authored]
    internal UiButton[] _buttons = [];

    public static void Build(DebugScrollAnimTestListItem row, SceneObject card)
    {
        var ui = new UiBuilder();
        row._nameText = ui.Value(card, "Name", "", TextStyle.Name, new(240, 60), new(-360, 2), TextAlignment.MiddleLeft);
        row._buttons = [.. s_buttonTexts.Select(AddButton)];

        UiButton AddButton(string text, int index)
        {
            // The centres are 160 apart, at x = -80, 80, 240 and 400, and the width of 150 leaves
            // a gap of 10.
            UiButton button = ui.PlainButton(card, text, text, new(ButtonWidth - 10, 72), new(-80 + (index * ButtonWidth), 2));
            button.Face!.Color = DebugLayout.ButtonFace;
            return button;
        }
    }

    public void Init(
        string uid, Action<string>? onDelete, Action<string>? onMoveToLast, Action<string>? onMoveUp, Action<string>? onSelected)
    {
        _nameText.Text = uid;
        // A recycled row still has the handlers of its former id, so they are replaced, not added
        // to. A null action leaves a button that does nothing.
        foreach ((UiButton button, Action<string>? action) in _buttons.Zip([onDelete, onMoveToLast, onMoveUp, onSelected]))
            button.ReplaceOnClick(() => action?.Invoke(uid));
    }
}
