using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Goals;
using Tilewind.Levels.Play;
using Tilewind.Match3.Model;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Offers more moves when a level has run out of them, and warns of what giving up costs.</summary>
public sealed partial class OutOfMovesController : BaseModalsController<IOutOfMovesViewPresenter>
{
    private ILevel? _level;
    private LevelController _levelController = null!;
    private LevelOutcome _currentOutcome;
    private OutOfMovesContentData _cachedContentData = new();
    private (float Top, float Bottom) _gridVerticalPositions;
    private ViewCamera _levelCamera = null!;
    private GoalResourcesPanel _goalResourcesPanel = null!;

    /// <summary>The player has seen the entrance already.</summary>
    private bool _skipBanner;

    private IEventDispatcher _eventDispatcher = null!;
    private IPlayerManager _playerManager = null!;
    private IWalletManager _walletManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private IConfig _config = null!;
    private BannerManager _bannerManager = null!;
    private GachaManager _gachaManager = null!;

    public void Setup(OutOfMovesContentData outOfMovesContentData)
    {
        _cachedContentData = outOfMovesContentData;
        _skipBanner = outOfMovesContentData.SkipBanner;
        _purchasePlus5Counter = outOfMovesContentData.PurchasePlus5Counter;
        _currentOutcome = outOfMovesContentData.CurrentOutcome;
        _currentContentMode = _currentOutcome == LevelOutcome.ShuffleFailed
            ? OutOfMovesViewContentMode.ShuffleLost
            : OutOfMovesViewContentMode.Gains;
    }

    public void SetupLevel(ILevel level, LevelController levelController)
    {
        _level = level;
        _levelController = levelController;
        _cachedContentData.LevelUid = level.LevelUid;
    }

    /// <param name="gridVerticalPositions">The upper and the lower edge of the board in the world.</param>
    /// <param name="levelCamera">The camera that shows the board.</param>
    /// <param name="goalResourcesPanel">Stays visible while the player looks at the board.</param>
    public void SetupGridPosition(
        (float Top, float Bottom) gridVerticalPositions, ViewCamera levelCamera, GoalResourcesPanel goalResourcesPanel)
    {
        _gridVerticalPositions = gridVerticalPositions;
        _levelCamera = levelCamera;
        _goalResourcesPanel = goalResourcesPanel;
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        Config.Config.OnConfigUpdated -= SetupOfferConfig;
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _playerManager = context.Resolve<IPlayerManager>();
        _walletManager = context.Resolve<IWalletManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _config = context.Resolve<IConfig>();
        _bannerManager = context.Resolve<BannerManager>();
        _gachaManager = context.Resolve<GachaManager>();
        SetupOfferConfig(_config, updatedConfigs: null);
        Config.Config.OnConfigUpdated -= SetupOfferConfig;
        Config.Config.OnConfigUpdated += SetupOfferConfig;
    }

    protected override void PlayOpenningSound() => AudioProxy.PlaySound("LevelFailPopupAppearing");

    protected override void OnShow()
    {
        PurchasePath.Start("out_of_moves");
        base.OnShow();
        SetupOfferConfig(_config, updatedConfigs: null);
        View!.SetupOfferConfig(_offerConfig, DefaultMovesOffered, _movesOffered);
        View.UpdateContent(_currentContentMode, _cachedContentData, skipOutro: true);
        View.SetupSkipBanner(_skipBanner, _level!);
        View.SetupGridVerticalPositions(_gridVerticalPositions, _levelCamera, _goalResourcesPanel);
        _bannerManager.SetupIAPPurchaseCallback(HideForPurchase, _ => ShowModal(ShowMode.Delayed));
        RemoveHandlers();
        View.TriedToPurchase += TryToPurchaseMoves;
        View.OpenedGacha += ShowGacha;
        View.TriedToUseInventory += SpendFromInventory;
        View.ShowAnimCompleted += OnShowAnimCompleted;
        View.ShowMatch3Board += OnShowMatch3Board;
        View.HideMatch3Board += OnHideMatch3Board;
        View.SetupFreeMove(_gachaManager.GetTimeLeftUntilFreeRoll(GachaType.OutOfMoves) <= 0);
    }

    protected override void OnHide()
    {
        base.OnHide();
        RemoveHandlers();
    }

    private void RemoveHandlers()
    {
        if (View is null)
            return;

        View.TriedToPurchase -= TryToPurchaseMoves;
        View.OpenedGacha -= ShowGacha;
        View.TriedToUseInventory -= SpendFromInventory;
        View.ShowAnimCompleted -= OnShowAnimCompleted;
        View.ShowMatch3Board -= OnShowMatch3Board;
        View.HideMatch3Board -= OnHideMatch3Board;
    }
}
