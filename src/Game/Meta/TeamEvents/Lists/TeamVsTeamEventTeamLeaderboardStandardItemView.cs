/*
 * Fills a battle row with a team's place, name, score and logo, and with its prize if the place
 * earns one.
 */
using Tilewind.Meta.Leaderboards.Views;
using Tilewind.Meta.Social.Logos;
using Tilewind.Meta.TeamEvents.Standings;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.TeamEvents.Lists;

/// <summary>A team's row in a battle.</summary>
public sealed class TeamVsTeamEventTeamLeaderboardStandardItemView : TeamEventLeaderboardStandardItemView
{
    private const string SpeechBubbleText = "TEAMVSTEAM_REWARD_FOR_EACH_MEMBER";

    [Authored]
    private TeamLogoView _teamLogoView = null!;

    public void SetupForTeamItem(TeamVsTeamEventTeamLeaderboardStandardItem item, TeamCoopEventLeaderboardCommonViewData common)
    {
        TeamVsTeamLeaderboardEntryData team = item.Team;
        InternalSetup(common, team.TeamRank, team.TeamName, team.TeamScore, item.IsOwnEntry);
        _teamLogoView.Setup(team.TeamIcon);
        // With 3 rewarded places, rank 3 shows its prize and rank 4 does not; a prize of two
        // different items is not shown either. The other branch must still call SetupPrizes, or a
        // reused row would keep the prize of the team it showed before.
        if (team.TeamRank <= common.Event.GetTopTeamRewardsCount() && team.RewardDictionary.Count == 1)
            SetupPrizes(common, team.RewardDictionary, new OverlayDialogConfig { TextToDisplay = SpeechBubbleText });
        else
            SetupPrizes(common, item: null, bubble: null);
    }

    internal override void Build(UiBuilder ui, SceneObject card)
    {
        base.Build(ui, card);
        _teamLogoView = TeamLogoView.Build(ui, card, RankRowLook.PictureSize, RankRowLook.PictureAt);
    }
}
