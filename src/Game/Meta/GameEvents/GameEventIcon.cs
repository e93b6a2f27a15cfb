/*
 * Shows one timed event or race as a picture, with a badge for its win streak or a countdown. A
 * refresh picks the event for the current screen, hides the object if there is none, and otherwise
 * starts the sprite load and updates the child icon, badge picture and multiplier without waiting
 * for it. The uid whose sprite was requested last is static, so all icons share it as the fallback
 * of their lookup. The refresh methods call LazyInit first, because the services are null until
 * InitWithContextInternal has run.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Content;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Levels;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.Races;
using Tilewind.Ui;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Progress;

namespace Tilewind.Meta.GameEvents;

/// <summary>The small picture of the leading timed event, with the multiplier of its win streak or else its countdown.</summary>
/// <remarks>It hides its object while there is no event to show, and until the event's sprite has loaded.</remarks>
public class GameEventIcon : ContextedUiBehaviour, IGameEventIcon
{
    private const string MultiplierTextId = "DOUBLE_SCORE_DESCRIPTION";

    /// <summary>The event whose sprite any icon began to load last. It stands in while no event has time left.</summary>
    private static readonly ProcessValue<string?> s_latestUsedGameEventUid = new(null, endsWithScene: true);

    [Authored]
    internal UiImage? _image;

    /// <summary>
    /// Selects the suffix of the sprite name in GetIconName. An active collection event ignores it
    /// and names its sprite by milestone.
    /// </summary>
    [Authored]
    internal DisplayIconType _iconType = DisplayIconType.EventIcon;

    /// <summary>The parts of the multiplier's badge. One that is a text shows the multiplier.</summary>
    [Authored]
    internal SceneObject[] _secondBadgeElements = [];

    [Authored]
    internal UiText? _lowestMultiplier;

    [Authored]
    internal ClockCountdownTextInitializer? _timer;

    /// <summary>Turned by <see cref="_badgeRotationOffset"/> degrees during a streak.</summary>
    [Authored]
    internal Transform? _badgeRoot;

    [Authored]
    internal float _badgeRotationOffset;

    [Authored]
    internal UiButton? _infoButton;

    [Authored]
    internal Animator? _animator;

    [Authored]
    internal Sprite? _normalEventBadgeSprite;

    [Authored]
    internal Sprite? _competitionEventBadgeSprite;

    [Authored]
    internal UiImage[] _badgeImages = [];

    /// <summary>Uids, or their stems, of the events for which the icon stays hidden.</summary>
    [Authored]
    internal string[] _hideForSpecificGameEvents = [];

    /// <summary>Refreshed together with this icon.</summary>
    [Authored]
    internal GameEventIcon? _childIcon;

    /// <summary>Shrinks the picture of a collection event on the start modal.</summary>
    [Authored]
    internal float _scale = 1;

    /// <summary>
    /// Stays null until the context is set, so TryRefreshForGameEvent and the teardown test it to
    /// learn whether the other services exist.
    /// </summary>
    private IGameEventManager? _gameEventManager;
    private GenericResourceProvider _genericResourceProvider = null!;
    private IScreensBuilder _screensBuilder = null!;
    private IRaceEventManager _raceEventManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    /// <summary>
    /// The name requested last, set before its load has finished. It lets a repeated refresh skip
    /// the load, lets an overtaken load notice that it is stale, and tells ReleaseLoadedSprite what
    /// to give back.
    /// </summary>
    private string? _lastLoadedSpriteName;
    private bool _isRetry;
    /// <summary>
    /// Outcome of the level that ended last, null before the first one. It matters only together
    /// with _isRetry, when the badge decides whether to keep its look.
    /// </summary>
    private LevelOutcome? _levelOutcome;

    public enum DisplayIconType
    {
        EventIcon = 0,
        ScoreIcon = 1,
        HudIcon = 2,
    }

    public UiImage? ImageRef => _image;

    public bool HasSprite => _image.OrNull()?.Sprite is not null;

    public void Refresh()
    {
        LazyInit();
        TryRefreshForGameEvent(GetCurrentGameEventUid(out _));
    }

    /// <summary>Shows the icon of an event or a race, and returns whether it has one to show.</summary>
    public bool TryRefreshForGameEvent(string? gameEventUid)
    {
        // An empty uid is caught before IsEnabledForGameEvent, which would log it as an error.
        // Here it just means that there is nothing to show.
        LazyInit();
        if (_gameEventManager is null || string.IsNullOrEmpty(gameEventUid) || !IsEnabledForGameEvent(gameEventUid))
        {
            SceneObject.SetActive(false);
            return false;
        }

        // The load runs synchronously up to its first await. For a new sprite name the shared
        // latest uid is therefore already set when RefreshMultiplierStatus looks up the current
        // event for the countdown.
        LoadSpriteAsync(gameEventUid).Forget();
        _childIcon?.TryRefreshForGameEvent(gameEventUid);
        UpdateBadgeSprite(gameEventUid);
        RefreshMultiplierStatus(GetMultiplierInfo(gameEventUid));
        return true;
    }

    /// <summary>Shows the leading event if the level counts for an event, and returns whether it does.</summary>
    public bool TryRefreshByLevel(string levelUid, bool isRetry)
    {
        LazyInit();
        // Hidden first, so that the early return leaves nothing on screen. The retry flag has to
        // be set before the refresh below, which reads it for the multiplier, the badge and the
        // animation.
        SceneObject.SetActive(false);
        _isRetry = isRetry;
        if (GetCurrentGameEventUid(out GameEventBase? gameEvent) is not { } uid
            || !_gameEventManager!.CanLabelsBeGatheredAtLevel(levelUid))
            return false;

        // Set on each refresh, also back to 1, because the same icon may show a collection event
        // first and another kind later.
        _image?.Transform.LocalScale = new Vector3(gameEvent is CollectionGameEvent ? _scale : 1);
        return TryRefreshForGameEvent(uid);
    }

    /// <summary>Returns the uid of the event to show on the current screen, or null.</summary>
    public string? GetCurrentGameEventUid(out GameEventBase? gameEvent)
    {
        // An active event wins over a finished one, whatever their priorities: the second search
        // runs only if the first finds nothing. The second does not ask the hide list;
        // TryRefreshForGameEvent still does.
        GameEventBase? leading =
            _gameEventManager?.GetHighestPriorityEvent(found => IsActiveHere(found) && IsEnabledForGameEvent(found.Uid))
            ?? _gameEventManager?.GetHighestPriorityEvent(found =>
                found.Status is >= GameEventStatus.Accomplished and <= GameEventStatus.FailureRewardCollected
                    && CanShowHere(found));
        // A missing leading event has a null time, and null > Zero is false, so it takes the
        // fallback just like an event with zero time left.
        gameEvent = leading?.GetTimeLeft() > TimeSpan.Zero
            ? leading
            : _gameEventManager?.FindGameEventByUid(s_latestUsedGameEventUid.Value);
        // The out parameter can hold an event although the result is null, namely when the
        // fallback event may not show on this screen. Callers should test the returned uid.
        return gameEvent is not null && CanShowHere(gameEvent) ? gameEvent.Uid : null;
    }

    public bool IsEnabledForGameEvent(string? gameEventUid)
    {
        // The hide list is matched by full uid and by stem, so one entry can cover a whole family
        // of events.
        if (!string.IsNullOrEmpty(gameEventUid))
            return !_hideForSpecificGameEvents.Contains(gameEventUid)
                && !_hideForSpecificGameEvents.Contains(StemOf(gameEventUid));

        QzvDebug.LogError(LogCat.General, "Attempt to check GameEventIcon for IsEnabledForGameEvent with empty gameEventUid");
        return false;
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _gameEventManager = context.Resolve<IGameEventManager>();
        _genericResourceProvider = context.Resolve<GenericResourceProvider>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _raceEventManager = context.Resolve<IRaceEventManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _gameEventManager.OnGameEventExpired += OnGameEventExpired;
        _eventDispatcher.AddListener<LevelEndedEvent>(OnLevelEnded);
        _infoButton.ReplaceOnClick(ToggleMultiplierInfo);
    }

    protected override void UnInitWithContextInternal(IContext? context)
    {
        // Without a manager the icon was never initialised, so there is neither a sprite to
        // release nor a handler to remove.
        if (_gameEventManager is null)
            return;

        ReleaseLoadedSprite();
        _gameEventManager.OnGameEventExpired -= OnGameEventExpired;
        _eventDispatcher.RemoveListener<LevelEndedEvent>(OnLevelEnded);
    }

    /// <summary>
    /// Drops the digits, then keeps what precedes the first underscore: "harvest12_gold3" becomes
    /// "harvest_gold" and then "harvest".
    /// </summary>
    private static string StemOf(string gameEventUid) => gameEventUid.RemoveDigits()!.Split('_')[0];

    private bool CanShowHere(GameEventBase gameEvent) => gameEvent.CanShowInScreen(_screensBuilder.CurrentScreenType);

    private bool IsActiveHere(GameEventBase gameEvent) => gameEvent.Status == GameEventStatus.Active && CanShowHere(gameEvent);

    private string GetIconName(string gameEventUid)
    {
        if (string.IsNullOrEmpty(gameEventUid))
        {
            QzvDebug.LogError(LogCat.General, "Attempt to get EventIconName for empty gameEventUid");
            return "";
        }

        if (_gameEventManager!.GetHighestPriorityEvent(found => found.Uid == gameEventUid && IsActiveHere(found))
            is CollectionGameEvent collection)
            return $"{collection.EventResourceId}_{collection.GetScoreIconSpriteNameForCurrentMilestone()}";

        // End-of-content events keep the part after the underscore: "harvest12_gold3" gives
        // "harvest_gold" here, where other types would give "harvest".
        bool hasOwnIcons = _gameEventManager.FindGameEventByUid(gameEventUid)?.GameplayType == GameEventGameplayType.EndOfContent;
        string stem = hasOwnIcons ? gameEventUid.RemoveDigits()! : StemOf(gameEventUid);
        switch (_iconType)
        {
            case DisplayIconType.EventIcon:
                return $"{stem}_{GameEventResKeys.Icon}";
            case DisplayIconType.ScoreIcon:
                return $"{stem}_{GameEventResKeys.ScoreIcon}";
            case DisplayIconType.HudIcon:
                return $"{stem}_{GameEventResKeys.HudIcon}";
            default:
                QzvDebug.LogError(LogCat.General, "Unhandled event icon type " + _iconType);
                return stem;
        }
    }

    private async Task LoadSpriteAsync(string gameEventUid)
    {
        string name = GetIconName(gameEventUid);
        // With an unchanged name the object is shown at once and nothing is loaded. With a new
        // name it stays hidden until the sprite has arrived.
        SceneObject.SetActive(name == _lastLoadedSpriteName);
        if (name == _lastLoadedSpriteName)
            return;

        _image?.Enabled = false;
        s_latestUsedGameEventUid.Value = gameEventUid;
        // Has to run before the field takes the new name, because it releases whatever name the
        // field holds.
        ReleaseLoadedSprite();
        _lastLoadedSpriteName = name;
        try
        {
            Sprite sprite = await _genericResourceProvider.CacheAndLoadAsync<Sprite>(this, name, AssetLoadPriority.Immediately);
            // While the load was pending, the icon may have been destroyed or a later refresh may
            // have asked for another sprite. Showing this one would then put a stale picture over
            // the newer one.
            if (!this.IsAlive() || name != _lastLoadedSpriteName)
                return;

            _image?.Show(sprite);
            SceneObject.SetActive(true);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            QzvDebug.LogError(LogCat.Resources, $"Sprite '{name}' not found for gameEvent '{gameEventUid}': {failure.Message}");
        }
    }

    private void ReleaseLoadedSprite()
    {
        if (_lastLoadedSpriteName is not null)
            _genericResourceProvider.ReleaseCached(_lastLoadedSpriteName);

        // Cleared so that a second call releases nothing, and so that the next refresh loads even
        // the same name again.
        _lastLoadedSpriteName = null;
    }

    private void UpdateBadgeSprite(string gameEventUid)
    {
        bool isCasual = _gameEventManager!.FindGameEventByUid(gameEventUid)
            is CompetitionGameEvent { SpecialType: SpecialCompetitionEventType.Casual };
        foreach (UiImage badge in _badgeImages)
            badge.Sprite = isCasual ? _competitionEventBadgeSprite : _normalEventBadgeSprite;
    }

    /// <summary>Within a level, returns the multiplier that the running attempt puts at stake. A retry has not begun yet.</summary>
    private (bool IsStreakActive, int Lowest, int Current) GetMultiplierInfo(string gameEventUid)
    {
        // ScreenType is a set of flags, so one shared bit with Levels is enough to count as a
        // level.
        bool isInLevel = !_isRetry && (_screensBuilder.CurrentScreenType & ScreenType.Levels) != 0;
        // A timed event takes precedence over a race with the same uid. An unknown uid or a race
        // not joined yields (false, 0, 0), which hides the badge and brings back the countdown.
        if (_gameEventManager!.FindGameEventByUid(gameEventUid) is { } timed)
            return (timed.IsMultiplierScoreStreakActive(), timed.GetLowestMultiplier(), timed.GetScoreMultiplier(isInLevel));

        return _raceEventManager.GetRaceEvent(gameEventUid) is { Joined: true } race
            ? (race.IsMultiplierScoreStreakActive(), race.GetLowestMultiplier(), race.GetScoreMultiplier(isInLevel))
            : default;
    }

    private void RefreshMultiplierStatus((bool IsStreakActive, int Lowest, int Current) multiplier)
    {
        // Set before the early return below, so the button follows the streak even where the badge
        // has no parts or keeps its look.
        _infoButton?.Interactable = multiplier.IsStreakActive;

        // A failed shuffle has not touched the streak, so the badge keeps its look.
        if (_secondBadgeElements.Length == 0 || (_isRetry && _levelOutcome == LevelOutcome.ShuffleFailed))
            return;

        foreach (SceneObject part in _secondBadgeElements)
        {
            part.SetActive(multiplier.IsStreakActive);
            part.Get<UiText>()?.Text = $"{multiplier.Current}x";
        }

        _badgeRoot?.LocalAngle = multiplier.IsStreakActive ? _badgeRotationOffset : 0;
        _timer?.SceneObject.SetActive(!multiplier.IsStreakActive);
        if (multiplier.IsStreakActive)
        {
            _lowestMultiplier?.Text = $"{multiplier.Lowest}x";
            // The trigger names must match those given to AddBump in GameEventIconLook.
            _animator?.SetTrigger(_isRetry ? "Retry" : "Normal");
        }
        else if (_timer is not null)
        {
            // The countdown follows the event that the lookup picks for this screen, which need
            // not be the uid this refresh was called with, for instance when that uid is a race.
            GetCurrentGameEventUid(out GameEventBase? gameEvent);
            _timer.Refresh(gameEvent);
        }
    }

    private void ToggleMultiplierInfo() => _overlayDialogManager.ToggleOverlayDialog(new OverlayDialogConfig
    {
        TargetTransform = _infoButton!.Transform,
        TextToDisplay = MultiplierTextId,
        DisplayType = DisplayType.RewardSpeechBubble,
    });

    private void OnLevelEnded(LevelEndedEvent message) => _levelOutcome = message.LevelOutcome;

    private void OnGameEventExpired(GameEventBase gameEvent)
    {
        if (gameEvent.Uid != s_latestUsedGameEventUid.Value)
            return;

        SceneObject.SetActive(false);
        // Without this, GetCurrentGameEventUid could fall back to the event that has just expired.
        s_latestUsedGameEventUid.Value = null;
    }
}
