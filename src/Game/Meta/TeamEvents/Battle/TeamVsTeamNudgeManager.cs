using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Teams;
using Tilewind.Core.Time;
using Tilewind.Meta.TeamEvents.Lists;
using Tilewind.Player;

namespace Tilewind.Meta.TeamEvents.Battle;

/// <summary>Nudges teammates who have no prize yet: each at most once, and three in all, in any 24 hours.</summary>
public sealed class TeamVsTeamNudgeManager(IContext context)
{
    public const string NudgeSpeechBubbleText = "ALREADY_NUDGED_SPEECHBUBBLE_TEXT";

    private const int MaxNudgesADay = 3;
    private const double DaySeconds = 86400;

    private readonly BrainCloudManager _brainCloudManager = context.Resolve<BrainCloudManager>();
    private readonly TimeManager _timeManager = context.Resolve<TimeManager>();
    private readonly IPlayerManager _playerManager = context.Resolve<IPlayerManager>();

    private TeamEvent? _teamEvent;

    public event Action? DailyQuotaReached;

    public bool IsDailyQuotaReached => Nudges.Count(time => Now < time + DaySeconds) >= MaxNudgesADay;

    private List<double> Nudges => _playerManager.Player!.LastTeamVsTeamNudges;

    private double Now => _timeManager.CurrentTimeStamp();

    public void SetupTeamEvent(TeamEvent teamEvent) => _teamEvent = teamEvent;

    /// <summary>Returns whether a nudge could still help the member to a prize.</summary>
    public bool ShouldShowNudge(TeamCoopEventLeaderboardStandardItem member) =>
        _teamEvent is { Finished: false } && member is { IsOwnEntry: false, RewardDictionary.Count: 0 };

    public bool CanBeNudged(TeamCoopEventLeaderboardStandardItem member) =>
        !IsDailyQuotaReached && ShouldShowNudge(member) && Now - member.LastNudgedTimestamp > DaySeconds;

    /// <summary>The row is marked at once. The nudge counts towards the quota when the backend has accepted it.</summary>
    public void Nudge(TeamCoopEventLeaderboardStandardItem member)
    {
        member.UpdateLastNudgedTimestampLocally(Now);
        _brainCloudManager.NudgeTeamMember(_teamEvent!.Uid, member.PlayerId, OnAnswered, failure: null);

        void OnAnswered(BCTeamNudgeResponse reply)
        {
            if (reply.IsSuccess)
                UpdateDailyQuota();
            else
                QzvDebug.LogError(LogCat.Events, $"Failed NudgeTeamMember{member.PlayerId} Response{reply.Response?.Status}");
        }
    }

    private void UpdateDailyQuota()
    {
        Nudges.Add(Now);
        Nudges.RemoveRange(0, Math.Max(0, Nudges.Count - MaxNudgesADay));
        _playerManager.MarkDirty(force: false);
        if (IsDailyQuotaReached)
            DailyQuotaReached?.Invoke();
    }
}
