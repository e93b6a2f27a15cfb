using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Core.Randoms;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Meta.PrizeWheel;

/// <summary>Deals the prize wheels, keeps their free-spin timers, prices further spins and pays the prizes.</summary>
/// <remarks>
/// A spin is <see cref="Roll"/> and <see cref="GrantPrize"/> at the draw, which saves both, and <see cref="ClaimPrize"/> once the
/// player has seen the result. Quitting in between loses nothing but moves, which end with their level anyway.
/// </remarks>
public sealed class GachaManager : IContextInitializable, IContextReleasable
{
    /// <summary>The number of slots on every wheel.</summary>
    public const int SlotCount = 8;

    public const string FreeSpinUid = "free_spin";
    public const string OutOfMovesUid = "out_of_moves";
    public const string PaidOutOfMovesUid = "out_of_moves_paid";
    public const string GachaUnusualRewardName = "SPECIAL_GOTCHA_REWARD_NAME";

    private const string MovesCurrency = "gacha_moves";

    /// <summary>A saved wait may exceed the configured one by this many seconds before it is reported.</summary>
    private const int TimerToleranceSeconds = 60;

    private static readonly ProcessValue<bool> s_gachaUnusualTimerReported = new(false);

    private readonly Dictionary<GachaType, GachaConfig> _gachaConfigs = [];
    private readonly Dictionary<GachaType, List<PrizeProbability>> _gachaPrizesByType = [];
    private List<PrizeProbability> _paidOutOfMovesPrizes = [];
    private IRandomService _randomGen = new SystemRandom();
    private IConfig _config = null!;
    private TimeManager _timeManager = null!;
    private IPlayerManager? _playerManager;
    private IUIWalletManager _uiWalletManager = null!;
    private IWalletManager _walletManager = null!;
    private ILivesManager _livesManager = null!;

    /// <summary>The local date on which the bonus wheel was last shown in this session.</summary>
    private DateTime? _bonusSpinOfferDate;

    /// <summary>The spins of the bonus wheel that purchases have earned and that were not made yet.</summary>
    public int BonusSpinCount => Gacha?.BonusSpinCount ?? 0;

    /// <summary>Whether the bonus wheel has been shown today in this session.</summary>
    public bool IsBonusSpinOffered => _bonusSpinOfferDate == _timeManager.GetCurrentLocalDateTime().Date;

    /// <summary>The product of a gift card that was won, and neither sent nor given up yet; null if there is none.</summary>
    public string? WaitingGiftCard => Gacha?.GiftCards?.FirstOrDefault();

    private PBGacha? Gacha => _playerManager?.Player?.Gacha;

    public void NoteBonusSpinOffered() => _bonusSpinOfferDate = _timeManager.GetCurrentLocalDateTime().Date;

    /// <summary>Replaces the source of all deals and rolls. Wheels that are dealt already keep theirs.</summary>
    public void Init(IRandomService randomGen) => _randomGen = randomGen;

    public void InitializeByContext(IContext context)
    {
        _config = context.Resolve<IConfig>();
        _timeManager = context.Resolve<TimeManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _walletManager = context.Resolve<IWalletManager>();
        _livesManager = context.Resolve<ILivesManager>();
        SetupGachaConfigs(_config, updatedConfigs: null);
        Config.Config.OnConfigUpdated -= SetupGachaConfigs;
        Config.Config.OnConfigUpdated += SetupGachaConfigs;
    }

    public void ReleaseByContext(IContext context) => Config.Config.OnConfigUpdated -= SetupGachaConfigs;

    /// <summary>
    /// Deals a wheel with freshly drawn amounts. A table that is too short repeats; a missing one gives blanks.
    /// </summary>
    public ProbWeightedList<Prize> GetPrizes(GachaType gachaType, int quantity, bool paid)
    {
        List<PrizeProbability> table = paid && gachaType == GachaType.OutOfMoves && _paidOutOfMovesPrizes.Count > 0
            ? _paidOutOfMovesPrizes
            : _gachaPrizesByType.GetValueOrDefault(gachaType) ?? [];
        if (table.Count < quantity)
            QzvDebug.LogError(LogCat.Gacha, $"The wheel {gachaType} has {table.Count} prizes for {quantity} slots");

        var prizes = new ProbWeightedList<Prize>(Prize.WeightPredicate, _randomGen);
        while (prizes.Count < quantity)
        {
            Prize prize = table.Count > 0 ? Deal(table[prizes.Count % table.Count]) : new() { Type = GachaPrizeType.NoPrize };
            prizes.Add(prize, (int)GachaPrizeType.All);
        }

        return prizes;
    }

    public string GetPrizeNameLocalizedId(Prize prize) => prize.Type switch
    {
        GachaPrizeType.Regular => "RESOURCE_REGULAR_NAME",
        GachaPrizeType.Premium => "RESOURCE_PREMIUM_NAME",
        GachaPrizeType.Booster => GetBoosterName(prize.TypeData),
        _ => GachaUnusualRewardName,
    };

    /// <summary>Books a prize that was just drawn and saves. The counters show it only after <see cref="ClaimPrize"/>.</summary>
    public void GrantPrize(Prize prize, string analyticsFamily, string analyticsItem, string transactionTag)
    {
        if (prize.IsGiftCard)
            (Gacha!.GiftCards ??= []).Add(prize.ExtraUid);

        prize = prize.WithoutGiftCard();
        switch (prize.Type)
        {
            case GachaPrizeType.Regular or GachaPrizeType.Booster:
                _walletManager.TransactionController.MakeTransaction(new Transaction { IsBlockingModalsDisplay = false }
                    .Earn(prize.CurrencyUid, prize.Type == GachaPrizeType.Booster ? Math.Max(prize.Value, 1) : prize.Value)
                    .SetAnalyticsData(CurrencyFlow.Wheel.Name, analyticsFamily, analyticsItem)
                    .AddTag(transactionTag));
                break;
            case GachaPrizeType.Life:
                _livesManager.AddLife(new LivesData
                {
                    IsIgnoreCap = true,
                    IsShownLater = true,
                    IsBlockingModalsDisplay = false,
                    Category = CurrencyFlow.Wheel.Name,
                    Family = analyticsFamily,
                    Item = analyticsItem,
                    OverridenTransactionTag = transactionTag,
                });
                break;
            case not (GachaPrizeType.Moves or GachaPrizeType.NoPrize):
                QzvDebug.LogErrorFormat(LogCat.Gacha, "Unhandled gacha prize type: {0}", prize.Type);
                break;
        }

        _playerManager!.MarkDirty(force: true);
    }

    /// <summary>Forgets a gift card that the player has sent or given up, and saves that.</summary>
    public void CloseGiftCard(string productUid)
    {
        if (Gacha!.GiftCards?.Remove(productUid) == true)
            _playerManager!.MarkDirty(force: true);
    }

    /// <summary>Flies a granted prize to its counter. Moves and blanks are only reported; the level adds the moves.</summary>
    public void ClaimPrize(Prize? prize, string analyticsFamily, string analyticsItem, string transactionTag)
    {
        if (prize is { Type: GachaPrizeType.Moves or GachaPrizeType.NoPrize })
        {
            string currency = prize.Type == GachaPrizeType.Moves ? MovesCurrency : "";
            Analytics.LogEvent(
                new CurrencyFlowEvent(CurrencyFlow.Wheel.Name, analyticsFamily, analyticsItem, "Earn", currency, prize.Value));
        }
        else if (prize is not null)
        {
            _uiWalletManager.VisualizeAllTransactionsWithTag(transactionTag);
        }
    }

    /// <summary>Returns the seconds until the next free spin; 0 while a free, bought or watched spin waits.</summary>
    public double GetTimeLeftUntilFreeRoll(GachaType gachaType)
    {
        if (Gacha?.GrantedRolls?.ContainsKey((int)gachaType) == true)
            return 0;

        float remaining = (float)GetSavedWait(gachaType);
        int period = GetFreeRollTimer(gachaType);
        if (remaining > period + TimerToleranceSeconds && !s_gachaUnusualTimerReported.Value)
        {
            s_gachaUnusualTimerReported.Value = true;
            Analytics.LogEvent(new GachaWheelUnusualTimerDetected(_timeManager, remaining, period));
        }

        return remaining;
    }

    /// <summary>Returns the whole seconds until the next free spin, regardless of a bought or watched one.</summary>
    public int GetTimeUntilFreeRollForNotification(GachaType gachaType) => (int)GetSavedWait(gachaType);

    /// <summary>Returns the seconds between two free spins.</summary>
    public int GetFreeRollTimer(GachaType gachaType) =>
        _gachaConfigs.TryGetValue(gachaType, out GachaConfig row) ? row.FreeRollTimer : 0;

    /// <summary>Returns what a spin costs now, and the configured price; both null if it is free.</summary>
    /// <remarks>Unless it is fixed, the price falls with the remaining wait, but never to 0.</remarks>
    public (Dictionary<string, long>? Amounts, Price? Configured) GetRollPrice(GachaType gachaType)
    {
        double timeLeft = gachaType == GachaType.FreeSpin ? 0 : GetTimeLeftUntilFreeRoll(gachaType);
        if (timeLeft <= 0
            || !_gachaConfigs.TryGetValue(gachaType, out GachaConfig row)
            || row.SpinPriceFb is not { CurrenciesLength: > 0 } price)
            return default;

        bool isFixed = row.FixedPrice || row.FreeRollTimer <= 0;
        Dictionary<string, long> amounts = price.ToAmounts().ToDictionary(
            static cost => cost.Key,
            cost => isFixed ? cost.Value : (long)(timeLeft * cost.Value / row.FreeRollTimer) + 1);
        return (amounts, price);
    }

    /// <summary>Uses up the waiting spin: a granted one, or else the free one, which restarts the timer.</summary>
    public void Roll(GachaType gachaType)
    {
        if (gachaType == GachaType.FreeSpin && BonusSpinCount > 0)
            Gacha!.BonusSpinCount--;

        if (GetTimeLeftUntilFreeRoll(gachaType) > 0 || Gacha!.GrantedRolls?.Remove((int)gachaType) == true)
            return;

        Gacha.FreeRollAvailableTimestamp ??= [];
        Gacha.FreeRollAvailableTimestamp[(int)gachaType] = _timeManager.CurrentTimeStamp() + GetFreeRollTimer(gachaType);
    }

    /// <summary>Grants a spin of the bonus wheel, and saves it together with the purchase that was just booked.</summary>
    public void EarnBonusSpin()
    {
        Gacha!.BonusSpinCount++;
        _playerManager!.MarkDirty(force: true);
    }

    /// <summary>Grants one spin that leaves the timer alone, and saves it together with a payment that was just booked.</summary>
    public void ResetRoll(GachaType gachaType, bool paid)
    {
        (Gacha!.GrantedRolls ??= [])[(int)gachaType] = paid;
        _playerManager!.MarkDirty(force: true);
    }

    /// <summary>Whether the waiting spin was bought, and so is made on the paid wheel.</summary>
    public bool HasPaidRoll(GachaType gachaType) => Gacha?.GrantedRolls?.GetValueOrDefault((int)gachaType) == true;

    private double GetSavedWait(GachaType gachaType) =>
        Gacha?.FreeRollAvailableTimestamp is { } times && times.TryGetValue((int)gachaType, out double freeAt)
            ? Math.Max(freeAt - _timeManager.CurrentTimeStamp(), 0)
            : 0;

    private void SetupGachaConfigs(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        if (updatedConfigs?.Contains(typeof(GachaConfig)) == false)
            return;

        _gachaConfigs.Clear();
        _gachaPrizesByType.Clear();
        if (config.Get<GachaConfig>() is not { } rows)
            return;

        ReadWheel(GachaType.FreeSpin, FreeSpinUid);
        ReadWheel(GachaType.OutOfMoves, OutOfMovesUid);
        if (rows.TryGetValue(PaidOutOfMovesUid, out GachaConfig paid))
            _paidOutOfMovesPrizes = PrizeProbability.ReadTable(paid.UnPack());

        void ReadWheel(GachaType type, string uid)
        {
            if (rows.TryGetValue(uid, out GachaConfig row))
                (_gachaConfigs[type], _gachaPrizesByType[type]) = (row, PrizeProbability.ReadTable(row.UnPack()));
        }
    }

    private Prize Deal(PrizeProbability entry) => new()
    {
        Type = entry.Type,
        Value = entry.GetRandomValue(_randomGen),
        Weight = entry.WinWeight,
        TypeData = entry.TypeData == PrizeProbability.AnyBooster ? PickBooster() : entry.TypeData,
        ExtraUid = entry.ExtraUid,
        Prob = entry,
    };

    private string PickBooster() =>
        _config.Get<BoosterConfig>()?.Keys is { Count: > 0 } uids ? uids.ElementAt(_randomGen.Next(uids.Count)) : "";

    private string GetBoosterName(string uid)
    {
        if (_config.Get<BoosterConfig>() is { } boosters && boosters.TryGetValue(uid, out BoosterConfig booster))
            return booster.Name ?? "";

        QzvDebug.LogError(LogCat.Resources, $"Gotcha booster reward '{uid}' not found.");
        return "";
    }
}
