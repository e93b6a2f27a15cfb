/*
 * Runs the globe's screen: it places the candidates, plays the intro, tracks which player is
 * selected and shows the result of sending. Setup fills the globe and starts the intro, and
 * IntroFinishedHandler then opens it to touches. A tap or the list of other players selects
 * through SelectLocation, while a drag lets OnFrame move the selection. The send button raises an
 * event, and the owner answers with SetChallengeSentState or takes the loading screen down. The
 * globe's world is a separate object tree, copied when the context arrives, active between OnShow
 * and OnHide, and destroyed with the modal.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Trivia.Challenges;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rotation;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Trivia.Globe;

/// <summary>Shows the candidates on the globe, and keeps one of them selected for the send button.</summary>
/// <remarks>An opening goes through the intro, then browsing by drags and taps, and last the sent state.</remarks>
public sealed class GlobeViewPresenter : ModalsViewPresenter, IGlobeViewPresenter
{
    /// <summary>
    /// A candidate from either group is preferred at the start. The order of the candidates decides
    /// between them, not the order here: with AS, AF, EU the AF one is taken.
    /// </summary>
    private static readonly string[] s_prioritizedFirstSelectedGroups = ["EU", "AF"];

    /// <summary>The template of the globe's world, which lives outside the interface.</summary>
    [Authored]
    internal SceneObject _environmentTemplate = null!;

    [Authored]
    internal GlobeScenery _scenery = null!;

    [Authored]
    internal GlobeGuide _guide = null!;

    [Authored]
    internal GlobeSwipeHint _swipeHint = null!;

    [Authored]
    internal AsyncAvatar _sendChallengeAvatar = null!;

    [Authored]
    internal UiButton _sendChallengeButton = null!;

    [Authored]
    internal UiButton _otherPlayersButton = null!;

    [Authored]
    internal SceneObject[] _toHideOnRotationHolders = [];

    [Authored]
    internal SceneObject[] _challengeSentHolders = [];

    [Authored]
    internal Transform _floatingTextAnchor = null!;

    [Authored]
    internal SceneObject _loadingScreenHolder = null!;

    /// <summary>
    /// Also serves as the mark of the sent state: TouchingEndedHandler reads it to keep the buttons
    /// hidden.
    /// </summary>
    [Authored]
    internal SceneObject _touchBlocker = null!;

    /// <summary>The time that a hidden guide needs to come back before he can throw.</summary>
    [Authored]
    internal float _safeRewardDelayTime = 0.7f;

    /// <summary>
    /// Seconds from the throw of the gift to the callback that lets the modal close.
    /// </summary>
    [Authored]
    internal float _challengeSentDelay = 2;

    [Authored]
    internal float _introFinishedSmoothTime = 0.5f;

    /// <summary>
    /// Used for the turn after a tap on send, and also as the least time before the gift may be
    /// thrown.
    /// </summary>
    [Authored]
    internal float _rotateSmoothTimeOnSelection = 0.3f;

    [Authored]
    internal float _preIntroZoom = 300;

    /// <summary>A drag moves the selection once the view is further from it than this, in squared degrees.</summary>
    [Authored]
    internal float _maxRotationAngleToKeepSelectionSqr = 900;

    /// <summary>
    /// Holds at most one challenge per GroupUid. Setup and SelectChallenge both keep to this before
    /// they hand the list to the globe.
    /// </summary>
    private readonly List<ChallengeInfo> _displayedChallenges = [];
    private ChallengeTriviaManager _challengeTriviaManager = null!;
    private IScreensManager _screensManager = null!;
    private SceneObject? _rootEnvironment;
    private GlobeController _globeController = null!;
    private GlobeInputController _globeInputController = null!;
    private GlobeRotationController _globeRotationController = null!;
    /// <summary>
    /// Empty from OnShow until Setup. OnFrame looks it up in LocationByUid, so tracking has to stay
    /// off until a location is selected.
    /// </summary>
    private string _currentlySelectedLocation = "";
    /// <summary>
    /// A moment on the clock of FrameTime.Now, set by the tap on send and read once the challenge
    /// has been accepted.
    /// </summary>
    private double _safeTimeToReward;
    /// <summary>
    /// Set by a drag and cleared by an explicit choice or by sending. While it is set, OnFrame may
    /// change the selection.
    /// </summary>
    private bool _shouldTrackMarkersPositions;
    private Tween? _rewardWaitTweener;

    public event Action<ChallengeInfo>? SendChallengeButton;

    public event Action? OtherPlayersButton;

    public event Action? OnCancelButton;

    /// <summary>Null until the candidates have arrived.</summary>
    public ChallengeInfo? SelectedChallenge { get; private set; }

    /// <summary>
    /// Needs at least one challenge, since the first one is taken if no preferred group is present.
    /// </summary>
    public void Setup(IReadOnlyList<ChallengeInfo> challenges)
    {
        _displayedChallenges.Clear();
        foreach (ChallengeInfo challenge in challenges)
        {
            // The first challenge of a group wins. From A in EU, B in EU and C in AF, the globe
            // gets A and C, and B is logged.
            if (!_displayedChallenges.Exists(shown => shown.GroupUid == challenge.GroupUid))
            {
                _displayedChallenges.Add(challenge);
                continue;
            }

            QzvDebug.LogError(
                LogCat.Globe, $"Attempt to add challenge with already occupied group: {challenge.GroupUid}, it will be skipped");
        }

        _globeController.SetupChallenges(_displayedChallenges);
        ChallengeInfo first = _displayedChallenges.Find(static shown => s_prioritizedFirstSelectedGroups.Contains(shown.GroupUid))
            ?? _displayedChallenges[0];
        _globeController.PlayIntro(first.LocationUid);
        SetCurrentlySelectedLocation(first.LocationUid);
    }

    public void SelectChallenge(ChallengeInfo challenge)
    {
        // Compared by player, and the location is taken from the challenge on display, because
        // that is where the marker stands.
        if (_displayedChallenges.Find(shown => shown.PlayerUid == challenge.PlayerUid) is { } displayed)
        {
            SelectLocation(displayed.LocationUid);
            return;
        }

        // The newcomer takes the place of the one shown for its group, which keeps one challenge
        // per group. The globe must get the changed list before SelectLocation turns to the new
        // place.
        _displayedChallenges.RemoveAll(shown => shown.GroupUid == challenge.GroupUid);
        _displayedChallenges.Add(challenge);
        _globeController.SetupChallenges(_displayedChallenges);
        SelectLocation(challenge.LocationUid);
    }

    public void SetChallengeSentState(Action animationCompletedCallback)
    {
        _globeInputController.SetInteractable(false);
        _toHideOnRotationHolders.Enable(false);
        _challengeSentHolders.Enable(true);
        _touchBlocker.SetActive(true);
        CloseButton.SetActiveSafe(false);
        // Drops an earlier chain, so that its callback can't run beside the new one.
        _rewardWaitTweener?.Stop();
        // Waits for what is left of the safe time. If that is 10.7 and the answer comes at 10.4,
        // the throw waits 0.3 seconds; at 12 the difference is negative and Max makes it 0.
        _rewardWaitTweener = Tweens.Chain(this)
            .ThenWait(Math.Max(0, _safeTimeToReward - FrameTime.Now))
            .ThenCall(_guide.ThrowGift)
            .ThenWait(_challengeSentDelay)
            .WhenDone(animationCompletedCallback);
    }

    public void ShowLoadingScreen(bool show) => _loadingScreenHolder.SetActive(show);

    protected override void OnContextInitialized(IContext context)
    {
        _challengeTriviaManager = context.Resolve<ChallengeTriviaManager>();
        _screensManager = context.Resolve<IScreensManager>();
        // Copied inactive and without a parent, so the world rests until OnShow and does not
        // vanish along with the interface.
        _rootEnvironment = Templates.Copy(_environmentTemplate, parent: null, active: false);
        _globeController = _rootEnvironment.Get<GlobeController>()!;
        _globeInputController = _globeController._globeInputController;
        _globeRotationController = _globeController._globeRotationController;
        _globeController.Init(context, _scenery);
        // The rig attaches to Rotated here, ahead of this class. Handlers run in the order they
        // were added, so the rig has its new target before RotatedHandler runs.
        _globeRotationController.Init();
        _globeInputController.Init(context.Resolve<IOrientationTracker>());
        _guide.Init(_globeController.GetShownPlayerScreenPoint);

        // The world is active only while the modal shows, so these are silent in between.
        _globeInputController.NonInteractableInput += _globeController.SkipAnimation;
        _globeInputController.Rotated += RotatedHandler;
        _globeInputController.TouchingEnded += TouchingEndedHandler;
        _globeController.IntroFinished += IntroFinishedHandler;
        _globeController.MarkerSelected += MarkerSelectedHandler;
        _globeController.AnyCardShown += AnyCardShownHandler;
        _sendChallengeButton.ReplaceOnClick(SendChallengeButtonHandler);
        _otherPlayersButton.ReplaceOnClick(OtherPlayersButtonHandler);
    }

    protected override void OnShow()
    {
        base.OnShow();
        _globeController.Reset();
        _globeController.SetMarkersEnabled(false);
        _globeInputController.Reset();
        _globeInputController.SetInteractable(false);
        _globeRotationController.Reset();
        // Has to come after the rig's Reset, which sets the zoom target back to the distance that
        // fits the globe. Force keeps the starting distance of 300 from being capped there.
        _globeRotationController.ZoomIn(_preIntroZoom, force: true);
        (_currentlySelectedLocation, SelectedChallenge, _shouldTrackMarkersPositions) = ("", null, false);
        _toHideOnRotationHolders.Enable(false);
        _challengeSentHolders.Enable(false);
        _touchBlocker.SetActive(false);
        CloseButton.SetActiveSafe(true);
        // Activated after the resets, so that the pose and markers of the last opening don't show
        // for a frame.
        _rootEnvironment!.SetActive(true);
        _guide.HideCharacter(force: true);
        _guide.ShowCharacter(force: false);
    }

    protected override void OnHide()
    {
        base.OnHide();
        // Keeps a chain that is still waiting from calling back into a modal that is already
        // hidden.
        _rewardWaitTweener?.Stop();
        _rootEnvironment.OrNull()?.SetActive(false);
        // A hide can also come while the modal is being destroyed. The parts below belong to the
        // interface and must not be touched then.
        if (!this.IsAlive())
            return;

        ShowLoadingScreen(false);
        _swipeHint.StopSwipeAnimation();
    }

    /// <summary>The controller decides how the modal goes.</summary>
    protected override void OnCloseButton() => OnCancelButton?.Invoke();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The world has no parent, so destroying the modal would leave it behind.
        _rootEnvironment.OrNull()?.Destroy();
    }

    /// <summary>After a drag, moves the selection to the nearest marker once the selected one is far from the view.</summary>
    protected override void OnFrame()
    {
        if (!_shouldTrackMarkersPositions)
            return;

        string best = _currentlySelectedLocation;
        float bestDistance = SquaredAngleTo(_globeController.LocationByUid[best]);
        // The limit of 900 is 30 degrees squared. Off by 25 in yaw and 10 in pitch gives 725 and
        // keeps the selection; off by 35 in yaw alone gives 1225 and starts the search.
        if (bestDistance <= _maxRotationAngleToKeepSelectionSqr)
            return;

        foreach ((string uid, GlobeLocationData location) in _globeController.LocationByUid)
        {
            // Places without a marker have no player to select. The search starts from the
            // selected one's distance, so another must be strictly nearer to replace it.
            if (location.Marker is not null && SquaredAngleTo(location) is var distance && distance < bestDistance)
                (best, bestDistance) = (uid, distance);
        }

        if (best == _currentlySelectedLocation)
            return;

        SetCurrentlySelectedLocation(best);
        // SelectLocation would be wrong here: it resets the input and ends the tracking in the
        // middle of the player's drag.
        _globeController.SetTargetLocation(best);
    }

    /// <summary>
    /// Takes the shorter way around, so a view at 350 degrees is 20 from a place at 10, not 340.
    /// The result stays squared, to match the limit it is compared with.
    /// </summary>
    private float SquaredAngleTo(GlobeLocationData location) => new Vector2(
        GlobeRotationController.AngleBetween(_globeRotationController.Yaw, location.Yaw),
        GlobeRotationController.AngleBetween(_globeRotationController.Pitch, location.Pitch)).LengthSquared();

    private void SetCurrentlySelectedLocation(string uid)
    {
        _currentlySelectedLocation = uid;
        // Null if nothing is displayed there. The avatar then stays as it was, and the send button
        // raises no event.
        SelectedChallenge = _displayedChallenges.Find(shown => shown.LocationUid == uid);
        if (SelectedChallenge is null)
            QzvDebug.LogError(LogCat.Globe, $"Couldn't find displayed challenge with location uid: {uid}");
        else
            _sendChallengeAvatar.Setup(SelectedChallenge.Avatar);
    }

    private void SelectLocation(string uid)
    {
        // Tracking ends before the turn begins, or OnFrame could pick a marker that the view
        // passes on its way.
        _shouldTrackMarkersPositions = false;
        _globeInputController.Reset();
        _globeController.RotateToLocation(uid);
        SetCurrentlySelectedLocation(uid);
    }

    private void IntroFinishedHandler()
    {
        _swipeHint.ShowIfDue();
        // Until now touches counted as non-interactable input, which skips the animation instead
        // of turning the globe.
        _globeInputController.SetInteractable(true);
        _globeController.RotateToLocationWithSpeed(
            _currentlySelectedLocation, _introFinishedSmoothTime, _introFinishedSmoothTime);
        _globeController.EnableMarkersGradually();
        _toHideOnRotationHolders.Enable(true);
    }

    private void MarkerSelectedHandler(string uid)
    {
        if (_screensManager.IsTransitionInProgress)
            return;

        _swipeHint.StopSwipeAnimation();
        // An empty uid ends the swipe hint but leaves the selection alone.
        if (uid.Length > 0)
            SelectLocation(uid);
    }

    /// <summary>
    /// The angles go unused because the rig handles the same event itself. This part only switches
    /// to browsing: tracking on, card and buttons away.
    /// </summary>
    private void RotatedHandler(float deltaYaw, float deltaPitch)
    {
        _shouldTrackMarkersPositions = true;
        _swipeHint.StopSwipeAnimation();
        _globeController.UpdateLocationMarksSelectionState(showCard: false);
        _toHideOnRotationHolders.Enable(false);
    }

    /// <summary>Brings back the buttons that a drag has hidden, but not before the intro's end or after sending.</summary>
    private void TouchingEndedHandler()
    {
        // Tracking stays on after the finger lifts, so the selection can still follow while a
        // fling carries the view along.
        if (_shouldTrackMarkersPositions && !_touchBlocker.ActiveSelf)
            _toHideOnRotationHolders.Enable(true);
    }

    private void AnyCardShownHandler(bool isShown)
    {
        if (isShown)
            _guide.HideCharacter(force: false);
        else
            _guide.ShowCharacter(force: false);
    }

    private void SendChallengeButtonHandler()
    {
        // The connection is checked first, so an offline tap gets its message even if nothing is
        // selected.
        if (!TryTakeButton(DauInteractions.Zoza.Send) || SelectedChallenge is not { } challenge)
            return;

        // The turn to the player must not move the selection to a marker on its way.
        _shouldTrackMarkersPositions = false;
        float turnSeconds = _rotateSmoothTimeOnSelection;
        // IsShown has to be read before ShowCharacter changes it. With a turn of 0.3 and a delay
        // of 0.7, a guide on screen may throw after 0.3 seconds and a hidden one after 0.7.
        _safeTimeToReward = FrameTime.Now + (_guide.IsShown ? turnSeconds : Math.Max(turnSeconds, _safeRewardDelayTime));
        _guide.ShowCharacter(force: true);
        _globeController.RotateToLocationWithSpeed(_currentlySelectedLocation, turnSeconds, turnSeconds);
        // Raised last, so the safe time is already set if the answer comes back at once.
        SendChallengeButton?.Invoke(challenge);
    }

    private void OtherPlayersButtonHandler()
    {
        if (TryTakeButton(DauInteractions.Zoza.OtherPlayers))
            OtherPlayersButton?.Invoke();
    }

    /// <summary>Reports a tap on a button that needs the backend. While offline it says so instead, and returns false.</summary>
    private bool TryTakeButton(string analyticsItem)
    {
        _swipeHint.StopSwipeAnimation();
        bool isOnline = ConnectivityStatusManager.ConnectivityReachable;
        if (isOnline)
            ChallengeTaps.Log(DauInteractions.Zoza.SendScreen, analyticsItem);
        else
            _challengeTriviaManager.Modals.ShowFloatingText(_floatingTextAnchor, "OFFLINE_CONNECTION_PROBLEM");

        return isOnline;
    }
}
