/*
 * Drives the modal after a won level, from its first set-up to the player's way out. Init binds
 * services and buttons once, Setup fills in the level, and OnShow starts the timers and
 * StartMainFlow, which leads through OnWaitComplete and Animate to OnAnimsCompleted. Separately, a
 * delay or a skip calls InitButtonsState, which reveals the buttons. ViewStateField steers all of
 * this: None is the plain win, Zoza offers a challenge. Exits end in ExitButton, which raises
 * OnExitButtonClicked, except for a sent challenge, which raises OnShowZozaEvent and closes the
 * modal.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;
using Tilewind.Levels.Characters;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render;
using Tilewind.Match3.Simulation;
using Tilewind.Meta.Carrots;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.CompetitionScreens;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.Success;

/// <summary>Shows that a level was won and what it brought, and leads on.</summary>
public class LevelSuccessBaseViewPresenter : ModalsViewPresenter, ILevelSuccessViewPresenter
{
    private const string TitleTextKey = "LEVEL_COMPLETED";
    private const string RoundTitleTextKey = "ROUND_COMPLETED";
    private const string CarrotsMainTextUId = "LEVEL_SUCCESS_CARROT_MAIN_TEXT";
    private const string PlayNextTextKey = "PLAY_NEXT";
    private const string SendChallengeButtonTitleKey = "SEND_CHALLENGE";
    /// <summary>
    /// Both trigger names must match the triggers of the go button's animator.
    /// </summary>
    private const string BounceTriggerName = "Bounce";
    private const string NormalTriggerName = "Normal";

    [Authored]
    internal LocalizedTextPro _titleText = null!;

    [Authored]
    internal LocalizedTextPro _subtitleText = null!;

    [Authored]
    internal Match3CharacterController _characterController = null!;

    /// <summary>Everything around the character, which a challenge replaces.</summary>
    [Authored]
    internal SceneObject[] _characterParts = [];

    [Authored]
    internal ChallengeCounter _challengeCounter = null!;

    [Authored]
    internal SuccessRewards _rewards = null!;

    [Authored]
    internal CarrotItem? _carrotItem;

    [Authored]
    internal SceneObject? _carrotParent;

    [Authored]
    internal UiButton _backgroundButton = null!;

    /// <summary>Shows the scene that the player is restoring.</summary>
    [Authored]
    internal UiImage _background = null!;

    [Authored]
    internal UiButton _skipButton = null!;

    [Authored]
    internal UiButton _noThanksButton = null!;

    [Authored]
    internal Animator? _goButtonAnimator;

    [Authored]
    internal UiButton _goButton = null!;

    [Authored]
    internal Transform _goButtonRoot = null!;

    [Authored]
    internal LocalizedTextPro _goButtonText = null!;

    [Authored]
    internal UiImage _goButtonIcon = null!;

    /// <summary>
    /// InitButtonsState picks between this scale and the next by whether the video button is
    /// offered.
    /// </summary>
    [Authored]
    internal Vector3 _goButtonScaleWithoutAd = Vector3.One;

    [Authored]
    internal Vector3 _goButtonScaleWithAd = Vector3.One;

    [Authored]
    internal ScoreVideoButton _scoreVideo = null!;

    [Authored]
    internal UiLayoutGroup? _buttonsContainer;

    [Authored]
    internal StagePaletteApplier? _stagePaletteApplier;

    [Authored]
    internal VisitorIconController? _visitorIcon;

    [Authored]
    internal CompetitionEventMultiplierWidget? _multiplierWidget;

    /// <summary>The delay before the button's animation starts, in seconds.</summary>
    [Authored]
    internal float _delayBeforeButtonAnimationStart = 5;

    [Authored]
    internal float _delayBeforeMultiplierWidgetAnimation = 0.3f;

    [Authored]
    internal float _delayBeforeSkip = 0.5f;

    private IPlayerManager _playerManager = null!;
    private IChallengeOffer _challengeOffer = null!;
    private SdbManager _sdbManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private GenericModalFactory _genericModalFactory = null!;
    /// <summary>
    /// Holds the caller's list itself, not a copy. LevelSuccessController refills that same list
    /// when the configuration changes, so PlayWinAnimation picks from its current contents.
    /// </summary>
    private IReadOnlyList<Match3CharacterAnim> _deduriAnimations = [];
    /// <summary>
    /// Set before InitOnce runs, so InitOnce is not repeated by later Init calls, even if it threw.
    /// </summary>
    private bool _isInitialized;
    /// <summary>
    /// The three delays are kept so that StopTimers can cancel them before they touch a hidden or
    /// destroyed view.
    /// </summary>
    private Tween? _buttonsDelay;
    private Tween? _skipDelay;
    private Tween? _multiplierDelay;

    /// <summary>
    /// Raised by ExitButton, whether the player goes on, declines or finishes the video.
    /// </summary>
    public event Action? OnExitButtonClicked;

    /// <summary>
    /// Raised before the modal closes, because the controller notes it and reads that note when it
    /// decides where to go.
    /// </summary>
    public event Action? OnShowZozaEvent;

    /// <summary>
    /// Raised as the last step of OnHide; the controller drops its subscriptions on it.
    /// </summary>
    public event Action? OnHidden;

    /// <summary>The view's current purpose, which tutorials query.</summary>
    public ViewState ViewStateField { get; private set; }

    protected IGameEventManager GameEventManager { get; private set; } = null!;

    protected IScreensManager ScreensManager { get; private set; } = null!;

    /// <summary>
    /// Screen types are bit flags, so this holds for a type that contains any SideMap bit.
    /// </summary>
    private bool IsInSideMap => (ScreensManager.GetCurrentScreenType() & ScreenType.SideMap) != 0;

    /// <summary>
    /// A challenge takes precedence over the video, even if one is offered.
    /// </summary>
    private bool ShouldShowAdButton => ViewStateField != ViewState.Zoza && _scoreVideo.IsOffered;

    public override void Init(IContext context)
    {
        base.Init(context);
        // InitOnce adds handlers with +=, so running it twice would make a finished video leave
        // twice.
        if (!_isInitialized)
        {
            _isInitialized = true;
            InitOnce(context);
        }

        // Runs on every Init, so that a view used again starts with its buttons hidden.
        HideButtons();
        _goButtonAnimator.SetActiveSafe(false);
        _goButtonText.SceneObject.SetActive(true);
    }

    /// <summary>
    /// Call after Init and before the modal shows: it uses the resolved services, and OnShow relies
    /// on the state chosen here.
    /// </summary>
    public virtual void Setup(
        ILevel level,
        GameEventMatch3ManagersCollection gameEventMatch3Managers,
        bool canSendChallenge,
        LevelSuccessAdData? levelSuccessAdData,
        IReadOnlyList<Match3CharacterAnim> deduriAnimations,
        CarrotsData carrotsData)
    {
        _deduriAnimations = deduriAnimations;
        ViewStateField = canSendChallenge ? ViewState.Zoza : ViewState.None;
        _characterParts.Enable(!canSendChallenge);
        _challengeCounter.SceneObject.SetActive(false);
        _skipButton.SceneObject.SetActive(!canSendChallenge);
        // The two handlers differ: the default one leaves the modal, the challenge one stays and
        // reveals the buttons.
        _skipButton.ReplaceOnClick(canSendChallenge ? OnZozaSkipButton : OnDefaultSkipButton);
        _rewards.Setup(level, gameEventMatch3Managers, countsStages: !IsInSideMap);
        _scoreVideo.Setup(levelSuccessAdData, level);
        Stage stage = level.GetPaletteStage();
        // The stage must be a key of the dictionary, or the lookup throws.
        _subtitleText.SetTextId(Level.DificultyNameISOByStage[stage]);
        _stagePaletteApplier.OrNull()?.Apply(stage);
        SetupTitle(level);
        SetupCarrotsData(carrotsData);
        // Comes last, so an override finds the titles, rewards and teaser already set.
        Load();
    }

    /// <summary>Resolves the services and binds the buttons before the first showing.</summary>
    protected virtual void InitOnce(IContext context)
    {
        GameEventManager = context.Resolve<IGameEventManager>();
        ScreensManager = context.Resolve<IScreensManager>();
        _challengeOffer = context.Resolve<IChallengeOffer>();
        _sdbManager = context.Resolve<SdbManager>();
        _genericModalFactory = context.Resolve<GenericModalFactory>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _rewards.Init(context);
        _scoreVideo.Init(context);
        // A finished video leaves directly through ExitButton, without the reward modal or sprite
        // animation of HideLevelSuccess. A withdrawn one lays out the buttons again without it.
        _scoreVideo.Done += ExitButton;
        _scoreVideo.IconShown += ArrangeButtons;
        _scoreVideo.Withdrawn += InitButtonsState;
        _backgroundButton.ReplaceOnClick(BackgroundButtonHandler);
        _goButton.ReplaceOnClick(OnGoButton);
        _noThanksButton.ReplaceOnClick(OnNoThanksButton);
        _characterController.InitializeByContext(context);
    }

    /// <summary>Loads the additional content of a derived view.</summary>
    protected virtual void Load()
    {
    }

    /// <summary>
    /// A derived view may delay this step, but must call OnWaitComplete in the end, or Animate
    /// never runs. Here both steps complete at once.
    /// </summary>
    protected virtual void StartMainFlow() => OnWaitComplete();

    protected virtual void Animate() => OnAnimsCompleted();

    protected void OnWaitComplete()
    {
        // Setup hid the skip button for a challenge; it appears here, when the wait is over.
        if (ViewStateField == ViewState.Zoza)
            _skipButton.SceneObject.SetActive(true);

        Animate();
    }

    protected void OnAnimsCompleted()
    {
        // A plain win has nothing left to skip. For a challenge the button stays until
        // GoButtonAnimAction hides it.
        if (ViewStateField == ViewState.None)
            _skipButton.SceneObject.SetActive(false);
    }

    protected override void OnShow()
    {
        base.OnShow();
        _characterController.PrepareDeduri();
        _characterController.PlayAnimation(Match3CharacterAnim.Celebration_WinScreen, loop: true);
        // If no picture has that name, the background keeps its present sprite.
        if (LookPictures.Find($"{_playerManager.Player?.CurrentEpisodeScene}_LevelBackground") is { } scene)
            _background.Sprite = scene;

        // Taps that skip the end of the level must not skip this as well.
        _skipButton.Interactable = false;
        _skipDelay = Rx.Invoke(_delayBeforeSkip, _ => _skipButton.Interactable = true);
        StartMainFlow();
        // With the default of 5, the buttons come in five seconds after showing, unless a skip
        // brings them in earlier.
        if (ViewStateField is ViewState.None or ViewState.Zoza)
            _buttonsDelay = Rx.Invoke(_delayBeforeButtonAnimationStart, _ => InitButtonsState());

        if ((ScreensManager.GetCurrentScreenType() & ScreenType.Levels) != 0)
        {
            _multiplierDelay = Rx.Invoke(
                _delayBeforeMultiplierWidgetAnimation, _ => _multiplierWidget.OrNull()?.Refresh(displayOnGameEventEnded: false));
        }
        else
        {
            _multiplierWidget.OrNull()?.OnHide();
        }
    }

    protected override void OnHide()
    {
        // Stopped first, so that no delayed callback can switch buttons back on after they are
        // hidden below.
        StopTimers();
        ViewStateField = ViewState.None;
        _goButtonAnimator.SafeRebind();
        _goButtonAnimator.SetActiveSafe(false);
        HideButtons();
        _visitorIcon.OrNull()?.Hide();
        _goButtonText.SceneObject.SetActive(true);
        _multiplierWidget.OrNull()?.OnHide();
        base.OnHide();
        OnHidden?.Invoke();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StopTimers();
        _goButtonIcon.OrNull()?.Sprite = null;
    }

    /// <summary>Skips the animation and closes the modal. The rewards have been paid already.</summary>
    protected virtual void OnDefaultSkipButton()
    {
        // The pending button delay is cancelled before InitButtonsState is called directly;
        // otherwise it would run again later.
        StopTimers();
        InitButtonsState();
        _skipButton.SceneObject.SetActive(false);
        OnGoButton();
    }

    private void SetupTitle(ILevel level)
    {
        // Side maps count rounds instead of naming the level. If no side map event is current, the
        // title keeps its earlier text.
        if (!IsInSideMap)
            _titleText.SetTextId(TitleTextKey, [level.LevelName]);
        else if (GameEventManager.GetCurrentSideMapEvent() is SideMapGameEvent sideMapEvent)
            _titleText.SetTextId(RoundTitleTextKey, [sideMapEvent.CurrentRound]);

        _subtitleText.SceneObject.SetActive(!IsInSideMap);
    }

    /// <summary>Shows the teaser for the next feature, if there is one.</summary>
    private void SetupCarrotsData(CarrotsData carrotsData)
    {
        // Both objects are optional in a layout; with either missing, the teaser is left out
        // altogether.
        if (_carrotItem.OrNull() is not { } item || _carrotParent.OrNull() is not { } parent)
            return;

        item.SceneObject.SetActive(false);
        parent.SetActive(false);
        if (carrotsData.IsEmpty())
            return;

        string name = Localization.getLocalizedText(carrotsData.NameTextUid!);
        string level = Localization.getLocalizedTextWithArgs("START_LEVEL_TITLE", carrotsData.LevelName!);
        item.SceneObject.SetActive(true);
        item.SetCarrotsImage(carrotsData.PrefabUid!);
        item.SetDescriptionText(CarrotsMainTextUId, name, level);
        parent.SetActive(true);
    }

    private void HideButtons()
    {
        _skipButton.SceneObject.SetActive(false);
        _noThanksButton.SceneObject.SetActive(false);
        _scoreVideo.SceneObject.SetActive(false);
    }

    /// <summary>
    /// Can be called repeatedly, as hiding, skipping and destroying all do, because stopped delays
    /// are set to null. The counter is checked with OrNull since it may be gone when the view is
    /// destroyed.
    /// </summary>
    private void StopTimers()
    {
        _buttonsDelay?.Stop();
        _buttonsDelay = null;
        _skipDelay?.Stop();
        _skipDelay = null;
        _multiplierDelay?.Stop();
        _multiplierDelay = null;
        _challengeCounter.OrNull()?.Stop();
    }

    private void InitButtonsState()
    {
        _buttonsDelay = null;
        bool isVideoOffered = ShouldShowAdButton;
        // Must be settled before GoButtonAnimAction, which reads this object's active flag to
        // choose the trigger and the button text.
        _scoreVideo.SceneObject.SetActive(isVideoOffered);
        _goButtonRoot.LocalScale = isVideoOffered ? _goButtonScaleWithAd : _goButtonScaleWithoutAd;
        if (isVideoOffered)
            _scoreVideo.Show();

        GoButtonAnimAction();
        ArrangeButtons();
    }

    /// <summary>
    /// Also runs when the video button reports its icon, so the row is arranged again then.
    /// </summary>
    private void ArrangeButtons() => _buttonsContainer.OrNull()?.ArrangeNow();

    /// <summary>
    /// Brings in the go button and gives it its meaning. Without an animator it returns at once, so
    /// the text, the challenge counter and the win animation are left alone too.
    /// </summary>
    private void GoButtonAnimAction()
    {
        if (_goButtonAnimator.OrNull() is not { } animator)
            return;

        animator.SceneObject.SetActive(true);
        // The go button bounces when it stands alone; beside a visible video button it uses the
        // normal trigger.
        animator.SetTrigger(_scoreVideo.SceneObject.ActiveSelf ? NormalTriggerName : BounceTriggerName);

        // The clips of this frame may have been posed already.
        animator.Advance(0);
        _goButtonIcon.SceneObject.SetActive(false);
        if (ViewStateField == ViewState.Zoza)
        {
            _skipButton.SceneObject.SetActive(false);
            // At the limit no further challenge can be sent, so the button promises the next
            // level, which is what OnSendChallenge then does.
            _goButtonText.SetTextId(
                _challengeOffer.ReachedMaxActiveChallengesLimit ? PlayNextTextKey : SendChallengeButtonTitleKey);
            _challengeCounter.StartSdbSequence(_challengeOffer);
            return;
        }

        PlayWinAnimation();
        if (_scoreVideo.SceneObject.ActiveSelf)
            _scoreVideo.ShowPlainScore(_goButtonText, _goButtonIcon);
        else
            _goButtonText.SetTextId(PlayNextTextKey);
    }

    private void PlayWinAnimation()
    {
        // An empty list falls back to the win celebration. With three entries the index must be 0,
        // 1 or 2, so Next has to exclude its upper bound.
        Match3CharacterAnim animation = _deduriAnimations.Count > 0
            ? _deduriAnimations[RandomSystem.Next(0, _deduriAnimations.Count)]
            : Match3CharacterAnim.Celebration_WinScreen;
        // A configured animation may be missing on this character. Idle replaces it, and the
        // character is flipped in that case alone.
        bool isKnown = _characterController.HasAnimation(animation);
        if (!isKnown)
            animation = Match3CharacterAnim.Idle;

        _characterController.FlipX(!isKnown);
        _characterController.Lock(false);
        _characterController.SetCurrentIdleAnim(Match3CharacterAnim.Idle);
        _characterController.PlayAnimation(animation, loop: true);
        _characterController.Freeze(false);
    }

    /// <summary>
    /// Shared by the go button, the background and the default skip. A new ViewState needs a case
    /// here, or tapping throws.
    /// </summary>
    private void OnGoButton()
    {
        switch (ViewStateField)
        {
            case ViewState.None:
                HideLevelSuccess();
                break;
            case ViewState.Zoza:
                OnSendChallenge();
                break;
            default:
                throw new InvalidOperationException($"There is no way on from {ViewStateField}");
        }
    }

    /// <summary>
    /// Declines nothing yet: the modal stays open in the Zoza state, so a later tap on the go
    /// button still sends the challenge.
    /// </summary>
    private void OnZozaSkipButton()
    {
        StopTimers();
        _carrotParent.SetActiveSafe(false);
        InitButtonsState();
    }

    private void OnSendChallenge()
    {
        // Completes the counter before StopTimers stops it.
        _challengeCounter.Complete(_challengeOffer);
        StopTimers();
        if (_challengeOffer.ReachedMaxActiveChallengesLimit)
        {
            HideLevelSuccess();
        }
        else if (ConnectivityStatusManager.ConnectivityReachable)
        {
            _uiWalletManager.ResetCurrencyInstances();
            // The order matters: the controller has to record the challenge before closing makes
            // it choose between the globe and the map.
            OnShowZozaEvent?.Invoke();
            OnCloseButton();
        }
        else
        {
            // Without a connection the challenge is given up, and the player leaves as after a
            // plain win once the modal calls back.
            _genericModalFactory.ShowNoConnectionModal(_ => HideLevelSuccess());
        }
    }

    private void BackgroundButtonHandler()
    {
        // A tap on the background counts as the go button, but not while a skip or refusal is on
        // offer, nor before the go button is visible.
        if (_skipButton.SceneObject.ActiveSelf
            || _noThanksButton.SceneObject.ActiveSelf
            || !_goButton.SceneObject.ActiveInHierarchy)
            return;

        AudioProxy.PlaySound("GenericButtonTap");
        OnGoButton();
    }

    /// <summary>
    /// Skips HideLevelSuccess, so neither the reward modal nor the sprite animation is started.
    /// </summary>
    private void OnNoThanksButton() => Leave();

    private void HideLevelSuccess()
    {
        _scoreVideo.ResumeTime();
        // The reward modal takes over and gets Leave as its callback, so the exit waits for it and
        // the sprite animation is not triggered.
        if (_sdbManager.SdbUnlockedAfterLevel)
        {
            _sdbManager.ShowSdbRewardModal(Leave);
            return;
        }

        _rewards.TriggerSpriteAnimation();
        Leave();
    }

    private void Leave()
    {
        // Reset before the exit event, so its handlers already see None.
        ViewStateField = ViewState.None;
        ExitButton();
    }

    private void ExitButton()
    {
        // HideLevelSuccess has already resumed time on its path, but a finished video and a
        // refusal arrive here without that.
        _scoreVideo.ResumeTime();
        AudioProxy.PlaySound("PlayNext");
        OnExitButtonClicked?.Invoke();
    }
}
