using Tilewind.Backend.Chat;
using Tilewind.Meta.Races;
using Tilewind.Meta.Races.Looks;
using Tilewind.Meta.TeamEvents;
using Tilewind.Meta.TeamEvents.Screens;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>A teammate's nudge to play the running team event.</summary>
public sealed class TeamEventMessageView : MessageView
{
    private const float CardHeight = 180;

    [Authored]
    private UiText _title = null!;

    [Authored]
    private EventPictureRenderer _eventPicture = null!;

    [Authored]
    private UiButton _playButton = null!;

    internal static TeamEventMessageView Build(UiBuilder ui, SceneObject parent) =>
        Build<TeamEventMessageView>(ui, parent, CardHeight, (view, card) =>
        {
            view._eventPicture = ui.EventPicture(card, "Picture", new(100), new(-294, 4));
            view._title = ui.Paragraph(card, "Title", "", TextStyle.Body, new(340, 140), new(-62, 4), TextAlignment.MiddleLeft);
            view._title.IsRich = false;
            view._playButton = ui.Button(card, "Play", "TEAM_CHAT_PLAY", new(220, 108), new(226, 2));
        });

    public TeamEventMessageView WithPictureOf(TeamEvent teamEvent)
    {
        _eventPicture.ShowPicture(teamEvent, TeamEventLook.MessageObject);
        return this;
    }

    protected override float Fill()
    {
        bool isCoop = Message.GetMessageType() == MessageType.NudgeTeamEvent;
        _title.Text = Localization.getLocalizedTextWithArgs(
            isCoop ? "NUDGE_TEAM_COOP_MESSAGE_TEXT" : "NUDGE_TEAM_VS_TEAM_MESSAGE_TEXT", Message.SenderName());
        _playButton.ReplaceOnClick(() => Handlers.OpenTeamEvent(isCoop ? typeof(TeamCoopEvent) : typeof(TeamVsTeamEvent)));
        return CardHeight;
    }
}
