using Tilewind.Meta.TeamEvents;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>A nudge to one member to play the team battle.</summary>
public sealed class TeamVsTeamMessageView : TeamEventMessageView
{
    private const string NudgeTeamVsTeamMessageText = "NUDGE_TEAM_VS_TEAM_MESSAGE_TEXT";

    protected override Type EventType => typeof(TeamVsTeamEvent);

    protected override string GetMessageText() =>
        Localization.getLocalizedTextWithArgs(NudgeTeamVsTeamMessageText, Message.SenderName());
}
