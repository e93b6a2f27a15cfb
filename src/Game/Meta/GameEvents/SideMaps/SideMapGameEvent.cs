/*
 * Runs a competition whose score comes from winning levels on a separate map. CurrentRound, kept
 * in the saved state, picks the level from one of the event's level sets, and CompleteRound moves
 * it on and drops the cached level state. AddScore stores the points and submits them to the
 * leaderboard. After the end, IsReadyToRelease decides whether the event can go or must wait for
 * its result, and ClaimReward pays out the final place. Enter tells the manager which side map is
 * meant when several run.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Connectivity;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents.SideMaps;

/// <summary>A competition on a map of its own, where every won level completes a round and scores a point.</summary>
/// <remarks>It needs no qualification and has no leagues. The first score joins the leaderboard.</remarks>
public class SideMapGameEvent : CompetitionGameEvent
{
    private const string NotifyTitleLoc = "GE_ENDGAMEEVENT_START_NOTIFICATION_TITLE";
    private const string NotifyMessageLoc = "GE_ENDGAMEEVENT_START_NOTIFICATION_MESSAGE";

    private readonly IGameEventResourceManager _resourceManager;
    private readonly IGameEventManager _gameEventManager;
    /// <summary>
    /// Created on first use and dropped when a round is won or a period launches, so that attempts
    /// at one level share one state.
    /// </summary>
    private LevelState? _currentLevelState;

    public SideMapGameEvent(
        GameEventConfig eventConfig,
        IContext context,
        IGlobalGameEventDataProvider dataProvider,
        IGlobalGameEventChangesNotifier changeNotifier)
        : base(eventConfig, context, dataProvider, changeNotifier)
    {
        _resourceManager = context.Resolve<IGameEventResourceManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        // Covers an event that is already launched when it is built. HandleLaunch does the same
        // for one that launches later.
        if (IsLaunched)
            CState?.QualifiedToJoin = true;
    }

    public override GameEventGameplayType GameplayType => GameEventGameplayType.SideMap;

    public virtual ScreenType HomeScreen => ScreenType.SideMapScreen;

    public virtual ScreenType LevelScreen => ScreenType.SideMapLevelScreen;

    /// <summary>The name of the event's set of levels. Without one, the sets take turns from period to period.</summary>
    public string? LocationUid => EventConfig.LevelsConfigName;

    /// <summary>Whether a round that begins now can count.</summary>
    public bool TakesRounds => Status == GameEventStatus.Active && GetTimeLeft() > TimeSpan.Zero;

    /// <summary>The number of won rounds.</summary>
    public int CurrentRound => State?.CurrentRound ?? 0;

    /// <summary>The uid of the round's level; null until the event's art has loaded.</summary>
    public virtual string? CurrentLevel => GetLevels() is { Count: > 0 } levels
        ? levels[SideMapLevelOrder.GetIndex(CurrentRound, levels.Count, EventConfig.AbsoluteStartTime)].LevelUid
        : null;

    /// <summary>Stays the same until the round is won.</summary>
    public LevelState CurrentLevelState => _currentLevelState ??= new LevelState { SourceUid = CurrentLevel };

    public override float ProgressRatio => 0;

    public override float ProgressRatioLastDelta => 0;

    public override bool IsQualified => false;

    /// <summary>
    /// Needs a score, and after the end also a submitted one. With 3 points and none submitted, a
    /// running event can fetch but an ended one can't.
    /// </summary>
    public override bool CanFetchData => CurrentScore >= 1 && (CState?.CurrentSubmittedScore >= 1 || !IsEnded);

    public override bool ShouldQualificationAnnouncementBeAutoShown => false;

    protected override bool HasTakenPart => IsReadyToQualify;

    /// <summary>Makes this the event that the side map and its levels serve while another side map runs too.</summary>
    public void Enter() => _gameEventManager.EnteredSideMapUid = Uid;

    /// <summary>
    /// The screen type alone is not enough: of several side maps, only the one the manager picks
    /// may show.
    /// </summary>
    public override bool CanShowInScreen(ScreenType screenType) =>
        (screenType & ScreenType.SideMap) != 0 && _gameEventManager.GetAvailableSideMapEvent() == this;

    public void CompleteRound()
    {
        // Cleared first, so that the next read builds a state for the new round's level.
        _currentLevelState = null;
        if (Status != GameEventStatus.Active)
            QzvDebug.LogError(LogCat.General, "Trying to add round to not active event " + Uid);

        // The round goes up and its attempts restart together. Winning round 4 on the third
        // attempt gives round 5 with 0 attempts. Without a saved state nothing changes.
        if (State is { } state)
            (state.CurrentRound, state.CurrentRoundAttempt) = (state.CurrentRound + 1, 0);
    }

    public override int GenerateScore(Stage stage) => 1;

    /// <summary>Adds to the score and submits it at once.</summary>
    public override void AddScore(int delta, bool append)
    {
        if (Status != GameEventStatus.Active)
            QzvDebug.LogError(LogCat.General, "Trying to add score to not active event " + Uid);
        if (State is not { } state)
            return;

        // Stays 0 when delta is below 1, so such a call leaves the score alone.
        int added = 0;
        if (delta >= 1)
        {
            int before = CurrentScore;
            SetScore(before + delta);
            // Measured from the stored score, so the shown gain is what SetScore really kept. With
            // append, a gain of 1 after 2 unshown points gives 3; without it, 1.
            added = CurrentScore - before;
            LastAddedScoreToShow = append ? LastAddedScoreToShow + added : added;
        }

        state.LastAddedScoreDelta = append ? state.LastAddedScoreDelta + added : added;
        SubmitIf(delta > 0);
        // Marks the standings held so far as outdated, since the own score may have changed.
        LastRemoteDataUpdateTime = StaleData;
    }

    public override void DebugSetScore(int score)
    {
        if (State is not { } state)
            return;

        (state.LastAddedScoreDelta, state.Status) = (0, (int)GameEventStatus.Active);
        // Comes after the status is set to Active, so the score is written to a running event.
        SetScore(score);
        SubmitIf(score > 0);
        SetLastScoreShownInCurrentLeague(-1);
    }

    /// <summary>
    /// An ended event goes at once if the player never saw its intro. Otherwise it stays until the
    /// standings prove that there is nothing to collect, or until the base agrees.
    /// </summary>
    public override bool IsReadyToRelease()
    {
        if (!IsEnded)
            return base.IsReadyToRelease();
        if (!IntroductionAlreadyShown)
            return true;
        // Without a connection the final standings can't be confirmed, so the event is kept.
        if (!ConnectivityStatusManager.ConnectivityReachable)
            return false;

        // Holds only with final standings and loaded player data. A player outside the winning
        // places with 5 points still has something to collect if there is a failure reward; with 0
        // points there is nothing.
        bool hasWonNothing = Leaderboard is { HasFinalStandings: true, IsPlayerDataLoaded: true }
            && !Leaderboard.IsOwnInAnyWinningPlace()
            && (!Leaderboard.HasFailureReward() || CurrentScore == 0);
        return hasWonNothing || base.IsReadyToRelease();
    }

    /// <summary>Claims the reward of the final place. Unlike a competition's, it changes no league.</summary>
    public override Dictionary<string, int>? ClaimReward()
    {
        // Null means that the claim was refused. An empty dictionary means that it went through
        // without a reward.
        if (!IsEnded)
        {
            QzvDebug.LogErrorFormat(LogCat.General, "Can not claim game event {0} reward in status {1}", Uid, Status);
            return null;
        }

        Dictionary<string, int>? reward = IntroductionAlreadyShown && CurrentScore > 0 ? ClaimPlace() : null;
        // Runs even without a reward, so an event with nothing to pay is also settled.
        MarkRewardCollectedIfNeeded();
        return reward ?? [];
    }

    public override GameEventRewardLocParams GetCurrentRewardLocalizationParams() => default;

    public override (string? Title, string? Subtitle) GetDialogueHeader() => ("DIALOG_HEADER_STORIES", DisplayName);

    public override string GetStartNotificationTitle() => LocalizationManager.getLocalizedText(NotifyTitleLoc);

    public override string GetStartNotificationMessage() => LocalizationManager.getLocalizedText(NotifyMessageLoc);

    /// <summary>A rebuilt event never moves the player back a round of the same period.</summary>
    public override void MigrateData(GameEventBase other)
    {
        base.MigrateData(other);
        // Compares start times, because a round of an earlier period must not carry over. Within
        // one period the higher round wins: 3 here and 5 before gives 5.
        if (IsLaunched && other is SideMapGameEvent previous && previous.GetLastStartTime() == GetLastStartTime())
            State!.CurrentRound = Math.Max(CurrentRound, previous.CurrentRound);
    }

    /// <summary>
    /// Reads the reward before it notifies of the claim, so listeners can't change what is
    /// returned. Subclasses add their own effects here.
    /// </summary>
    protected virtual Dictionary<string, int>? ClaimPlace()
    {
        Dictionary<string, int>? reward = Leaderboard.GetOwnEndReward();
        ChangeNotifier.OnAccomplishClaim(this);
        return reward;
    }

    protected override void HandleLaunch()
    {
        base.HandleLaunch();
        CState!.QualifiedToJoin = true;
        // A new period can bring another set of levels, so a state kept from the last one would
        // name the wrong level.
        _currentLevelState = null;
        TriggerLiveOpsEvent("start");
    }

    private void SubmitIf(bool hasGained)
    {
        if (hasGained && ShouldAutoSubmit)
            Leaderboard.SubmitCurrentScore(callback: null);
    }

    /// <summary>
    /// Returns null while the settings are not there or hold no sets, which leaves CurrentLevel
    /// null.
    /// </summary>
    private IReadOnlyList<SideMapLevelConfig>? GetLevels()
    {
        if (_resourceManager.GetSettings(Uid) is not EndGameEventSettings { LevelsConfigs: { Count: > 0 } sets } settings)
            return null;

        // Numbers the periods within a year. A 7-day event that starts on day 200 is in period 28,
        // and with 3 sets that picks index 1. A duration of 0 would divide by zero, so it counts
        // as period 0.
        int period = Duration == 0 ? 0 : GetLastStartTime().DayOfYear / Duration;
        // The set named in the configuration goes first. An empty or unknown name falls back to
        // the rotation.
        return (settings.GetLevelConfig(LocationUid) ?? sets[period % sets.Count]).Levels;
    }
}
