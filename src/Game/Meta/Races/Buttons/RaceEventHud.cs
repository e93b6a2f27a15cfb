/*
 * Drives the side button of the race whose uid is authored on it. Each showing binds the current
 * race, then sets ribbon, place, timer and picture from it, and hiding unbinds it. A win passes
 * through three steps: scheduled currencies put back the old place, StartHighlight shows the new
 * one, and EndHighlight allows the speech bubble. The next showing then displays that bubble after
 * a delay, if the race is almost won and the score is new.
 */
using System.Globalization;
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Core.Connectivity;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Races.Buttons;

/// <summary>The side button of one race, with the player's place and a bubble that cheers near the finish.</summary>
public sealed class RaceEventHud : GenericHudComponent
{
    /// <summary>The name of the button's picture in the look of a race or royale.</summary>
    public const string HudIconAnimTemplateName = "hud_icon_spine_anim";

    private const string AlmostWonSpeechBubbleTextID = "RACE_ALMOST_WON";
    private const string SingleWinSpeechBubbleTextID = "RACE_ONE_WIN_LEFT";

    /// <summary>The bubble's distance from the button, in multiples of the delta label's.</summary>
    private const float SpeechBubbleDistance = 1.45f;

    /// <summary>
    /// The key for the race, its notifier and its picture, and the filter for update requests.
    /// </summary>
    [Authored]
    internal string _raceEventUid = "";

    [Authored]
    internal UiImage[] _ribbonImages = [];

    [Authored]
    internal Tint _finishedColor = Tint.White;

    [Authored]
    internal Tint _defaultColor = Tint.White;

    [Authored]
    internal UiText _placeNumber = null!;

    [Authored]
    internal SceneObject _placeHolder = null!;

    [Authored]
    internal string _idleAnimName = "Idle";

    [Authored]
    internal string _impactAnimName = "Idle";

    [Authored]
    internal EventPictureRenderer _eventPictureRenderer = null!;

    [Authored]
    internal SceneObject _rankUpdateFX = null!;

    /// <summary>In seconds.</summary>
    [Authored]
    internal float _speechBubbleDelay = 0.5f;

    [Authored]
    internal ScaleUpAnimator _speechBubbleScaleUpAnimator = null!;

    [Authored]
    internal LocalizedTextPro _speechBubbleLocalizedText = null!;

    /// <summary>Shows that a video has doubled the score.</summary>
    [Authored]
    internal SceneObject _scoreMultiplierHolder = null!;

    private IRaceEventManager _raceEventManager = null!;
    private INotifierStatus _notifier = null!;
    /// <summary>
    /// Starts at -1 so that a score of 0 also counts as new.
    /// </summary>
    private int _lastScoreOnSpeechBubbleShow = -1;

    /// <summary>True from the end of a highlight to the next refresh, so that the bubble follows a win.</summary>
    private bool _shouldShowSpeechBubble;

    /// <summary>Null while the button is hidden.</summary>
    private RaceEvent? _raceEvent;

    /// <summary>
    /// Looks the race up afresh, because _raceEvent is null while the button is hidden and this may
    /// be asked then.
    /// </summary>
    public override bool ShouldIgnoreSlotPriority =>
        FindRace() is { IsFinished: true } race && race.IsInPrizePlace(checkWon: true);

    /// <summary>
    /// Empty unless a launched race is bound.
    /// </summary>
    protected override string CurrencyUid =>
        _raceEvent is { IsLaunched: true } race ? InventoryItems.GetRaceEventStageCurrency(race.GetRaceStageUid()) : "";

    protected override bool ConnectionDependent => false;

    protected override INotifierStatus Notifier => _notifier;

    protected override bool ShouldShowTimer { get; set; } = true;

    protected override bool ShouldShowDebugButton => true;

    /// <summary>
    /// The pattern covers both screens before &amp;&amp; applies, so the race must want its icon on
    /// either of them.
    /// </summary>
    protected override bool ShouldBeShown =>
        GetCurrentScreenType() is ScreenType.EpisodeScreen or ScreenType.SideMapScreen && FindRace()?.ShouldShowIcon == true;

    /// <summary>
    /// Interrupts with the same action as a tap, as long as the bound race isn't among the last
    /// shown events.
    /// </summary>
    protected override InterruptionData InterruptionButtonAction => new()
    {
        Action = ButtonAction,
        ShouldInterruptPredicate = () => _raceEvent is { } race && !_raceEventManager.LastShownEvents.Contains(race),
    };

    protected override void OnInit(IContext context)
    {
        _raceEventManager = context.Resolve<IRaceEventManager>();
        _notifier = NotificationManager.GetRaceEventNotifier(_raceEventUid);
    }

    protected override void OnShow()
    {
        // Comes first because the steps below read the bound race. Without one, the rest is
        // skipped.
        Bind(FindRace());
        if (_raceEvent is not { } race)
            return;

        _rankUpdateFX.SetActive(false);
        _scoreMultiplierHolder.SetActive(false);
        RefreshRewardStatus();
        foreach (UiImage ribbon in _ribbonImages)
            ribbon.Color = race.GetTimeLeft() > TimeSpan.Zero ? _defaultColor : _finishedColor;

        RefreshPlace(race);
        int score = race.CurrentScore;
        // The score is captured now, so the bubble speaks of the score that was tested, even if it
        // changes during the delay.
        if (_shouldShowSpeechBubble && score != _lastScoreOnSpeechBubbleShow && race.AlmostWon)
            Tweens.Delay(_speechBubbleDelay, () => ShowSpeechBubble(score), this);

        // Used up by this showing, whether or not a bubble came of it, so later refreshes without
        // a win stay quiet.
        _shouldShowSpeechBubble = false;
        _eventPictureRenderer.RefreshFromConfig<RaceEventVisualConfig>(
            _raceEventUid, HudIconAnimTemplateName, RaceEventVisualConfig.AssetName);
        PlayClip(_idleAnimName);
    }

    protected override void OnHide()
    {
        // Also cancels a bubble that is still waiting for its delay.
        this.StopTweens();
        _speechBubbleScaleUpAnimator.SetStartScaleInstantly();
        Bind(null);
    }

    protected override void ButtonAction()
    {
        if (_raceEvent is not { } race)
            return;

        HudTaps.Log("event", race.Uid, _notifier.GetStatus());
        // Being offline stops only a race the player has joined; one not yet joined can still be
        // opened.
        if (ConnectivityStatusManager.ConnectivityReachable || !race.Joined)
            _raceEventManager.TryToShowRace(race, ShowMode.Delayed, RaceInfoOpeningReason.Start);
        else
            ShowOfflineText();
    }

    protected override TimeSpan GetRemainingTime(string? argument) => _raceEvent?.GetTimeLeft() ?? TimeSpan.Zero;

    /// <summary>
    /// Kept apart from Subscribe because this message can bring up a button that is hidden.
    /// </summary>
    protected override void SubscribeLifetime()
    {
        base.SubscribeLifetime();
        EventDispatcher.AddListener<RaceEventUpdateRequest>(OnRaceEventUpdateRequested);
    }

    protected override void UnsubscribeLifetime()
    {
        base.UnsubscribeLifetime();
        EventDispatcher.RemoveListener<RaceEventUpdateRequest>(OnRaceEventUpdateRequested);
    }

    protected override void Subscribe()
    {
        base.Subscribe();
        _notifier.StatusUpdated += OnNotifierUpdated;
        Gestures.Tapped.Add(OnScreenTapped);
    }

    protected override void Unsubscribe()
    {
        base.Unsubscribe();
        _notifier.StatusUpdated -= OnNotifierUpdated;
        Gestures.Tapped.Remove(OnScreenTapped);
    }

    /// <summary>Shows the place that the player had before the win, until its score has landed.</summary>
    protected override void CurrenciesScheduledToVisualizeHandler(
        IReadOnlyCollection<(string CurrencyUid, int Amount)> currencies)
    {
        base.CurrenciesScheduledToVisualizeHandler(currencies);
        string currencyUid = CurrencyUid;
        // When no entry matches, the default tuple has amount 0, which ends the method below.
        int delta = currencies.FirstOrDefault(entry => entry.CurrencyUid == currencyUid).Amount;
        if (delta == 0 || _raceEvent is not { } race)
            return;

        // Holds the bubble back until the highlight of this win has ended.
        _shouldShowSpeechBubble = false;
        ShowPlace(race.GetOwnPlaceBeforeDeltaScore(delta));
    }

    protected override void StartHighlight(int delta)
    {
        base.StartHighlight(delta);
        _shouldShowSpeechBubble = false;
        if (_raceEvent is not { } race)
            return;

        _scoreMultiplierHolder.SetActive(race.IsLastScoreAppend);
        RefreshPlace(race);
        // A smaller number is a better place: going from 3 to 2 plays the effect, and staying at 3
        // doesn't.
        _rankUpdateFX.SetActive(race.GetOwnPlace() < race.GetOwnPlaceBeforeDeltaScore(delta));
        PlayClip(_impactAnimName);
    }

    protected override void EndHighlight()
    {
        // Set before the base call, so a refresh made from there would already see it.
        _shouldShowSpeechBubble = true;
        base.EndHighlight();
    }

    private RaceEvent? FindRace() => _raceEventManager.GetRaceEvent(_raceEventUid);

    /// <summary>The manager replaces its races when the tables or the player change, so every refresh binds again.</summary>
    private void Bind(RaceEvent? race)
    {
        // Detaching first keeps a race that is bound twice from calling the handlers twice. Null
        // is allowed on either side.
        _raceEvent?.OnRemoteDataUpdated -= RefreshPlace;
        _raceEvent?.OnRaceEventReleased -= OnRaceEventReleased;
        _raceEvent = race;
        _raceEvent?.OnRemoteDataUpdated += RefreshPlace;
        _raceEvent?.OnRaceEventReleased += OnRaceEventReleased;
    }

    private void RefreshRewardStatus()
    {
        // A reward status of 1 or more replaces the timer with the open text.
        ShouldShowTimer = _notifier.GetRewardStatus() < 1;
        if (!ShouldShowTimer)
            SetText(OpenLocUid);
    }

    /// <summary>
    /// Before the player has joined or the remote data has loaded there is no place to show, and 0
    /// stands for that.
    /// </summary>
    private void RefreshPlace(RaceEvent race) =>
        ShowPlace(race is { Joined: true, RemoteDataLoaded: true } ? race.GetOwnPlace() : 0);

    private void ShowPlace(int place)
    {
        // Places count from 1, so 0 hides the holder along with its number.
        _placeHolder.SetActive(place > 0);
        _placeNumber.Text = place.ToString(CultureInfo.InvariantCulture);
    }

    private void PlayClip(string name) =>
        _eventPictureRenderer.SetSkeletonAnimClipIfCan(_raceEventUid, HudIconAnimTemplateName, name);

    private void ShowSpeechBubble(int score)
    {
        // Checked again because this runs after a delay, in which the race may have been unbound
        // or changed.
        if (_raceEvent is not { IsLaunched: true } race)
            return;

        // With a goal of 10, a score of 9 leaves 1 and picks the single win text, while 7 leaves 3
        // and picks the other with 3 as its argument.
        int remaining = race.GetCurrentRaceScoreGoal() - score;
        _speechBubbleLocalizedText.SetTextId(
            remaining == 1 ? SingleWinSpeechBubbleTextID : AlmostWonSpeechBubbleTextID, [remaining]);

        // It stands on the side of the delta label, which faces the middle of the screen.
        _speechBubbleScaleUpAnimator.Transform.Position =
            Vector3.Lerp(FloatingTextAnchor.Position, _deltaTextRoot!.Position, SpeechBubbleDistance);
        _speechBubbleScaleUpAnimator.PlayForth();
        // Recorded only once the bubble is up, so one cancelled during its delay can still appear
        // for the same score.
        _lastScoreOnSpeechBubbleShow = score;
    }

    private void OnScreenTapped(GestureEvent tap)
    {
        // Any tap on the screen closes the bubble, but only if its last move was the opening one.
        if (_speechBubbleScaleUpAnimator.LastPlayedForth)
            _speechBubbleScaleUpAnimator.PlayBack();
    }

    private void OnNotifierUpdated() => RefreshRewardStatus();

    private void OnRaceEventReleased(RaceEvent race) => TryToHide();

    private void OnRaceEventUpdateRequested(RaceEventUpdateRequest message)
    {
        // The request reaches all such buttons, so each answers only for its own race, and only
        // while the HUD is visible.
        if (message.Arg0.Uid == _raceEventUid && GenericHudManager.IsHudVisible)
            TryToShow();
    }
}
