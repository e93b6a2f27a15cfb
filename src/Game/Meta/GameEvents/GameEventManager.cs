using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Connectivity;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Tables.Values;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents;

/// <summary>Keeps the timed events, also for code without services.</summary>
public sealed class GameEventManager : IGameEventManager, IGameEventScores, IContextInitializable, IContextReleasable
{
    private static readonly ProcessValue<IGameEventScores?> s_scores = new(null, endsWithScene: true);

    private readonly List<GameEventBase> _eventsList = [];
    private IScreensManager? _screensManager;

    public event Action<GameEventBase>? OnGameEventLaunched;

    public event Action<GameEventBase>? OnGameEventExpired;

    public event Action<GameEventBase>? OnGameEventClaimedAfterAccomplish;

    /// <summary>Whoever runs the events sets it when the player has logged in.</summary>
    public static void SetScores(IGameEventScores? scores) => s_scores.Value = scores;

    /// <summary>Whether a running event takes the score, and which one.</summary>
    public static bool IsValidScore(string scoreId, out GameEventBase? gameEvent)
    {
        if (s_scores.Value is { } scores)
            return scores.IsValidScore(scoreId, out gameEvent);

        QzvDebug.LogError(LogCat.Events, "GameEventManager isn't initialized yet");
        gameEvent = null;
        return false;
    }

    public void InitializeByContext(IContext context)
    {
        _screensManager = context.Resolve<IScreensManager>();
        SetScores(this);
    }

    public void ReleaseByContext(IContext context) => SetScores(null);

    /// <summary>From now on the event is found.</summary>
    public void AddEvent(GameEventBase gameEvent) => _eventsList.Add(gameEvent);

    /// <summary>Tells the listeners of the status that an event has reached.</summary>
    public void AnnounceStatus(GameEventBase gameEvent) => (gameEvent.Status switch
    {
        GameEventStatus.Active => OnGameEventLaunched,
        GameEventStatus.AccomplishmentRewardCollected => OnGameEventClaimedAfterAccomplish,
        _ => OnGameEventExpired,
    })?.Invoke(gameEvent);

    public bool IsActiveSideMap(ScreenType screenType) => ConnectivityStatusManager.ConnectivityReachable && _eventsList.Exists(
        found => found is SideMapGameEvent { Status: GameEventStatus.Active, IntroductionAlreadyShown: true } map
            && map.HomeScreen == screenType);

    public IEnumerable<GameEventBase> GetEvents(Predicate<GameEventBase> predicate) =>
        _eventsList.Where(gameEvent => predicate(gameEvent));

    /// <summary>The furthest one; among equals the one that ends first.</summary>
    public GameEventBase? GetHighestPriorityEvent(Predicate<GameEventBase> predicate, bool skipResourceCheck = false) =>
        GetEvents(predicate)
            .OrderByDescending(static gameEvent => gameEvent.Status)
            .ThenBy(static gameEvent => gameEvent.GetTimeLeft())
            .ThenBy(static gameEvent => gameEvent.Uid, StringComparer.Ordinal)
            .FirstOrDefault();

    public GameEventBase? FindGameEventByUid(string? uid) => _eventsList.Find(gameEvent => gameEvent.Uid == uid);

    public GameEventBase? GetCurrentSideMapEvent()
    {
        if (_screensManager is not { } screens)
            return null;

        ScreenType screen =
            screens.IsTransitionInProgress ? screens.GetTransitionTargetScreenType() : screens.GetCurrentScreenType();
        return (screen & ScreenType.SideMap) == 0 ? null : GetAvailableSideMapEvent();
    }

    public GameEventBase? GetAvailableSideMapEvent() => GetHighestPriorityEvent(static gameEvent => gameEvent is
    {
        GameplayType: GameEventGameplayType.SideMap or GameEventGameplayType.EndOfContent,
        Status: GameEventStatus.Active or GameEventStatus.Ended,
    });

    /// <summary>Every level of an event's own map counts for the event.</summary>
    public bool CanLabelsBeGatheredAtLevel(string levelUid) =>
        _eventsList.Exists(static gameEvent => gameEvent is SideMapGameEvent { Status: GameEventStatus.Active });

    public void ShowEvent(string eventUid, ShowMode showMode) =>
        QzvDebug.LogError(LogCat.Events, $"Event {eventUid} was not found");

    public void ShowLeaderboardModal(CompetitionGameEvent gameEvent, ShowMode showMode) => ShowEvent(gameEvent.Uid, showMode);

    bool IGameEventScores.IsValidScore(string scoreId, out GameEventBase? gameEvent)
    {
        gameEvent = null;
        return false;
    }
}
