using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Core.Time;
using Tilewind.Meta.Wallet;
using Tilewind.Player;

namespace Tilewind.Meta.Lives;

/// <summary>Counts lives in the wallet, and gives them back one by one while there are fewer than the maximum.</summary>
public sealed partial class LivesManager : ILivesManager, IContextInitializable, IContextReleasable
{
    public const string HeartWellIAPUid = "com.kitewren.qp.others.heartwell";
    public const int MaxLivesExtraCap = 10;

    private IWalletManager _walletManager = null!;
    private IPlayerManager _playerManager = null!;
    private TimeManager _timeManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private IUpdateDispatcher _updateDispatcher = null!;

    public event Action<bool>? LifeCountChangeEvent;

    public event Action<bool>? LifeRefillScheduledEvent;

    public event Action<bool>? LivesFullyRefilledEvent;

    public int MaxLives => Player.MaxLives + (HeartWellApplied ? _heartWellExtraLives : 0);

    public int MaxLivesWithCap => MaxLives + MaxLivesExtraCap;

    public bool HeartWellApplied
    {
        get => Player.HeartWellApplied;
        set => Player.HeartWellApplied = value;
    }

    public bool HasMaxLives => NumberOfLives >= MaxLives;

    public int NumberOfLives => (int)_walletManager.Balance.GetCurrencyDelta(WalletCurrencies.LifeCurrency);

    public int LossStreak => Player.LossStreak;

    public bool CanPlayLevel => NumberOfLives >= 1 || IsInfiniteLivesActive;

    private IPlayer Player => _playerManager.Player!;

    private double Now => _timeManager.CurrentTimeStamp();

    public void InitializeByContext(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _walletManager = context.Resolve<IWalletManager>();
        _timeManager = context.Resolve<TimeManager>();
        _updateDispatcher = context.Resolve<IUpdateDispatcher>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        SetupConfig(context.Resolve<IConfig>(), updatedConfigs: null);
        if (Player.HasPurchased(HeartWellIAPUid))
            HeartWellApplied = true;

        Unsubscribe();
        Config.Config.OnConfigUpdated += SetupConfig;
        _updateDispatcher.OnUpdate += UpdateHandler;
        Player.Inventory.OnAddedItemToInventoryEvent += OnItemAdded;
    }

    public void Init()
    {
        if (!HasMaxLives)
        {
            _isLifeRefillEventScheduled = true;
            UpdateRefilling();
        }

        UpdateHandler();
        ApplyInfiniteLivesFromInventory();
    }

    public void ReleaseByContext(IContext context) => Unsubscribe();

    public void AddLife(LivesData livesData)
    {
        if (livesData.Count < 1)
            return;

        int missing = MaxLives - NumberOfLives;
        if (!livesData.IsIgnoreCap)
            livesData.Count = Math.Min(livesData.Count, Math.Max(0, missing));

        // Whoever has more than the cap already keeps it.
        livesData.Count = Math.Min(livesData.Count, Math.Max(0, missing + MaxLivesExtraCap));
        string tag = string.IsNullOrEmpty(livesData.OverridenTransactionTag)
            ? TransactionTag.Lives
            : livesData.OverridenTransactionTag;
        _walletManager.TransactionController.MakeTransaction(ToTransaction(livesData, tag));
        _uiWalletManager.VisualizeAllTransactionsWithTag(tag);
        LifeCountChangeEvent?.Invoke(livesData.Hidden);
        if (HasMaxLives)
            LivesFullyRefilledEvent?.Invoke(livesData.Hidden);
    }

    public void SpendLife(bool hidden)
    {
        Transaction transaction = new Transaction()
            .Spend(WalletCurrencies.LifeCurrency, 1)
            .SetIsHidden(hidden)
            .AddTag(TransactionTag.Lives);
        _walletManager.TransactionController.MakeTransaction(transaction);

        // A change that nobody shows would leave the counter one life too high.
        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.Lives);
        LifeCountChangeEvent?.Invoke(true);
    }

    public void ResetLossStreak() => Player.ResetLossStreak();

    public void AddLossToStreak() => Player.IncLossStreak();

    public bool HasNonZeroLossStreak() => LossStreak > 0;

    /// <summary>Lives never stand in the way of it, and never ask for it.</summary>
    public bool CanShowBoosterOffer() => false;

    private static Transaction ToTransaction(LivesData livesData, string tag)
    {
        Transaction transaction = new Transaction { IsBlockingModalsDisplay = livesData.IsBlockingModalsDisplay }
            .Earn(WalletCurrencies.LifeCurrency, livesData.Count)
            .SetIsHidden(livesData.Hidden);
        if (!string.IsNullOrEmpty(livesData.Category))
            transaction.SetAnalyticsData(livesData.Category, livesData.Family ?? "", livesData.Item ?? "");

        return livesData.Hidden ? transaction : transaction.AddTag(tag);
    }

    private void Unsubscribe()
    {
        Config.Config.OnConfigUpdated -= SetupConfig;
        _updateDispatcher.OnUpdate -= UpdateHandler;
        if (_playerManager.PlayerInventory is { } inventory)
            inventory.OnAddedItemToInventoryEvent -= OnItemAdded;
    }
}
