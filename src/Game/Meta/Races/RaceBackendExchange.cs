/*
 * Carries one race's requests to the backend and feeds the answers into the race. Each request
 * checks its preconditions, raises its flags, sends, and finishes in its own local End, which
 * lowers the flags, applies the answer and calls back; null stands for no answer. Fetch also
 * decides whether a request is needed: an owed score turns it into a submission, and fresh
 * standings are answered from the cache. A failed submission is remembered, so that a later Fetch
 * sends the score again.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Events;
using Tilewind.Config;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Meta.GameEvents.Schedules;
using Tilewind.Meta.Races.Reports;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Meta.Races;

/// <summary>The four requests of one race: join, fetch, submit and leave. Every callback is called exactly once.</summary>
/// <remarks>Requests do not wait for each other. Their answers are applied in the order of arrival.</remarks>
internal sealed class RaceBackendExchange(
    RaceEvent race, ISchedulableDataProvider clock, IRaceDataProvider raceDataProvider, IContext context)
{
    private const int SuccessResponseStatus = 200;

    /// <summary>The shape of the uids that the backend gives to bots.</summary>
    private static readonly Regex s_botMask = new(".{6}b.-.{2}b.-.b.-.b.-.{10}b.");

    private readonly BrainCloudManager _brainCloudManager = context.Resolve<BrainCloudManager>();
    private readonly IPlayerManager _playerManager = context.Resolve<IPlayerManager>();
    private readonly GameEventMetaConfig _metaConfig =
        context.Resolve<IConfig>().TryGetDefaultFromDictionary<GameEventMetaConfig>();

    /// <summary>When the backend last sent standings, in Unix seconds; null if they count as stale.</summary>
    private double? _lastRemoteDataUpdateTime;

    /// <summary>The last submission did not reach the backend.</summary>
    private bool _shouldSubmitScore;

    /// <summary>True during a join, a fetch or a leave.</summary>
    public bool IsFetching { get; private set; }

    public bool IsSubmitting { get; private set; }

    public bool IsLeaving { get; private set; }

    /// <summary>When the standings at hand were asked for, in Unix seconds. After a sign-in it is when they came.</summary>
    public double StandingsTime { get; private set; }

    private static bool IsOnline => ConnectivityStatusManager.ConnectivityReachable;

    private double Now => clock.GetCurrentUtcDateTime().ToUnixTimeSeconds();

    /// <summary>
    /// A score is owed if the last submission failed or the score has moved on, say 12 now against
    /// 9 submitted. The state is read only once the race is known to be active or awaiting its last
    /// submission.
    /// </summary>
    private bool ShouldSyncScore =>
        (race.IsEventActive || race.AwaitsLastSubmission)
        && (_shouldSubmitScore || race.CurrentScore != race.State!.CurrentSubmittedScore);

    /// <summary>
    /// A finished race needs its final standings to count as fresh, however recent the data. The
    /// distance is absolute, so a clock set back also ages it: with a limit of 60 and data from
    /// 1000, 1059 is fresh while 1060 and 940 are stale. Without a technical config the comparison
    /// with null is false, so the data is stale.
    /// </summary>
    private bool IsLastRemoteDataFresh => _lastRemoteDataUpdateTime is { } time
        && (!race.IsFinished || race.HasFinalStandings)
        && !_metaConfig.IsNull()
        && Math.Abs(Now - time) < _metaConfig.RaceTechnicalConfig?.SecondsUntilDataRefreshNecessity;

    /// <summary>
    /// The pattern has no anchors, so it may match anywhere in the uid. IsMatch throws on null,
    /// hence the fallback.
    /// </summary>
    public static bool IsBot(RaceEventUserDto racer) => s_botMask.IsMatch(racer.Uid ?? "");

    public void MarkFresh() => _lastRemoteDataUpdateTime = StandingsTime = Now;

    /// <summary>
    /// Refusals call back at once with Unknown. A race that is not launched is also logged; being
    /// offline or outside the time span is not.
    /// </summary>
    public void Join(Action<bool, ResultRaceStatus>? callback)
    {
        if (!CheckLaunched($"Can't join event {race.Uid} if it is not launched yet") || !IsOnline || !race.WithinTimeSpan)
        {
            callback?.Invoke(false, ResultRaceStatus.Unknown);
            return;
        }

        // Standings from before the join must not satisfy the next Fetch.
        _lastRemoteDataUpdateTime = null;
        IsFetching = true;
        SendAsync().Forget();

        async Task SendAsync()
        {
            await raceDataProvider.PrepareJoinAsync(race);
            _brainCloudManager.JoinRaceEvent(
                race.Uid, race.GetRaceStageUid(), raceDataProvider.GetHighestLevelSortOrder(), End, () => End(null));
        }

        void End(BCRaceEventResponse? response)
        {
            IsFetching = false;
            // Checked again because the race may have ended while the request was under way.
            bool isJoined = IsSuccess(response) && race.IsLaunched;
            if (isJoined)
            {
                // The race takes in the answer before the start is reported and the callback runs,
                // so both see the joined race.
                race.HandleJoined(response!.Response!);
                ReportStart();
            }

            callback?.Invoke(isJoined, race.Status);
        }
    }

    public void Fetch(Action<bool, RaceRemoteData?>? callback, bool force)
    {
        // Taken before sending, so that StandingsTime tells how old the standings may be: asked at
        // 1000 and answered at 1004, they count as from 1000.
        double askedAt = Now;
        if (!CheckLaunched($"Can't fetch event {race.Uid} data if it is not launched yet"))
        {
            callback?.Invoke(false, null);
        }
        else if (ShouldSyncScore)
        {
            // Comes before the freshness check and applies even when forced, since the cache would
            // lack the owed score. The submission's answer brings standings too, so the callback
            // gets what a fetch would give.
            Submit(callback);
        }
        else if (!force && IsLastRemoteDataFresh)
        {
            // Needs no connection, as it precedes the online check.
            callback?.Invoke(true, race.CachedRemoteData);
        }
        else if (!IsOnline)
        {
            // Reports failure but still hands over the cached standings, which may be old or null.
            callback?.Invoke(false, race.CachedRemoteData);
        }
        else
        {
            IsFetching = true;
            _brainCloudManager.FetchRaceEvent(race.Uid, End, () => End(null));
        }

        void End(BCRaceEventResponse? response)
        {
            IsFetching = false;
            bool isFetched = TryApply(response, askedAt, $" debugLog: {response?.DebugLog}");
            // Only logged; the caller is still told that the fetch succeeded.
            if (isFetched && race is { Status: ResultRaceStatus.Expired, Joined: false })
            {
                QzvDebug.LogError(
                    LogCat.Events,
                    $"RaceEvent unexpected state: somehow fetched expired and not joined event for event {race.Uid}");
            }

            callback?.Invoke(isFetched, race.CachedRemoteData);
        }
    }

    public void Submit(Action<bool, RaceRemoteData?>? callback)
    {
        double askedAt = Now;
        if (!CheckLaunched($"Can't submit score to event {race.Uid} data if it is not launched yet"))
        {
            callback?.Invoke(false, null);
            return;
        }

        if (!IsOnline)
        {
            // Going through End marks the score as owed, so a later Fetch submits it.
            End(null);
            return;
        }

        IsSubmitting = true;
        // The score is read now, so points gained during the save are not part of this request.
        SendWhenSavedAsync(race.CurrentScore).Forget();

        async Task SendWhenSavedAsync(int score)
        {
            // Saved first, so that the backend is not sent a score that the player's own save
            // lacks. A failed save counts as a failed submission.
            if (await _playerManager.SaveFrameAsync())
            {
                _brainCloudManager.SubmitRaceEventScore(
                    race.Uid, score, raceDataProvider.GetHighestLevelSortOrder(), End, () => End(null));
            }
            else
            {
                End(null);
            }
        }

        void End(BCRaceEventResponse? response)
        {
            IsSubmitting = false;
            // Set by any failure and cleared only by an answer that was applied.
            _shouldSubmitScore = !TryApply(response, askedAt);
            callback?.Invoke(!_shouldSubmitScore, race.CachedRemoteData);
        }
    }

    /// <summary>
    /// Unlike the other requests, leaving a race that is not launched is refused without an error
    /// in the log.
    /// </summary>
    public void Leave(Action<bool>? callback)
    {
        if (!race.IsLaunched || !IsOnline)
        {
            IsLeaving = false;
            callback?.Invoke(false);
            return;
        }

        IsLeaving = IsFetching = true;
        // The standings belong to the race being left, so the next Fetch has to ask the backend.
        _lastRemoteDataUpdateTime = null;
        SendAsync().Forget();

        async Task SendAsync()
        {
            // The backend then forgets that the race was won, so the prize must be saved.
            if (!race.IsPrizeClaimed || await _playerManager.SaveFrameAsync())
                _brainCloudManager.LeaveRaceEvent(race.Uid, End, () => End(null));
            else
                End(null);
        }

        void End(BCRaceEventResponse? response)
        {
            IsLeaving = IsFetching = false;
            // The answer is dropped if the race is no longer launched when it arrives, and the
            // caller is told that leaving failed.
            bool hasLeft = IsSuccess(response) && race.IsLaunched;
            if (hasLeft)
                race.HandleLeft(response!.Response!);

            callback?.Invoke(hasLeft);
        }
    }

    /// <param name="response">Null if the request got no answer.</param>
    private static bool IsSuccess([NotNullWhen(true)] BCRaceEventResponse? response, string details = "")
    {
        // A null response does not match this pattern, so only an answer with another status is
        // logged; a lost request fails silently.
        if (response is { Status: not SuccessResponseStatus })
            QzvDebug.LogError(LogCat.Events, $"RaceEvent debug: {response.Message}{details}");

        return response is { Status: SuccessResponseStatus };
    }

    /// <summary>
    /// On failure the cached standings and their time stay as they were.
    /// </summary>
    private bool TryApply(BCRaceEventResponse? response, double askedAt, string details = "")
    {
        if (!IsSuccess(response, details))
            return false;

        race.UpdateCachedRemoteDataFromServer(response.Response!);
        // Set after the update, so the time of asking wins over any time set during it.
        StandingsTime = askedAt;
        return true;
    }

    private bool CheckLaunched(string error)
    {
        if (!race.IsLaunched)
            QzvDebug.LogError(LogCat.Events, error);

        return race.IsLaunched;
    }

    /// <summary>
    /// Runs only after a successful join, once the race holds the backend's answer.
    /// </summary>
    private void ReportStart()
    {
        Analytics.LogEvent(new RaceEventAnalyticsRaceStarted(race.GetBotCountForThisRace(), race.Uid));
        Analytics.LogEvent(
            new DauInteractionsEvent(
                RaceEventAnalyticsEvent.Category, race.Uid, RaceEventAnalyticsRaceStarted.Item, notifierStatus: 0));
        race.TriggerLiveOpsEvent("start");
    }
}
