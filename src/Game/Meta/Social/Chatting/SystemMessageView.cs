using System.Numerics;
using Tilewind.Backend.Chat;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>An announcement, as a line across the chat. A long message to the leaders is collapsed at first.</summary>
public sealed class SystemMessageView : MessageView
{
    private const float TextWidth = 780;

    [Authored]
    private CollapsableMessageText _messageText = null!;

    private string _text = "";

    protected override bool ShowsSender => false;

    /// <summary>Sets the announcement for the next <see cref="MessageView.Setup"/>.</summary>
    public void SetupText(string text) => _text = text;

    internal static SystemMessageView Build(UiBuilder ui, SceneObject parent) =>
        Build<SystemMessageView>(ui, parent, 0, (view, bubble) =>
        {
            bubble.SetActive(false);
            view._messageText = CollapsableMessageText.Build(
                ui, view.Body, "Announcement", TextStyle.Small with { Size = 30 }, TextAlignment.TopCenter);
        });

    protected override float Fill()
    {
        var corner = new Vector2((TeamLook.RowWidth - TextWidth) / 2, 0);
        bool collapses = Message.GetMessageType() == MessageType.LeaderOnlyMessage;
        return _messageText.Place(_text, corner, TextWidth, collapses, Resize).Y;
    }
}
