using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>Shows a long text on one line, with a button that expands it and collapses it again.</summary>
/// <remarks>A text that fits its line has no button. The player's choice lasts through updates of the message.</remarks>
public sealed class CollapsableMessageText : QzvComponent
{
    private const float ButtonRoom = 56;

    [Authored]
    private UiText _messageText = null!;

    [Authored]
    private UiButton _toggleButton = null!;

    public bool IsCollapsed { get; private set; } = true;

    /// <summary>Shows a text with its top left corner at a place, and returns the size that it takes.</summary>
    /// <param name="collapses">False always shows the whole text.</param>
    /// <param name="refreshLayout">Runs when the player has expanded or collapsed the text.</param>
    public Vector2 Place(string text, Vector2 corner, float width, bool collapses, Action refreshLayout)
    {
        _messageText.Wraps = true;
        float lineHeight = _messageText.MeasureText("…").Y;
        Vector2 size = _messageText.MeasureText(_messageText.Text = text, width);
        bool hasButton = collapses && size.Y > lineHeight;
        bool isCut = hasButton && IsCollapsed;
        float textWidth = hasButton ? width - ButtonRoom : width;
        if (hasButton)
            size = new Vector2(width, isCut ? lineHeight : _messageText.MeasureText(text, textWidth).Y);

        (_messageText.Wraps, _messageText.Overflow) = (!isCut, isCut ? TextOverflow.Ellipsis : TextOverflow.Overflow);
        Transform.PlaceAt(corner.X, corner.Y, width, size.Y);
        _messageText.Transform.PlaceAt(0, 0, textWidth, size.Y);
        _toggleButton.SceneObject.SetActive(hasButton);
        _toggleButton.Transform.Parent!.PlaceAt(textWidth, 0, ButtonRoom, lineHeight);
        _toggleButton.Transform.Find("Icon")!.LocalAngle = IsCollapsed ? -90 : 90;
        _toggleButton.ReplaceOnClick(() =>
        {
            IsCollapsed = !IsCollapsed;
            refreshLayout();
        });
        return size;
    }

    internal static CollapsableMessageText Build(
        UiBuilder ui, SceneObject parent, string name, TextStyle style, TextAlignment alignment)
    {
        SceneObject root = ui.Object(parent, name);
        return root.Add<CollapsableMessageText>(view =>
        {
            view._messageText = ui.Value(root, "Text", "", style, alignment: alignment);
            (view._messageText.SizesItself, view._messageText.IsRich) = (false, false);
            view._toggleButton = ui.RoundButton(ui.Object(root, "Corner"), "Expand", "step-right", 48);
        });
    }
}
