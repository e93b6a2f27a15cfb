using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>An announcement, as a line across the chat.</summary>
public sealed class SystemMessageView : MessageView
{
    private const float TextWidth = 780;

    [Authored]
    private UiText _messageText = null!;

    protected override bool ShowsSender => false;

    public SystemMessageView WithText(string text)
    {
        _messageText.Text = text;
        return this;
    }

    internal static SystemMessageView Build(UiBuilder ui, SceneObject parent) =>
        Build<SystemMessageView>(ui, parent, 0, (view, bubble) =>
        {
            bubble.SetActive(false);
            view._messageText = ui.Value(view.Body, "Text", "", TextStyle.Small with { Size = 30 });
            (view._messageText.SizesItself, view._messageText.Wraps, view._messageText.IsRich) = (false, true, false);
        });

    protected override float Fill()
    {
        float height = _messageText.MeasureText(_messageText.Text, TextWidth).Y;
        _messageText.Transform.PlaceAt((TeamLook.RowWidth - TextWidth) / 2, 0, TextWidth, height);
        return height;
    }
}
