using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Time;
using Tilewind.Levels.Boosters;
using Tilewind.Player;

namespace Tilewind.Meta.Wallet;

/// <summary>Keeps in the inventory until when boosters are free, and tells the game what happens to boosters there.</summary>
public sealed partial class BoostersManager : IBoosterManager, IContextInitializable, IContextReleasable
{
    private IPlayerManager _playerManager = null!;
    private IEventDispatcher _dispatcher = null!;
    private TimeManager _timeManager = null!;

    public event Action<string>? InfiniteBoosterStateChangeEvent;

    public bool GameStarted { get; set; }

    private IInventory Inventory => _playerManager.PlayerInventory!;

    public void InitializeByContext(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _dispatcher = context.Resolve<IEventDispatcher>();
        _timeManager = context.Resolve<TimeManager>();
        Unsubscribe();
        Inventory.OnAddedBoosterToInventoryEvent += OnBoosterAdded;
        Inventory.OnBoosterSpentEvent += OnBoosterSpent;
        Inventory.OnAddedItemToInventoryEvent += OnItemAdded;
        _dispatcher.AddListener<InfiniteBoosterPeriodEndEvent>(OnInfiniteBoosterPeriodEndEvent);
        CheckInfinitePowerUpsInInventory();
        foreach (string booster in s_infiniteBoosterTypes.Values)
            ScheduleInfiniteBoosterPeriodEnd(booster, reschedule: false);
    }

    public void ReleaseByContext(IContext context)
    {
        Unsubscribe();
        foreach (object period in _scheduledPeriodEnds.Values)
            _dispatcher.CancelDelayedEvent<InfiniteBoosterPeriodEndEvent>(period);

        _scheduledPeriodEnds.Clear();
    }

    public void EquipInfiniteBooster(string boosterUid)
    {
        if (IsInfiniteBoosterActive(boosterUid))
            Inventory.EquipInfiniteAutoBooster(boosterUid);
    }

    public void OnLevelEndCleanup()
    {
        Inventory.BonusBooster = "";
        GameStarted = false;
        s_hasInfiniteBoosters.Value.Clear();
    }

    public bool StartedLevelWithBoosters(IEnumerable<string> boosterIds) => boosterIds.Any(IsInfiniteBoosterActive);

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

    private void Unsubscribe()
    {
        _dispatcher.Unsubscribe(this);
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
}
