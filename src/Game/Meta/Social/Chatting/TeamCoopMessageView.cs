using Tilewind.Meta.TeamEvents;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>A nudge to the whole team to play the co-op.</summary>
public sealed class TeamCoopMessageView : TeamEventMessageView
{
    private const string NudgeTeamCoopMessageText = "NUDGE_TEAM_COOP_MESSAGE_TEXT";

    protected override Type EventType => typeof(TeamCoopEvent);

    protected override string GetMessageText() =>
        Localization.getLocalizedTextWithArgs(NudgeTeamCoopMessageText, Message.SenderName());
}
