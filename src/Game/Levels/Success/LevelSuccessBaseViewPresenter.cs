using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;
using Tilewind.Levels.Characters;
using Tilewind.Levels.Screens;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render;
using Tilewind.Meta.Carrots;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.CompetitionScreens;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Races;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Ads;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.Success;

/// <summary>Shows that a level was won and what it brought, and leads on.</summary>
public partial class LevelSuccessBaseViewPresenter : ModalsViewPresenter, ILevelSuccessViewPresenter
{
    private const string TitleTextKey = "LEVEL_COMPLETED";
    private const string RoundTitleTextKey = "ROUND_COMPLETED";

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
    internal UiButton _backgroundButton = null!;

    /// <summary>Shows the scene that the player is restoring.</summary>
    [Authored]
    internal UiImage _background = null!;

    [Authored]
    internal UiButton _skipButton = null!;

    [Authored]
    internal UiButton _noThanksButton = null!;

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
    private bool _isInitialized;
    private GameEventMatch3ManagersCollection? _gameEventMatch3Managers;
    private ILevel? _level;
    private Tween? _buttonsDelay;
    private Tween? _skipDelay;
    private Tween? _multiplierDelay;

    public event Action? OnExitButtonClicked;

    public event Action? OnShowZozaEvent;

    public event Action? OnHidden;

    /// <summary>The view's current purpose, which tutorials query.</summary>
    public ViewState ViewStateField { get; private set; }

    protected IGameEventManager GameEventManager { get; private set; } = null!;

    protected IScreensManager ScreensManager { get; private set; } = null!;

    private bool IsInSideMap => (ScreensManager.GetCurrentScreenType() & ScreenType.SideMap) != 0;

    public override void Init(IContext context)
    {
        base.Init(context);
        if (!_isInitialized)
        {
            _isInitialized = true;
            InitOnce(context);
        }

        HideButtons();
        _goButtonAnimator.SetActiveSafe(false);
        _goButtonText.SceneObject.SetActive(true);
    }

    public virtual void Setup(
        GameEventMatch3ManagersCollection gameEventMatch3Managers,
        IRaceEventMatch3Manager raceEventMatch3Manager,
        Match3ResourceProvider resourceProvider,
        CurrencyIconsLoader currencyIconsLoader,
        ILevel level,
        int score,
        int initialStage,
        bool canSendChallenge,
        LevelSuccessAdData? levelSuccessAdData,
        IReadOnlyList<Match3CharacterAnim> deduriAnimations,
        CarrotsData carrotsData)
    {
        _gameEventMatch3Managers = gameEventMatch3Managers;
        _levelSuccessAdData = levelSuccessAdData;
        _deduriAnimations = deduriAnimations;
        _level = level;
        SetupRewardView(currencyIconsLoader, canSendChallenge);
        _skipButton.ReplaceOnClick(ViewStateField == ViewState.Zoza ? OnZozaSkipButton : OnDefaultSkipButton);
        Stage stage = level.GetPaletteStage();
        _subtitleText.SetTextId(Level.DificultyNameISOByStage[stage]);
        _stagePaletteApplier.OrNull()?.Apply(stage);
        SetupTitle(level);
        SetupCarrotsData(carrotsData);
        Load(resourceProvider, level, score, initialStage);
    }

    /// <summary>Resolves the services and binds the buttons before the first showing.</summary>
    protected virtual void InitOnce(IContext context)
    {
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _challengeOffer = context.Resolve<IChallengeOffer>();
        _sdbManager = context.Resolve<SdbManager>();
        GameEventManager = context.Resolve<IGameEventManager>();
        ScreensManager = context.Resolve<IScreensManager>();
        _videoAdManager = context.Resolve<VideoAdManager>();
        _genericModalFactory = context.Resolve<GenericModalFactory>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _backgroundButton.ReplaceOnClick(BackgroundButtonHandler);
        _goButton.ReplaceOnClick(OnGoButton);
        _adButton.ReplaceOnClick(OnAdButton);
        _noThanksButton.ReplaceOnClick(OnNoThanksButton);
        _characterController.InitializeByContext(context);
    }

    /// <summary>Loads the additional content of a derived view.</summary>
    protected virtual void Load(Match3ResourceProvider resourceProvider, ILevel level, int score, int initialStage)
    {
    }

    protected virtual void StartMainFlow() => OnWaitComplete();

    protected virtual void Animate() => OnAnimsCompleted();

    protected void OnWaitComplete()
    {
        if (ViewStateField == ViewState.Zoza)
            _skipButton.SceneObject.SetActive(true);

        Animate();
    }

    protected void OnAnimsCompleted()
    {
        if (ViewStateField == ViewState.None)
            _skipButton.SceneObject.SetActive(false);
    }

    protected override void OnShow()
    {
        base.OnShow();
        _characterController.PrepareDeduri();
        _characterController.PlayAnimation(Match3CharacterAnim.Celebration_WinScreen, loop: true);
        if (LookPictures.Find($"{_playerManager.Player?.CurrentEpisodeScene}_LevelBackground") is { } scene)
            _background.Sprite = scene;

        // Taps that skip the end of the level must not skip this as well.
        _skipButton.Interactable = false;
        _skipDelay = Rx.Invoke(_delayBeforeSkip, _ => _skipButton.Interactable = true);
        StartMainFlow();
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
        StopTimers();
        ViewStateField = ViewState.None;
        _goButtonAnimator.SafeRebind();
        _goButtonAnimator.SetActiveSafe(false);
        HideButtons();
        _visitorIcon.OrNull()?.Hide();
        _goButtonText.SceneObject.SetActive(true);
        _multiplierWidget.OrNull()?.OnHide();
        _level = null;
        base.OnHide();
        OnHidden?.Invoke();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StopTimers();
        _goButtonIcon.OrNull()?.Sprite = null;
        _rewardViewDatas.Clear();
    }

    private void SetupTitle(ILevel level)
    {
        if (!IsInSideMap)
            _titleText.SetTextId(TitleTextKey, [level.LevelName]);
        else if (GameEventManager.GetCurrentSideMapEvent() is SideMapGameEvent sideMapEvent)
            _titleText.SetTextId(RoundTitleTextKey, [sideMapEvent.CurrentRound]);

        _subtitleText.SceneObject.SetActive(!IsInSideMap);
    }

    private void HideButtons()
    {
        _skipButton.SceneObject.SetActive(false);
        _noThanksButton.SceneObject.SetActive(false);
        _adButton.SceneObject.SetActive(false);
    }

    private void StopTimers()
    {
        _buttonsDelay?.Stop();
        _buttonsDelay = null;
        _skipDelay?.Stop();
        _skipDelay = null;
        _multiplierDelay?.Stop();
        _multiplierDelay = null;
        _sdbSequence?.Stop();
        _sdbSequence = null;
    }
}
