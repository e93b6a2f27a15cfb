/*
 * Turns inventory items that stand for unlimited minutes into end times, and keeps watch over
 * those end times. Init subscribes to the inventory and to the frame update, and converts what is
 * already there. Added items lead to CheckInfinitePowerUpsInInventory, which extends the period
 * through SetInfiniteBoosterTimePeriod. IsInfiniteBoosterActive answers whether a booster is free,
 * and it also closes an expired period through EndPeriod; the frame update relies on this. During
 * a level, a closed period moves the booster to a shared set that keeps it free until
 * OnLevelEndCleanup.
 */
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Time;
using Tilewind.Levels.Boosters;
using Tilewind.Player;

namespace Tilewind.Meta.Wallet;

/// <summary>Stores the end times of unlimited boosters in the inventory, and announces changes to the boosters there.</summary>
public sealed class BoostersManager : IBoosterManager, IContextInitializable, IContextReleasable
{
    /// <summary>
    /// 1440 minutes are 24 hours, the longest period that can be stored.
    /// </summary>
    private const int MaxInfTimeHardcapMinutes = 1440;
    private const string InfiniteSuffix = "_inf";
    private const int SecondsPerMinute = 60;

    /// <summary>Maps each item that counts unlimited minutes to its booster.</summary>
    private static readonly IReadOnlyDictionary<string, string> s_infiniteBoosterTypes = new Dictionary<string, string>
    {
        [InventoryItems.InfRocket] = InventoryBoosters.LineCrushBooster,
        [InventoryItems.InfBomb] = InventoryBoosters.BombBooster,
        [InventoryItems.InfBolt] = InventoryBoosters.LightningStrikeBooster,
    };

    /// <summary>
    /// Kept as an array, so that the check on each update walks a ready list of boosters.
    /// </summary>
    private static readonly string[] s_infiniteBoosters = [.. s_infiniteBoosterTypes.Values];

    /// <summary>Boosters that stay free until the level ends in which their time ran out.</summary>
    private static readonly ProcessValue<HashSet<string>> s_hasInfiniteBoosters =
        ProcessValue<HashSet<string>>.MadeBy(static () => []);

    private IPlayerManager _playerManager = null!;
    private IEventDispatcher _dispatcher = null!;
    private TimeManager _timeManager = null!;
    private IUpdateDispatcher _updateDispatcher = null!;

    public event Action<string>? InfiniteBoosterStateChangeEvent;

    /// <summary>
    /// While this is true, a period that ends keeps its booster free for the rest of the level.
    /// </summary>
    public bool GameStarted { get; set; }

    /// <summary>
    /// Requires a player inventory. Unsubscribe and EndPeriods can run without one, so they test
    /// the player manager's property themselves.
    /// </summary>
    private IInventory Inventory => _playerManager.PlayerInventory!;

    /// <summary>
    /// Whole seconds, cut off rather than rounded, in the same unit as the saved ends.
    /// </summary>
    private long Now => (long)_timeManager.CurrentTimeStamp();

    public void InitializeByContext(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _dispatcher = context.Resolve<IEventDispatcher>();
        _timeManager = context.Resolve<TimeManager>();
        _updateDispatcher = context.Resolve<IUpdateDispatcher>();
        Init();
    }

    /// <summary>
    /// May be called repeatedly: the handlers are removed first, so none is attached twice to the
    /// same inventory. The last call converts items that were in the inventory before the
    /// subscription.
    /// </summary>
    public void Init()
    {
        Unsubscribe();
        Inventory.OnAddedBoosterToInventoryEvent += OnBoosterAdded;
        Inventory.OnBoosterSpentEvent += OnBoosterSpent;
        Inventory.OnAddedItemToInventoryEvent += OnItemAdded;
        _updateDispatcher.OnUpdate += EndPeriods;
        CheckInfinitePowerUpsInInventory();
    }

    public void ReleaseByContext(IContext context) => Unsubscribe();

    public void EquipInfiniteBooster(string boosterUid)
    {
        if (IsInfiniteBoosterActive(boosterUid))
            Inventory.EquipInfiniteAutoBooster(boosterUid);
    }

    public void OnLevelEndCleanup()
    {
        Inventory.BonusBooster = "";
        GameStarted = false;
        // From here on, a booster whose time ran out during the level is no longer free.
        s_hasInfiniteBoosters.Value.Clear();
    }

    public bool StartedLevelWithBoosters(IEnumerable<string> boosterIds)
    {
        // The question unequips a booster whose period has ended, which changes the list of the equipped ones.
        return boosterIds.ToList().Exists(IsInfiniteBoosterActive);
    }

    public void RestoreEquippedAutoBooster(string appliedAutoBooster)
    {
        if (!IsInfiniteBoosterActive(appliedAutoBooster) && appliedAutoBooster != Inventory.BonusBooster)
            Inventory.RestoreEquippedAutoBooster(appliedAutoBooster);
    }

    public void SpendEquippedAutoBoosters(string appliedAutoBooster)
    {
        if (!IsInfiniteBoosterActive(appliedAutoBooster))
            Inventory.SpendEquippedAutoBooster(appliedAutoBooster);
    }

    /// <summary>
    /// Removing a handler that was not attached does nothing, so this also works before the first
    /// subscription. The update handler is removed first, because the method returns early when
    /// there is no inventory.
    /// </summary>
    private void Unsubscribe()
    {
        _updateDispatcher.OnUpdate -= EndPeriods;
        if (_playerManager.PlayerInventory is not { } inventory)
            return;

        inventory.OnAddedBoosterToInventoryEvent -= OnBoosterAdded;
        inventory.OnBoosterSpentEvent -= OnBoosterSpent;
        inventory.OnAddedItemToInventoryEvent -= OnItemAdded;
    }

    private void OnBoosterAdded(string uid) => Send<InventoryBoosterUpdatedEvent>(uid);

    private void OnBoosterSpent(string uid) => Send<InventoryBoosterSpentEvent>(uid);

    private void OnItemAdded(string uid, int amount) => CheckInfinitePowerUpsInInventory();

    private void Send<TEvent>(string uid)
        where TEvent : Message<string>
    {
        TEvent message = _dispatcher.GetMessage<TEvent>();
        message.Set(uid);
        _dispatcher.TriggerEvent(message);
    }

    /// <summary>
    /// Extends a running period from its end, and an expired or missing one from now. With 10
    /// minutes left, 30 more give 40. Negative minutes shorten the period and are accepted only
    /// with allowNegative.
    /// </summary>
    public void SetInfiniteBoosterTimePeriod(string booster, int minutes, bool allowNegative)
    {
        if (minutes < 0 && !allowNegative)
            return;

        long now = Now;
        // The cast to long comes before the multiplication, so a large number of minutes cannot
        // overflow an int.
        long end = Math.Max(GetSavedEnd(booster), now) + ((long)minutes * SecondsPerMinute);
        if (end <= now)
            return;

        // The limit leaves slack of just under a minute. A period below 1441 * 60 = 86460 seconds
        // is stored as it is, so 86430 stays, and anything from 86460 up is cut to 86400.
        const int longest = (MaxInfTimeHardcapMinutes + 1) * SecondsPerMinute;
        Inventory.InfiniteBoostersTimeStamps[booster] =
            end - now < longest ? end : now + (MaxInfTimeHardcapMinutes * SecondsPerMinute);
    }

    /// <summary>
    /// Not a pure query: an expired entry is removed, the booster unequipped and the end announced.
    /// The shared set is read last, so a booster whose period ends in this very call during a level
    /// still counts as active.
    /// </summary>
    public bool IsInfiniteBoosterActive(string booster)
    {
        if (Now < GetSavedEnd(booster))
            return true;

        // The question may come before the next frame.
        if (Inventory.InfiniteBoostersTimeStamps.ContainsKey(booster))
            EndPeriod(booster);

        return s_hasInfiniteBoosters.Value.Contains(booster);
    }

    /// <summary>Returns the seconds for which the booster remains unlimited.</summary>
    public long RemainingTimeForInfiniteBooster(string booster) =>
        IsInfiniteBoosterActive(booster) ? Math.Max(0, GetSavedEnd(booster) - Now) : 0;

    /// <summary>
    /// Only reads the saved end, and unlike RemainingTimeForInfiniteBooster it does not close an
    /// expired period. A missing entry gives zero.
    /// </summary>
    public TimeSpan GetTimeLeft(string booster) => TimeSpan.FromSeconds(Math.Max(0, GetSavedEnd(booster) - Now));

    /// <summary>
    /// Expects a name with the suffix, and looks up the part before it: for x_inf that is x. A name
    /// without the suffix gives 0. Minutes are rounded down, so 119 seconds give 1.
    /// </summary>
    public long GetMinutesLeft(string booster)
    {
        int suffix = booster.IndexOf(InfiniteSuffix, StringComparison.Ordinal);
        return suffix < 0 ? 0 : (long)GetTimeLeft(booster[..suffix]).TotalMinutes;
    }

    private long GetSavedEnd(string booster) => Inventory.InfiniteBoostersTimeStamps.GetValueOrDefault(booster);

    /// <summary>Converts unlimited-booster items into time. Removing an item calls this again, which handles the rest.</summary>
    private void CheckInfinitePowerUpsInInventory()
    {
        foreach ((string item, string booster) in s_infiniteBoosterTypes)
        {
            int minutes = Inventory.GetItemCount(item);
            if (minutes <= 0)
                continue;

            // The items are spent before the time is granted, so a nested call finds none of them
            // left and cannot convert the same minutes twice. One item is worth one minute.
            Inventory.SpendItem(item, minutes);
            SetInfiniteBoosterTimePeriod(booster, minutes, allowNegative: false);
        }
    }

    /// <summary>Compares the ends with the clock, which also runs while the window is minimised.</summary>
    private void EndPeriods()
    {
        // This runs on each update, so it leaves at once when there is no inventory or no stored
        // period.
        if (_playerManager.PlayerInventory is not { InfiniteBoostersTimeStamps.Count: > 0 })
            return;

        foreach (string booster in s_infiniteBoosters)
            IsInfiniteBoosterActive(booster);
    }

    /// <summary>A running level keeps the boosters that were unlimited when it began. The next one no longer gets them.</summary>
    private void EndPeriod(string booster)
    {
        // The entry goes first, so a listener that asks about the booster during the messages
        // below does not start this method again. The shared set is also filled before them, so
        // that listener already gets the right answer.
        Inventory.InfiniteBoostersTimeStamps.Remove(booster);
        if (GameStarted)
            s_hasInfiniteBoosters.Value.Add(booster);

        Inventory.UnequipAutoBooster(booster);
        Send<InfiniteBoosterPeriodEndEvent>(booster);
        InfiniteBoosterStateChangeEvent?.Invoke(booster);
    }
}
