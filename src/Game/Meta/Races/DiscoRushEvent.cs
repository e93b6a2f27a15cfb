using Engine.Motion;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Backend.Records.Events;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.Calendar;
using Tilewind.Meta.GameEvents.Schedules;

namespace Tilewind.Meta.Races;

/// <summary>The rush race. Joining starts a timed round, the places at its end decide, and a cool-down follows.</summary>
/// <remarks>
/// The round's start stays in the saved state until the cool-down is over, also after the player has left the group. Meanwhile
/// the race counts as closed. It is then released, and launches again while its window is open.
/// </remarks>
public sealed class DiscoRushEvent(
    RaceGameEventConfig config,
    IEnumerable<RaceStage> stages,
    ISchedulableDataProvider clock,
    IRaceDataProvider raceDataProvider,
    IContext context,
    bool suppressPenalty) : RaceEvent(config, stages, clock, raceDataProvider, context, suppressPenalty)
{
    /// <summary>The backend takes the last score for a little longer.</summary>
    private const double SecondsForLastSubmission = 10;

    private readonly ICalendar _calendar = context.Resolve<ICalendar>();
    private Tween? _roundEndWait;

    public override bool IsFinished =>
        Status == ResultRaceStatus.Stopped || (HasRound && GetDiscoRushHourTime() == TimeSpan.Zero);

    /// <summary>The rivals score until the end of the round, so earlier standings do not tell who has won.</summary>
    public override bool HasFinalStandings =>
        RemoteDataLoaded && (Status == ResultRaceStatus.Stopped || StandingsTime >= RoundEnd.ToUnixTimeSeconds());

    public override bool WithinTimeSpan => base.WithinTimeSpan && (Joined || !IsRoundOrCoolDownRunning);

    /// <summary>A round that is over keeps its button until the player has seen the result.</summary>
    public override bool ShouldShowIcon =>
        (IsLaunched && Joined && Status == ResultRaceStatus.Closed && IsFinished && !IsPrizeClaimed) || base.ShouldShowIcon;

    internal override bool AwaitsLastSubmission =>
        Joined && Status == ResultRaceStatus.Active && HasRound && CurrentScore > State!.CurrentSubmittedScore
        && (Now - RoundEnd).TotalSeconds is >= 0 and < SecondsForLastSubmission;

    private bool HasRound => State?.CollectionStartTimeStamp > 0;

    private bool HasCoolDown => CurrentStage?.RoundCoolDown >= 1;

    private bool IsRoundOrCoolDownRunning => DiscoRushRoundCoolDown() > 0;

    private DateTime RoundEnd =>
        (State?.CollectionStartTimeStamp ?? 0).FromUnixTimeSecondsUtc().AddSeconds(CurrentStage?.RoundTimeLimit ?? 0);

    private DateTime CoolDownEnd => RoundEnd.AddSeconds(CurrentStage?.RoundCoolDown ?? 0);

    /// <summary>Returns the time left in the round; zero once it is over.</summary>
    public TimeSpan GetDiscoRushHourTime() => SchedulableConfigUtils.TimeUntil(RoundEnd, Now);

    /// <summary>Returns the milliseconds until the cool-down is over; negative afterwards.</summary>
    public double DiscoRushRoundCoolDown() => (CoolDownEnd - Now).TotalMilliseconds;

    /// <summary>Outside a round it returns what is left of the window, without days and fractions of a second.</summary>
    public override TimeSpan GetTimeLeft()
    {
        if (HasRound)
            return GetDiscoRushHourTime();

        TimeSpan left = base.GetTimeLeft();
        return new TimeSpan(left.Hours, left.Minutes, left.Seconds);
    }

    public override DateTime GetEndTime() => HasRound ? CoolDownEnd : base.GetEndTime();

    /// <summary>The round's result and the end of the cool-down come on an open map too.</summary>
    public override IEnumerable<DateTime> GetNextDates() =>
        HasRound ? [.. base.GetNextDates(), RoundEnd, CoolDownEnd] : base.GetNextDates();

    public override bool DoesMyTimeSpanContain(DateTime time) =>
        HasRound ? GetDiscoRushHourTime() > TimeSpan.Zero : base.DoesMyTimeSpanContain(time);

    public override void ProcessState(float highestPassedLevelSortOrder)
    {
        base.ProcessState(highestPassedLevelSortOrder);
        HandleDiscoRushUncertainState();
        WaitForRoundEnd();
    }

    public override void Clear()
    {
        base.Clear();
        _roundEndWait?.Stop();
        _roundEndWait = null;
    }

    public override void TryJoinRace(Action<bool, ResultRaceStatus>? callback = null) => base.TryJoinRace((isJoined, status) =>
    {
        if (isJoined && status == ResultRaceStatus.Active)
        {
            StartRound(Now);
            MarkDirty();
            WaitForRoundEnd();
        }

        callback?.Invoke(isJoined, status);
    });

    public override void HandleLoss()
    {
        State?.RaceStatus = (int)ResultRaceStatus.Closed;
        base.HandleLoss();
    }

    public override void HandleClaimReward(Action<bool>? callback)
    {
        State?.RaceStatus = (int)ResultRaceStatus.Closed;
        base.HandleClaimReward(callback);
    }

    protected override RaceRemoteData GetDefaultRemoteData() => new DiscoRushRemoteData();

    /// <summary>A round that is over reads as closed while its cool-down runs, whatever the backend says.</summary>
    protected override RaceRemoteData GetRemoteDataFromBC(BCUserRaceData data)
    {
        var standings = new DiscoRushRemoteData(data);
        if (standings.RaceStatus != ResultRaceStatus.Expired
            && GetTimeLeft() == TimeSpan.Zero
            && (!HasCoolDown || IsRoundOrCoolDownRunning))
            standings.RaceStatus = ResultRaceStatus.Closed;

        return standings;
    }

    /// <summary>A result that the player has not seen outlasts the cool-down, because it may hold a prize.</summary>
    protected override bool IsClosedRaceReadyToRelease() =>
        HasCoolDown && !Joined ? !IsRoundOrCoolDownRunning : !NotExpiredByTimeYet;

    protected override void CleanStateOnLeave(PBRaceEventState state)
    {
        double roundStart = IsRoundOrCoolDownRunning ? state.CollectionStartTimeStamp : 0;
        base.CleanStateOnLeave(state);
        state.CollectionStartTimeStamp = roundStart;
    }

    /// <summary>Sends what the last level of the round has brought so far when the round ends.</summary>
    private void WaitForRoundEnd()
    {
        _roundEndWait?.Stop();
        _roundEndWait = null;
        TimeSpan left = GetDiscoRushHourTime();
        if (!Joined || left <= TimeSpan.Zero)
            return;

        _roundEndWait = Rx.Invoke((float)left.TotalSeconds, _ =>
        {
            if (AwaitsLastSubmission)
                SubmitScore();
            else
                WaitForRoundEnd();
        });
    }

    /// <summary>A joined race whose start is unknown here, as after a join on another device, counts as just ended.</summary>
    private void HandleDiscoRushUncertainState()
    {
        if (Joined && !HasRound && CurrentStage is { } stage)
            StartRound(Now.AddSeconds(-stage.RoundTimeLimit));
    }

    private void StartRound(DateTime start)
    {
        State?.CollectionStartTimeStamp = start.ToUnixTimeSeconds();
        _calendar.LookAgain();
    }
}
