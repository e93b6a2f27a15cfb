/*
 * Adds milestone chests to a team event in which the whole team fills one score. Milestone states
 * live in the saved state: the base class has them set up during launch and moved on in
 * ProcessNewData whenever standings arrive. To pay a chest, read GetMilestoneRewards before
 * calling MarkMilestonesCollected, since with AllMilestones a collected chest is no longer found.
 * TryFinalizeEvent opens the closing screen once final standings are in and no prize is left.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Rewards;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Teams;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Schedules;
using Tilewind.Meta.Races;
using Tilewind.Meta.TeamEvents.Coop;
using Tilewind.Meta.TeamEvents.Reports;
using Tilewind.Meta.TeamEvents.Standings;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.TeamEvents;

/// <summary>One team fills a shared score towards three milestones. Each has a chest for the members who have scored.</summary>
public sealed class TeamCoopEvent : TeamEvent
{
    public const int MilestoneCount = 3;

    private const string ContributionRewardTitleText = "TEAM_COOP_CONTRIBUTION_REWARD_TITLE";

    public TeamCoopEvent(IContext context, TeamEventConfig row, ISchedulableDataProvider clock)
        : base(context, row, clock)
    {
        Leaderboard = new TeamEventLeaderboard(this, context, battleMode: false);
        // Needs Leaderboard to be set first. It returns at once unless the save already holds a
        // joined state for this event.
        FetchLeaderboardData(silent: false);
    }

    public override string GetContributionRewardText() => ContributionRewardTitleText;

    /// <summary>
    /// Progress is measured from the score shown last: with targets 100 and 200, going from 90 to
    /// 120 counts, but from 120 to 180 does not.
    /// </summary>
    public override bool ShouldBeAutoShown(EventAutoshowCondition condition) =>
        condition == EventAutoshowCondition.Normal && Joined && (HasMilestoneProgress || Finished);

    public override void OpenMainModal(ShowMode showMode, bool isFinalState) =>
        ShowMainModal<TeamCoopMainController>(ModalsType.TeamCoopEventMainModal, showMode, isFinalState);

    /// <summary>Opens the screen a last time, which finalizes the event.</summary>
    public override void TryFinalizeEvent()
    {
        if (!ReadyToFinalize)
            return;

        TeamEventTaps.Await();
        OpenMainModal(ShowMode.Delayed, isFinalState: true);
    }

    /// <summary>Starts over without a score. Chests that are ready are paid, and stay collected in this period.</summary>
    public override void OnTeamChanged()
    {
        if (!Joined)
            return;

        ReportTeamLeft();
        // Built before DropState, which deletes the state that these values are read from. A chest
        // still ready after ReportTeamLeft must be reached anew: collected, ready, to be reached
        // becomes collected, to be reached, to be reached. If the period has changed, all start
        // over.
        List<MilestoneState> kept =
        [
            .. CurrentMilestoneStates.Select(state =>
                state == MilestoneState.ReachedAndReadyToCollect || !IsSamePeriod ? MilestoneState.ToBeReached : state),
        ];
        DropState();
        // Does nothing while a state exists, so the old one has to be dropped first.
        CreateNewTeamEventState();
        SetMilestoneStates(kept);
    }

    public override void FetchTeamEvent(
        string eventUid, string? leaderboardId, int leaderboardVersion, Action<BCTeamEventResponse> success, Action failure) =>
        BrainCloudManager.FetchTeamCoopEvent(eventUid, leaderboardVersion, success, failure);

    public override void SubmitTeamEventScore(string eventUid, int score, Action<BCTeamEventResponse> success, Action failure) =>
        BrainCloudManager.SubmitTeamCoopEventScore(eventUid, score, success, failure);

    public override int GetScoreLeftToMilestone(int milestoneIndex)
    {
        if (FindMilestone(milestoneIndex) is not { } milestone)
            return -1;

        int left = milestone.Scores - CurrentTeamTotalScore;
        if (left <= 0)
        {
            QzvDebug.LogError(
                LogCat.Events,
                $"For milestone index {milestoneIndex} trying to get score left but the milestone is already reached "
                + "which is not supposed to happen");
        }

        return left;
    }

    public override Dictionary<string, int>? GetMilestoneRewardForIndex(int milestoneIndex) =>
        FindMilestone(milestoneIndex) is { } milestone ? ParseReward(milestone.Rewards) : null;

    public override bool HasMilestoneRewardsToCollect(int milestoneIndex) => ReadyAmong(milestoneIndex).Any();

    /// <summary>
    /// A single index is answered whatever its milestone's state, so check
    /// HasMilestoneRewardsToCollect first; only AllMilestones filters by readiness.
    /// </summary>
    public override Dictionary<string, int> GetMilestoneRewards(int milestoneIndex) => milestoneIndex == AllMilestones
        ? RewardsUtility.RewardStringsToDict(GetReadyToCollectMilestones().Select(RewardTextOf))
        : ParseReward(RewardTextOf(milestoneIndex));

    public override void MarkMilestonesCollected(int milestoneIndex)
    {
        // ReadyAmong is lazy and reads the list that this loop writes to, so without ToList the
        // enumeration would throw. A ready index implies that State and its list exist.
        foreach (int index in ReadyAmong(milestoneIndex).ToList())
            State!.MilestoneStates![index] = MilestoneState.Collected;
    }

    protected override void InitializeMilestones() =>
        SetMilestoneStates([.. MilestoneConfigs.Select(static _ => MilestoneState.ToBeReached)]);

    /// <summary>
    /// Stores a copy, so later changes to the live list leave the shown states as they were.
    /// </summary>
    protected override void UpdateMilestones() => State?.PrevShownMilestoneStates = [.. CurrentMilestoneStates];

    protected override void ProcessNewData(PBTeamCoopEventState state, TeamCoopLeaderboardData data)
    {
        base.ProcessNewData(state, data);
        // Takes the own score from the standings, not the local one, so points the backend lacks
        // can't make a chest ready.
        EvaluateMilestoneStates(state.MilestoneStates, data.OwnScore, data.TeamTotalScore);
    }

    /// <summary>A milestone that was reached without the player becomes ready as soon as the player has a score.</summary>
    private void EvaluateMilestoneStates(List<MilestoneState>? states, int ownScore, int teamScore)
    {
        if (MilestoneConfigs.Count != MilestoneCount || states?.Count != MilestoneCount)
        {
            QzvDebug.LogError(LogCat.Events, "TeamCoopEvent: milestone configs are not found in ProcessNewData");
            return;
        }

        for (int i = 0; i < MilestoneCount; i++)
        {
            // Ready and collected milestones are left alone, so no chest is offered twice. With
            // targets 100, 200 and 300 and a team score of 220, the first two become
            // ReachedWithoutYou while the own score is 0, and ready once it is above 0.
            bool isOpen = states[i] is MilestoneState.ToBeReached or MilestoneState.ReachedWithoutYou;
            if (isOpen && teamScore >= MilestoneConfigs[i].Scores)
                states[i] = ownScore > 0 ? MilestoneState.ReachedAndReadyToCollect : MilestoneState.ReachedWithoutYou;
        }
    }

    private void SetMilestoneStates(List<MilestoneState> states)
    {
        State?.MilestoneStates = states;
        UpdateMilestones();
    }

    private IEnumerable<int> ReadyAmong(int milestoneIndex) =>
        GetReadyToCollectMilestones().Where(index => milestoneIndex == AllMilestones || index == milestoneIndex);

    private string RewardTextOf(int milestoneIndex) => MilestoneConfigs.ElementAtOrDefault(milestoneIndex)?.Rewards ?? "";

    private TeamCoopMilestoneConfigT? FindMilestone(int milestoneIndex)
    {
        TeamCoopMilestoneConfigT? milestone = MilestoneConfigs.ElementAtOrDefault(milestoneIndex);
        // An event without any milestones gives null silently; only a wrong index among existing
        // ones is logged.
        if (milestone is null && MilestoneConfigs.Count > 0)
            QzvDebug.LogError(LogCat.Events, $"For index {milestoneIndex} milestone is not found");

        return milestone;
    }
}
