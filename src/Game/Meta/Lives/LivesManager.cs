/*
 * Holds lives as a wallet currency and drives their refill and the periods of unlimited lives.
 * InitializeByContext resolves the managers, reads the config row and hooks the update; Init then
 * resumes what the player's save holds, and runs again when the player is replaced. Each update
 * repairs a negative count, handles the refill and checks the unlimited period, in that order.
 * Gains go through AddLife, which limits them, makes the transaction and raises the events. Due
 * times live on the player, while flags here remember what was running at the last check.
 */
using FBConfig;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Core.Time;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Meta.Wallet;
using Tilewind.Player;

namespace Tilewind.Meta.Lives;

/// <summary>Counts lives in the wallet, and gives them back one by one while there are fewer than the maximum.</summary>
public sealed class LivesManager : ILivesManager, IContextInitializable, IContextReleasable
{
    public const string HeartWellIAPUid = "com.kitewren.qp.others.heartwell";
    public const int MaxLivesExtraCap = 10;

    public const string InfLivesUid = InventoryItems.InfLife;
    public const int MaxInfTimeHardcapMinutes = 1440;

    private const int SecondsPerMinute = 60;

    private static readonly HashSet<Type> s_requiredConfigs = [typeof(LivesConfig)];

    private IWalletManager _walletManager = null!;
    private IPlayerManager _playerManager = null!;
    private TimeManager _timeManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private IUpdateDispatcher _updateDispatcher = null!;

    /// <summary>
    /// Whether unlimited lives were running at the last check. UpdateInfiniteLives compares against
    /// it to notice a start or an end.
    /// </summary>
    private bool _isInfiniteLivesPeriodEndEventScheduled;

    /// <summary>
    /// Stays 0 until a config row has been read, which keeps the refill off.
    /// </summary>
    private int _refillDurationInSec;
    private int _heartWellExtraLives = 2;
    /// <summary>
    /// While true, Player.NextLifeTimestamp is the due time of the next life. The flag lives in
    /// memory only, so Init sets it again.
    /// </summary>
    private bool _isLifeRefillEventScheduled;

    public event Action<bool>? LifeCountChangeEvent;

    public event Action<bool>? LifeRefillScheduledEvent;

    public event Action<bool>? LivesFullyRefilledEvent;

    public int MaxLives => Player.MaxLives + (HeartWellApplied ? _heartWellExtraLives : 0);

    public int MaxLivesWithCap => MaxLives + MaxLivesExtraCap;

    /// <summary>
    /// Setting this moves the maximum but adds no lives. With 2 extra lives, 5 of 5 becomes 5 of 7,
    /// and the next update starts a refill.
    /// </summary>
    public bool HeartWellApplied
    {
        get => Player.HeartWellApplied;
        set => Player.HeartWellApplied = value;
    }

    public bool HasMaxLives => NumberOfLives >= MaxLives;

    public int NumberOfLives => (int)_walletManager.Balance.GetCurrencyDelta(WalletCurrencies.LifeCurrency);

    public int LossStreak => Player.LossStreak;

    public bool CanPlayLevel => NumberOfLives >= 1 || IsInfiniteLivesActive;

    /// <summary>
    /// Looked up on each use, because a server copy can replace the player; do not keep the result
    /// in a field.
    /// </summary>
    private IPlayer Player => _playerManager.Player!;

    private double Now => _timeManager.CurrentTimeStamp();

    public bool IsInfiniteLivesActive => (long)Now < Player.InfiniteLivesEndTimestamp;

    public long TimeTillInfiniteLivesEnd => IsInfiniteLivesActive ? Player.InfiniteLivesEndTimestamp - (long)Now : 0;

    public long TimeTillLifeRefill => HasMaxLives ? 0 : Player.NextLifeTimestamp - (long)Now;

    public long TimeTillAllLivesRefill =>
        TimeTillLifeRefill + (Math.Max(0, MaxLives - NumberOfLives - 1) * (long)_refillDurationInSec);

    public void InitializeByContext(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _walletManager = context.Resolve<IWalletManager>();
        _timeManager = context.Resolve<TimeManager>();
        _updateDispatcher = context.Resolve<IUpdateDispatcher>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        // Needs _playerManager to be set, since the row's maximum is written to the player.
        SetupConfig(context.Resolve<IConfig>(), updatedConfigs: null);
        // Removing the handlers first keeps a repeated initialization from attaching them twice.
        // It uses the fields resolved above, so it cannot move up.
        Unsubscribe();
        Config.Config.OnConfigUpdated += SetupConfig;
        _updateDispatcher.OnUpdate += UpdateHandler;
    }

    public void Init()
    {
        // Must come before the HasMaxLives test, because the purchase raises the maximum.
        if (Player.HasPurchased(HeartWellIAPUid))
            HeartWellApplied = true;

        Player.Inventory.OnAddedItemToInventoryEvent -= OnItemAdded;
        Player.Inventory.OnAddedItemToInventoryEvent += OnItemAdded;
        if (!HasMaxLives)
        {
            // Treats the refill as already running, so the saved due time still counts and the
            // time away earns lives. StartRefill would begin a full new wait instead.
            _isLifeRefillEventScheduled = true;
            UpdateRefilling();
        }

        UpdateHandler();
        // Uses up minutes that were in the inventory before the handler was attached.
        ApplyInfiniteLivesFromInventory();
    }

    public void ReleaseByContext(IContext context) => Unsubscribe();

    /// <summary>
    /// Limits the request to the missing lives or, with IsIgnoreCap, to MaxLivesExtraCap above the
    /// maximum. With 4 of 5 lives, a request for 20 gives 1, or 11 if it ignores the cap. The
    /// limited count is written back to the caller's object.
    /// </summary>
    public void AddLife(LivesData livesData)
    {
        if (livesData.Count < 1)
            return;

        // Negative when the player has more than the maximum, so the limits below are kept from
        // going under 0.
        int missing = MaxLives - NumberOfLives;
        if (!livesData.IsIgnoreCap)
            livesData.Count = Math.Min(livesData.Count, Math.Max(0, missing));

        // A player who is already above the cap keeps those lives.
        livesData.Count = Math.Min(livesData.Count, Math.Max(0, missing + MaxLivesExtraCap));
        string tag = string.IsNullOrEmpty(livesData.OverridenTransactionTag)
            ? TransactionTag.Lives
            : livesData.OverridenTransactionTag;
        _walletManager.TransactionController.MakeTransaction(ToTransaction(livesData, tag));
        if (!livesData.IsShownLater)
            _uiWalletManager.VisualizeAllTransactionsWithTag(tag);

        LifeCountChangeEvent?.Invoke(livesData.Hidden);
        // Tested after the transaction. It also holds if lives were full before and the count was
        // cut to 0.
        if (HasMaxLives)
            LivesFullyRefilledEvent?.Invoke(livesData.Hidden);
    }

    /// <summary>
    /// Checks neither the balance nor unlimited lives, so that decision lies with the caller.
    /// </summary>
    public void SpendLife(bool hidden)
    {
        Transaction transaction = new Transaction()
            .Spend(WalletCurrencies.LifeCurrency, 1)
            .SetIsHidden(hidden)
            .AddTag(TransactionTag.Lives);
        _walletManager.TransactionController.MakeTransaction(transaction);

        // A change that is never shown would leave the counter one life too high.
        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.Lives);
        LifeCountChangeEvent?.Invoke(true);
    }

    public void ResetLossStreak() => Player.ResetLossStreak();

    public void AddLossToStreak() => Player.IncLossStreak();

    public bool HasNonZeroLossStreak() => LossStreak > 0;

    /// <summary>Always false: lives never trigger a booster offer.</summary>
    public bool CanShowBoosterOffer() => false;

    private static Transaction ToTransaction(LivesData livesData, string tag)
    {
        Transaction transaction = new Transaction { IsBlockingModalsDisplay = livesData.IsBlockingModalsDisplay }
            .Earn(WalletCurrencies.LifeCurrency, livesData.Count)
            .SetIsHidden(livesData.Hidden);
        if (!string.IsNullOrEmpty(livesData.Category))
            transaction.SetAnalyticsData(livesData.Category, livesData.Family ?? "", livesData.Item ?? "");

        // Without the tag, a hidden change is not picked up when the tag's transactions are
        // visualized.
        return livesData.Hidden ? transaction : transaction.AddTag(tag);
    }

    private void Unsubscribe()
    {
        Config.Config.OnConfigUpdated -= SetupConfig;
        _updateDispatcher.OnUpdate -= UpdateHandler;
        if (_playerManager.PlayerInventory is { } inventory)
            inventory.OnAddedItemToInventoryEvent -= OnItemAdded;
    }

    private void OnItemAdded(string uid, int amount) => ApplyInfiniteLivesFromInventory();

    /// <summary>
    /// Counts from the later of now and the running end, so new minutes add to those left: 30 left
    /// and 60 more give 90. The whole stock is spent, so the next check does not count it again.
    /// </summary>
    private void ApplyInfiniteLivesFromInventory()
    {
        int minutes = Player.Inventory.GetItemCount(InfLivesUid);
        if (minutes <= 0)
            return;

        Player.Inventory.SpendItem(InfLivesUid, minutes);
        long now = (long)Now;
        long end = Math.Max(now, Player.InfiniteLivesEndTimestamp) + ((long)minutes * SecondsPerMinute);
        Player.InfiniteLivesEndTimestamp = Math.Min(end, now + (MaxInfTimeHardcapMinutes * SecondsPerMinute));
        _playerManager.MarkDirty(force: false);
    }

    private void UpdateInfiniteLives()
    {
        bool isRunning = Now < Player.InfiniteLivesEndTimestamp;
        if (isRunning == _isInfiniteLivesPeriodEndEventScheduled)
            return;

        _isInfiniteLivesPeriodEndEventScheduled = isRunning;
        LifeCountChangeEvent?.Invoke(true);
    }

    private void SetupConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // A null set, as passed at initialization, goes on to read the row; a set without
        // LivesConfig ends here.
        if (updatedConfigs?.Overlaps(s_requiredConfigs) == false)
            return;

        LivesConfig row = config.Get<LivesConfig>()?.Values.FirstOrDefault() ?? default;
        if (row.IsNull())
            return;

        _refillDurationInSec = row.LifeRefillDurationInSeconds;
        // The saved maximum can rise but not fall: 7 on the player and 5 in the row leave 7.
        Player.MaxLives = Math.Max(Player.MaxLives, row.MaxLives);
        if (row.HeartWellPackExtraLives > 0)
            _heartWellExtraLives = row.HeartWellPackExtraLives;
    }

    private void UpdateHandler()
    {
        // Runs first, so that a full restore is seen by UpdateRefilling, which then stops a
        // running refill in the same update.
        RepairNegativeCount();
        UpdateRefilling();
        UpdateInfiniteLives();
    }

    private void RepairNegativeCount()
    {
        int lives = NumberOfLives;
        if (lives >= 0)
            return;

        if (lives == -1)
        {
            QzvDebug.LogError(LogCat.General, $"Negative lives detected: {lives}, restoring to 0");
            AddHidden(1);
            return;
        }

        QzvDebug.LogError(LogCat.General, $"Negative lives are too big: {lives}, full restore");
        // Subtracting the negative count also covers the debt: at -3 with a maximum of 5, 8 lives
        // are added.
        AddHidden(MaxLives - lives);
    }

    private void UpdateRefilling()
    {
        // Without a duration nothing can come back.
        if (_refillDurationInSec <= 0)
            return;

        if (_isLifeRefillEventScheduled)
            ContinueRefill();
        else if (!HasMaxLives)
            StartRefill();
        else if (Now <= Player.NextLifeTimestamp)
            Player.NextLifeTimestamp = (long)Now;
    }

    private void StartRefill()
    {
        // Dropping the fraction keeps the wait within one duration, so ContinueRefill does not
        // mistake a fresh schedule for a broken one.
        Player.NextLifeTimestamp = (long)(Now + _refillDurationInSec);
        _isLifeRefillEventScheduled = true;
        LifeRefillScheduledEvent?.Invoke(true);
    }

    private void ContinueRefill()
    {
        double ahead = Player.NextLifeTimestamp - Now;
        // Comes first, because a gift or purchase may have filled the lives before the next one
        // was due.
        if (HasMaxLives)
            StopRefill();
        else if (ahead <= 0)
            GiveDueLives(-ahead);
        else if (ahead > _refillDurationInSec)
            MendSchedule(ahead);
    }

    private void StopRefill()
    {
        _isLifeRefillEventScheduled = false;
        Player.NextLifeTimestamp = (long)Now;
    }

    private void GiveDueLives(double overdueSeconds)
    {
        long lives = (long)(overdueSeconds / _refillDurationInSec) + 1;
        // Moves by whole durations, so progress towards the next life is kept: at 1800 seconds and
        // 4000 overdue, 3 lives are due and 5400 - 4000 = 1400 seconds remain. It precedes
        // AddHidden, whose events may lead listeners to read the time.
        Player.NextLifeTimestamp += lives * _refillDurationInSec;
        AddHidden((int)Math.Min(lives, MaxLives));
    }

    /// <summary>Repairs a refill time that lies too far ahead, because the clock went back or the save is damaged.</summary>
    private void MendSchedule(double ahead)
    {
        double excess = ahead - _refillDurationInSec;
        // With 5 lives of 1800 seconds the limit is 9000: 2000 ahead is shortened to 1800, while
        // 10000 ahead fills all lives.
        if (ahead <= (double)MaxLives * _refillDurationInSec)
        {
            QzvDebug.LogError(
                LogCat.General,
                $"Next life is scheduled for more than _refillDurationInSec {_refillDurationInSec} by {excess}. "
                + "Server time may glitch. Clamping");
            Player.NextLifeTimestamp = (long)(Now + _refillDurationInSec);
            return;
        }

        QzvDebug.LogError(
            LogCat.General,
            $"Next life is scheduled for more than {MaxLives} * _refillDurationInSec {_refillDurationInSec} by {excess}. "
            + "Scheduling is broken, restoring all lives");
        StopRefill();
        AddHidden(MaxLives);
    }

    private void AddHidden(int count) => AddLife(new LivesData { Count = count, Hidden = true });
}
