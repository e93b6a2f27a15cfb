/*
 * Drives one side button that follows one competition at a time. OnShow picks the event through
 * FindEvent, subscribes to it with Follow and fills in icon, colours, multiplier, timer and place.
 * OnHide drops the event again, so members that use _gameEvent must expect null. Launches and
 * expiries reported by the manager only make the button check its visibility again. When a gain is
 * scheduled, the previous multiplier is put on show, and StartHighlight then switches to the
 * current one. OnInit has to run first, because the other steps use the managers it resolves.
 */
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Connectivity;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Meta.GameEvents.LeagueButton;

/// <summary>The side button of the current competition, with the player's league, place and multiplier.</summary>
public sealed class CompetitionEventsHud : GenericHudComponent
{
    internal const string SlideInTrigger = "SlideIn";
    internal const string SlideInNoMultiplierTrigger = "SlideInNoMultiplier";

    private const string TapSound = "GameEventHudButton";
    /// <summary>
    /// Compared with the whole uid, so a uid with added digits would get the other ribbon colour.
    /// </summary>
    private const string DeduriDozaveEventUid = "dedurioscars";

    [Authored]
    internal UiImage _eventImage = null!;

    [Authored]
    internal UiImage _eventImageBg = null!;

    /// <summary>
    /// Searched by league. A league without an entry leaves both background colours as they were.
    /// </summary>
    [Authored]
    internal List<ColorScheme> _colorSchemes = [];

    [Authored]
    internal SceneObject _fireFx = null!;

    [Authored]
    internal SceneObject _rankHolder = null!;

    [Authored]
    internal UiText _actualRank = null!;

    [Authored]
    internal SceneObject _rankUpdateFX = null!;

    [Authored]
    internal SceneObject _upArrow = null!;

    [Authored]
    internal SceneObject _downArrow = null!;

    [Authored]
    internal UiImage _multiplierImageBg = null!;

    [Authored]
    internal UiText _multiplierValue = null!;

    /// <summary>Shown in place of <see cref="_multiplierValue"/> until a win has landed.</summary>
    [Authored]
    internal UiText _previousMultiplierValue = null!;

    /// <summary>True lets the multiplier switch from its previous value when a win lands.</summary>
    [Authored]
    internal bool _showMultiplierSwitch = true;

    [Authored]
    internal UiImage[] _ribbonImages = [];

    [Authored]
    internal Tint _ribbonColorVovidarAru = Tint.White;

    /// <summary>The colour of the ribbons in the event <see cref="DeduriDozaveEventUid"/>.</summary>
    [Authored]
    internal Tint _ribbonColorDeduriDozave = Tint.White;

    /// <summary>Bumps the multiplier when a win has changed it.</summary>
    [Authored]
    internal Animator _multiplierAnimator = null!;

    /// <summary>Shows that a video has doubled the gain.</summary>
    [Authored]
    internal SceneObject _scoreMultiplierHolder = null!;

    private IGameEventManager _gameEventManager = null!;
    private IGameEventResourceManager _gameEventResourceManager = null!;

    /// <summary>Null while the button is hidden.</summary>
    private CompetitionGameEvent? _gameEvent;

    protected override bool ConnectionDependent => false;

    protected override INotifierStatus? Notifier => _gameEvent?.GetNotifier();

    protected override bool ShouldShowTimer { get; set; } = true;

    /// <summary>The event that the button shows; null for none.</summary>
    internal string? EventUid => _gameEvent?.Uid;

    protected override bool ShouldShowDebugButton => true;

    protected override string CurrencyUid => InventoryItems.CompetitionGameEventScore;

    /// <summary>
    /// An ended event still counts, so that its result can be opened. One that has run out of time
    /// but is not marked as ended does not.
    /// </summary>
    protected override bool ShouldBeShown =>
        GetCurrentScreenType() is ScreenType.EpisodeScreen or ScreenType.SideMapScreen
        && FindEvent() is { } gameEvent
        && (gameEvent.IsEnded || gameEvent.GetTimeLeft() > TimeSpan.Zero);

    /// <summary>
    /// The predicate reads the followed event when it is called, not when this object is made, and
    /// holds only for an event missing from LastShownEvents.
    /// </summary>
    protected override InterruptionData InterruptionButtonAction => new()
    {
        Action = ButtonAction,
        ShouldInterruptPredicate = () => _gameEvent is not null && !_gameEventManager.LastShownEvents.Contains(_gameEvent),
    };

    /// <summary>Returns the event that the button shows on a screen, or null.</summary>
    /// <remarks>A running event comes first. The result of one that has ended also opens by itself.</remarks>
    internal static CompetitionGameEvent? FindEvent(IGameEventManager events, ScreenType screen)
    {
        // With one active and one ended competition the active one wins, even if the ended one has
        // the higher priority. The second search accepts every status.
        return Find(static gameEvent => gameEvent.Status == GameEventStatus.Active) ?? Find(static _ => true);

        // The switch binds tighter than the && before it, so it judges the gameplay type alone.
        // The cast applies to the single best match: if that is of another class, the result is
        // null and lower priorities are not tried.
        CompetitionGameEvent? Find(Predicate<GameEventBase> isWanted) => events.GetHighestPriorityEvent(gameEvent =>
            gameEvent.ShouldShowHudIcon && isWanted(gameEvent) && gameEvent.GameplayType switch
            {
                GameEventGameplayType.Competition => gameEvent.CanShowInScreen(screen),

                // This button is the only way to the weekend's side map.
                GameEventGameplayType.SideMap => screen == ScreenType.EpisodeScreen,
                _ => false,
            }) as CompetitionGameEvent;
    }

    protected override void OnInit(IContext context)
    {
        _gameEventManager = context.Resolve<IGameEventManager>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
    }

    protected override void OnShow()
    {
        // Comes before the early return, so sparkles from an earlier highlight are gone even when
        // no event is found.
        _rankUpdateFX.SetActive(false);
        Follow(FindEvent());
        if (_gameEvent is not { } gameEvent)
            return;

        League league = gameEvent.CachedLeague;
        // Not awaited, so the rest of the button is filled without waiting for the picture.
        LoadIconAsync(gameEvent.Uid, league).Forget();
        _fireFx.SetActive(league == League.Fire);
        ApplyColorScheme(league);
        _multiplierImageBg.SceneObject.SetActive(!gameEvent.IsEnded && gameEvent.IsMultiplierScoreStreakActive());
        RefreshMultiplier(gameEvent);
        foreach (UiImage ribbon in _ribbonImages)
            ribbon.Color = gameEvent.Uid == DeduriDozaveEventUid ? _ribbonColorDeduriDozave : _ribbonColorVovidarAru;

        // A reward status of 1 or more, or the end of the event, replaces the countdown with the
        // open text.
        ShouldShowTimer = gameEvent.GetNotifier().GetRewardStatus() < 1 && !gameEvent.IsEnded;
        if (!ShouldShowTimer)
            SetText(OpenLocUid);

        RefreshRank(gameEvent);
    }

    protected override void OnHide()
    {
        _scoreMultiplierHolder.SetActive(false);
        Follow(null);
    }

    protected override TimeSpan GetRemainingTime(string? argument) => _gameEvent?.GetTimeLeft() ?? TimeSpan.Zero;

    protected override void ButtonAction()
    {
        if (_gameEvent is not { } gameEvent)
            return;

        HudTaps.Log("event", gameEvent.Uid, gameEvent.GetNotifier().GetStatus());
        AudioProxy.PlaySound(TapSound);
        // Only an event that is ready to qualify needs a connection to open. Others open offline
        // too.
        if (gameEvent.IsReadyToQualify && !ConnectivityStatusManager.ConnectivityReachable)
            ShowOfflineText();
        else
            _gameEventManager.ShowEvent(gameEvent.Uid, ShowMode.Delayed);
    }

    protected override void StartHighlight(int delta)
    {
        base.StartHighlight(delta);
        if (_gameEvent is not { } gameEvent)
            return;

        _scoreMultiplierHolder.SetActive(gameEvent.IsLastScoreAppend);
        _rankUpdateFX.SetActive(ShowRank(gameEvent) > gameEvent.GetLastRankShownInCurrentLeague());
        // Ends the display of the previous multiplier that CurrenciesScheduledToVisualizeHandler
        // began, before the animation starts.
        ShowPreviousMultiplier(false);
        // A change from 2 to 3 fires SlideIn, while 2 and 2 fires the trigger without a
        // multiplier.
        bool hasChanged = gameEvent.GetPreviousScoreMultiplier() != gameEvent.GetScoreMultiplier(includeCurrentAttempt: true);
        _multiplierAnimator.SetTrigger(hasChanged ? SlideInTrigger : SlideInNoMultiplierTrigger);
    }

    protected override void EndHighlight()
    {
        // The button can be destroyed before its highlight ends, so its object is touched only
        // while it is alive. The base call runs either way.
        if (this.IsAlive())
            _scoreMultiplierHolder.SetActive(false);

        base.EndHighlight();
    }

    protected override void SubscribeLifetime()
    {
        base.SubscribeLifetime();
        // Tied to the manager and not to the followed event, so a button without an event still
        // learns of a launch.
        _gameEventManager.OnGameEventLaunched += OnGameEventLaunched;
        _gameEventManager.OnGameEventExpired += OnGameEventExpired;
    }

    protected override void UnsubscribeLifetime()
    {
        base.UnsubscribeLifetime();
        // Must mirror SubscribeLifetime, or the manager would go on holding and calling this
        // button.
        _gameEventManager.OnGameEventLaunched -= OnGameEventLaunched;
        _gameEventManager.OnGameEventExpired -= OnGameEventExpired;
    }

    protected override void CurrenciesScheduledToVisualizeHandler(
        IReadOnlyCollection<(string CurrencyUid, int Amount)> currencies)
    {
        base.CurrenciesScheduledToVisualizeHandler(currencies);
        // Only a gain of this button's own currency counts. An amount of 0 or less, or another
        // currency, leaves the current multiplier on show.
        if (_showMultiplierSwitch && currencies.Any(entry => entry.CurrencyUid == CurrencyUid && entry.Amount > 0))
            ShowPreviousMultiplier(true);
    }

    private void RefreshMultiplier(CompetitionGameEvent gameEvent)
    {
        // Both texts are written although one is hidden, so later switches only have to toggle
        // which of them is enabled.
        _previousMultiplierValue.Text = $"{gameEvent.GetPreviousScoreMultiplier()}x";
        _multiplierValue.Text = $"{gameEvent.GetScoreMultiplier(includeCurrentAttempt: false)}x";
        ShowPreviousMultiplier(false);
    }

    private void ShowPreviousMultiplier(bool isShown) =>
        (_previousMultiplierValue.Enabled, _multiplierValue.Enabled) = (isShown, !isShown);

    private CompetitionGameEvent? FindEvent() => FindEvent(_gameEventManager, GetCurrentScreenType());

    private void Follow(CompetitionGameEvent? gameEvent)
    {
        // The old event is released before the field changes, so the handlers sit on one event at
        // a time, and following the same event again does not subscribe twice. Null on either side
        // is skipped.
        _gameEvent?.OnRemoteDataUpdated -= RefreshRank;
        _gameEvent?.OnRankUpdated -= OnRankStored;
        _gameEvent = gameEvent;
        _gameEvent?.OnRemoteDataUpdated += RefreshRank;
        _gameEvent?.OnRankUpdated += OnRankStored;
    }

    /// <summary>Shows the place, with an arrow if it has changed since it was last shown.</summary>
    private void RefreshRank(CompetitionGameEvent gameEvent)
    {
        // Read before the new place is stored, because the arrows compare with the old one. With 5
        // shown last and 3 now, 3 is stored and the up arrow shows; the next refresh compares 3
        // with 3 and hides both arrows.
        int last = gameEvent.GetLastRankShownInCurrentLeague();
        int? place = ShowRank(gameEvent);
        if (place is { } changed && changed != last)
            gameEvent.SetLastRankShownInCurrentLeague(changed);

        // A last place of 0 gives no arrow, and neither does a missing place, because comparing
        // null with a number is false.
        _upArrow.SetActive(last > 0 && place < last);
        _downArrow.SetActive(last > 0 && place > last);
    }

    /// <summary>
    /// Changes only the number. The arrows and the stored last place stay, so the next RefreshRank
    /// can still point out the change.
    /// </summary>
    private void OnRankStored(CompetitionGameEvent gameEvent) => ShowRank(gameEvent);

    /// <summary>Returns the place that shows, or null if the player has none yet.</summary>
    private int? ShowRank(CompetitionGameEvent gameEvent)
    {
        bool isRanked = gameEvent is { IsQualifiedToJoin: true, IntroductionAlreadyShown: true }
            && gameEvent.Leaderboard.DoesOwnItemExist();
        // The leaderboard is asked for the place only once the player's own row is known to exist.
        // A null place becomes an empty text below.
        int? place = isRanked ? gameEvent.Leaderboard.GetOwnSubmittedPlace() : null;
        _rankHolder.SetActive(isRanked);
        _actualRank.Text = $"{place}";
        return place;
    }

    private void ApplyColorScheme(League league)
    {
        // Goes through the whole list without stopping at the match, so that the text objects of
        // the other leagues are switched off.
        foreach (ColorScheme scheme in _colorSchemes)
        {
            scheme.TextSceneObject?.SetActive(scheme.League == league);
            if (scheme.League == league)
                (_eventImageBg.Color, _multiplierImageBg.Color) = (scheme.BgColor, scheme.MultiplierColor);
        }
    }

    private async Task LoadIconAsync(string eventUid, League league)
    {
        Sprite? icon = await _gameEventResourceManager.GetSpriteAsync(eventUid, league.ToHudIconName());
        // The button may have been destroyed during the wait, so it is checked before the picture
        // is set. A missing picture is logged and leaves the old one in place.
        if (icon is null)
            QzvDebug.LogError(LogCat.Resources, "Couldn't load HUD icon for event " + eventUid);
        else if (this.IsAlive())
            _eventImage.Sprite = icon;
    }

    private void OnGameEventLaunched(GameEventBase gameEvent)
    {
        // A running event is not displaced by a launch. Only a button that is free, or shows an
        // ended event, looks again.
        if (gameEvent is CompetitionGameEvent && _gameEvent is null or { IsEnded: true })
            RefreshVisibility();
    }

    private void OnGameEventExpired(GameEventBase gameEvent)
    {
        // While an event is followed, the expiry of another one changes nothing here.
        if (_gameEvent is null || _gameEvent.Uid == gameEvent.Uid)
            RefreshVisibility();
    }
}
