using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Promotions.Banners;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Offers more moves, shows the board once more, and warns page by page of what giving up costs.</summary>
public sealed partial class OutOfMovesViewPresenter : ModalsViewPresenter, IOutOfMovesViewPresenter
{
    /// <summary>How long a new page takes no tap: until it has faded in, and for the rest of a double click.</summary>
    private const double SettlingSeconds = 0.5;

    private const string AnalyticsCategory = DauInteractions.OutOfMoves.CategoryName;

    [Authored]
    internal Animator _animator = null!;

    [Authored]
    internal UiGroup _taps = null!;

    /// <summary>The guide's speech bubble, shown when the page has no other content.</summary>
    [Authored]
    internal GenericInfoPanel _speechBubble = null!;

    [Authored]
    internal BannerContainer _bannerContainer = null!;

    /// <summary>Shown while a turn of the prize wheel costs something.</summary>
    [Authored]
    internal List<SceneObject> _notFreeSpinDescription = [];

    [Authored]
    internal List<SceneObject> _arrowFreeSpinGo = [];

    private BannerManager _bannerManager = null!;
    private IPlayerManager _playerManager = null!;
    private IGameEventManager _gameEventManager = null!;
    private IGameEventResourceManager _gameEventResourceManager = null!;
    private IScreensBuilder _screensBuilder = null!;
    private IButlerGiftManager _butlerGiftManager = null!;
    private IAssetsManager _assetsManager = null!;
    private ILivesManager? _livesManager;

    /// <summary>True until the modal begins to hide.</summary>
    private bool _showing;

    /// <summary>True until the entrance animation is over.</summary>
    private bool _firstAppearance;

    private Tween? _settling;

    public event Action TriedToPurchase = static () => { };

    public event Action OpenedGacha = static () => { };

    public event Action<string> TriedToUseInventory = static _ => { };

    public event Action ShowAnimCompleted = static () => { };

    public event Action ShowMatch3Board = static () => { };

    public event Action HideMatch3Board = static () => { };

    public float DelayBeforeWalletHide => 3;

    public void SetupFreeMove(bool haveFreeMove)
    {
        foreach (SceneObject part in _arrowFreeSpinGo)
            part.SetActive(haveFreeMove);

        foreach (SceneObject part in _notFreeSpinDescription)
            part.SetActive(!haveFreeMove);
    }

    public override void Hide()
    {
        if (_showing)
        {
            OnHideAnimStarted();
            _animator.SetTrigger(OutOfMovesMotion.Hide);
        }

        base.Hide();
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        _escalatingMoves.EscalatingMovesAnimationEnded -= OnEscalatingMovesAnimationEnded;
    }

    [AnimationTriggered(OutOfMovesMotion.Show)]
    public void OnShowAnimCompleted()
    {
        bool escalates = _contentMode == OutOfMovesViewContentMode.Gains && _movesOffered != _defaultMovesOffered;
        if (_firstAppearance && escalates)
            PlayEscalation(_movesOffered - _defaultMovesOffered);

        if (escalates)
            _speechBubble.Hide();
        else
            _speechBubble.Show();

        _firstAppearance = false;
        if (_showing)
            ShowAnimCompleted();
    }

    public void OnHideAnimStarted() => _showing = false;

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _bannerManager = context.Resolve<BannerManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _butlerGiftManager = context.Resolve<IButlerGiftManager>();
        _assetsManager = context.Resolve<IAssetsManager>();
        _livesManager = context.Resolve<ILivesManager>(allowNull: true);
        _alternateMapDeduriHolder.Init(_gameEventResourceManager);
        _priceComponent.Init(context);
        _m3PriceComponent.Init(context);
        _escalatingMoves.EscalatingMovesAnimationEnded -= OnEscalatingMovesAnimationEnded;
        _escalatingMoves.EscalatingMovesAnimationEnded += OnEscalatingMovesAnimationEnded;
    }

    protected override void OnShow()
    {
        _showing = true;
        _firstAppearance = true;
        base.OnShow();
        SetButtonsInteractable(true);
        LetPageSettle();
        _bannerManager.FillContainerWithBanners(_bannerContainer);
        _bannerManager.SetupOutOfMovesCallbacks(() => OpenedGacha(), showMatch3BoardCallback: null);
        UpdatePrice();
    }

    protected override void OnHide()
    {
        base.OnHide();
        _speechBubble.Hide();
        _bannerContainer.Clear();
    }

    /// <summary>Keeps the second tap on a button from pressing what the new page puts in its place.</summary>
    private void LetPageSettle()
    {
        _settling?.Stop();
        _taps.Interactable = false;
        _settling = Tweens.Delay(SettlingSeconds, () => _taps.Interactable = true, this).Unscaled();
    }

    protected override void OnCloseButton()
    {
        Analytics.LogEvent(new DauInteractionsEvent(
            AnalyticsCategory, GetCurrentScreenInfoForDauAnalytics(), DauInteractions.OutOfMoves.Close, 0));
        base.OnCloseButton();
    }
}
