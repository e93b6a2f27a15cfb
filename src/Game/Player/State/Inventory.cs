/*
 * Counts boosters and items directly in the PBInventory given to the constructor, so there is no
 * copy to write back. AddBoosterOrItem sorts each uid into one of the two dictionaries, and
 * spending is adding a negative amount. Items that are scores of a game event go to that event if
 * it is active, and wait among the items otherwise. The equipped boosters are a separate list,
 * which does not reserve any stock.
 */
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Wallet;

namespace Tilewind.Player.State;

/// <summary>Keeps what the player owns in the saved game.</summary>
public sealed class Inventory : IInventory
{
    private readonly PBInventory _stored;

    public Inventory(PBInventory stored)
    {
        _stored = stored;
        stored.Boosters ??= [];
        stored.PlayerItems ??= [];
        stored.InfiniteBoostersTimeStamps ??= [];
        // Emptied even if it has content, unlike the collections above, so that equipped boosters
        // do not carry over from the loaded record.
        stored.EquippedAutoBoosters = [];

        // Older saved games keep bought ones among the items, where no level finds them.
        if (stored.PlayerItems.Remove(InventoryBoosters.ReshuffleBooster, out int count))
            AddBooster(InventoryBoosters.ReshuffleBooster, count);
    }

    public event Action<string>? OnAddedBoosterToInventoryEvent;

    public event Action<string>? OnBoosterSpentEvent;

    public event Action<string, int>? OnAddedItemToInventoryEvent;

    public string? SuggestedBoosterUidThisSession { get; set; }

    public string? BonusBooster { get; set; }

    public bool ResetBonusBooster { get; set; }

    public Dictionary<string, long> InfiniteBoostersTimeStamps => _stored.InfiniteBoostersTimeStamps ??= [];

    IReadOnlyDictionary<string, int> IInventory.Boosters => Boosters;

    private Dictionary<string, int> Boosters => _stored.Boosters ??= [];

    private Dictionary<string, int> Items => _stored.PlayerItems ??= [];

    public event Action<string>? OnEquippedAutoBoosterEvent;

    public IReadOnlyList<string> EquippedAutoBoosters => Equipped;

    private List<string> Equipped => _stored.EquippedAutoBoosters ??= [];

    /// <summary>
    /// An empty uid is ignored, and one that is not a known booster is counted as an item.
    /// </summary>
    public void AddBoosterOrItem(string? uid, int amount)
    {
        if (string.IsNullOrEmpty(uid))
            return;

        if (InventoryBoosters.AllBoosters.Contains(uid))
            AddBooster(uid, amount);
        else
            AddItem(uid, amount);
    }

    public void AddBoostersAndItems(IReadOnlyDictionary<string, long>? amounts)
    {
        // Clamping keeps the sign of a large amount: 3,000,000,000 becomes 2,147,483,647, where a
        // plain cast could wrap to a negative number.
        foreach ((string uid, long amount) in amounts ?? new Dictionary<string, long>())
            AddBoosterOrItem(uid, (int)Math.Clamp(amount, int.MinValue, int.MaxValue));
    }

    public void AddBoostersAndItems(IReadOnlyDictionary<string, int>? amounts)
    {
        foreach ((string uid, int amount) in amounts ?? new Dictionary<string, int>())
            AddBoosterOrItem(uid, amount);
    }

    /// <summary>
    /// Returns the new count. A change that would go below zero is refused: with 2 in stock, adding
    /// -3 leaves the 2, raises no event and returns 0. Listeners of the added event also hear of
    /// successful decreases, because SpendBooster comes through here.
    /// </summary>
    public int AddBooster(string uid, int amount)
    {
        int count = Sum(GetBoosterAmount(uid), amount);
        if (count < 0)
        {
            QzvDebug.LogError(LogCat.Player, $"Trying to set negative value to boosters count for {uid}");
            return 0;
        }

        Boosters[uid] = count;
        OnAddedBoosterToInventoryEvent?.Invoke(uid);
        return count;
    }

    /// <summary>
    /// A result below zero is stored as zero, whereas AddBooster keeps the old count: with 2 held,
    /// adding -5 leaves 0. The event reports the requested amount, here -5, and not the new count.
    /// </summary>
    public void AddItem(string uid, int amount)
    {
        int count = Sum(GetItemCount(uid), amount);
        if (count < 0)
        {
            QzvDebug.LogError(LogCat.Player, $"Trying to set negative value to items count for {uid}");
            count = 0;
        }
        else if (count != 0 && InventoryItems.IsGameEventScore(uid) && TryScore(uid, count))
        {
            // The event has taken the whole count, including what waited from before. If 3 were
            // kept while no event was active and 2 are added now, it receives 5, and the stock
            // starts again from zero so that they are not scored twice.
            Items[uid] = 0;
            return;
        }

        Items[uid] = count;
        OnAddedItemToInventoryEvent?.Invoke(uid, amount);
    }

    public void SpendItem(string uid, int amount) => AddItem(uid, -amount);

    /// <summary>
    /// With one in stock, listeners first get the added event from AddBooster and then the spent
    /// event, both after the count has changed.
    /// </summary>
    public void SpendBooster(string uid)
    {
        AddBooster(uid, -1);
        OnBoosterSpentEvent?.Invoke(uid);
    }

    public bool HasBooster(string uid) => GetBoosterAmount(uid) > 0;

    public int GetBoosterAmount(string uid) => Boosters.GetValueOrDefault(uid);

    /// <summary>
    /// Repeated uids are removed first, because ToDictionary throws on a duplicate key. A uid that
    /// is not in stock gets 0.
    /// </summary>
    public Dictionary<string, int> GetBoosterCounts(IEnumerable<string> uids) =>
        uids.Distinct().ToDictionary(static uid => uid, GetBoosterAmount);

    public bool HasItem(string uid) => GetItemCount(uid) > 0;

    public int GetItemCount(string uid) => Items.GetValueOrDefault(uid);

    /// <summary>
    /// Tests the uid against a fixed set and the infinite ones, whatever the player owns.
    /// </summary>
    public bool IsValid(string uid) => InventoryItems.IsInfinite(uid) || uid is InventoryBoosters.LineCrushBooster
        or InventoryBoosters.HorizontalBooster
        or InventoryBoosters.ShovelBooster
        or InventoryItems.PlusOne
        or InventoryBoosters.VerticalBooster
        or InventoryBoosters.LightningStrikeBooster
        or InventoryItems.ExtraMoves
        or InventoryBoosters.BombBooster;

    /// <summary>Adds with saturation, so that an overflow cannot make the count negative.</summary>
    private static int Sum(int count, int amount) => (int)Math.Clamp((long)count + amount, int.MinValue, int.MaxValue);

    /// <summary>
    /// The result decides what AddItem does with the count: true clears it from the items, false
    /// keeps it there for a later attempt.
    /// </summary>
    private static bool TryScore(string uid, int score)
    {
        if (GameEventManager.IsValidScore(uid, out GameEventBase? gameEvent) && gameEvent is not null)
        {
            gameEvent.AddScore(score, append: false);
            return true;
        }

        QzvDebug.LogError(LogCat.Events, $"Can't find an active game event for {uid} score.");
        return false;
    }

    /// <summary>
    /// Requires stock but does not reduce it. The count falls only when SpendEquippedAutoBooster is
    /// called.
    /// </summary>
    public void EquipAutoBooster(string uid)
    {
        if (!HasBooster(uid))
            QzvDebug.LogError(LogCat.Player, $"Can't equip {uid} because there is 0 of it in inventory");
        else if (IsEquippedAutoBooster(uid))
            QzvDebug.LogError(LogCat.Player, $"Can't equip {uid} because it is already equipped");
        else
            Equip(uid);
    }

    /// <summary>
    /// Skips the stock check, so a booster with a count of 0 can be equipped this way. A repeated
    /// call does nothing, so the uid is listed once.
    /// </summary>
    public void EquipInfiniteAutoBooster(string uid)
    {
        if (!IsEquippedAutoBooster(uid))
            Equip(uid);
    }

    public bool IsEquippedAutoBooster(string? uid) => !string.IsNullOrEmpty(uid) && Equipped.Contains(uid);

    public void UnequipAutoBooster(string uid) => Equipped.Remove(uid);

    public void UnequipAllAutoBoosters() => Equipped.Clear();

    public void SpendEquippedAutoBooster(string uid) => SpendBooster(uid);

    public void RestoreEquippedAutoBooster(string uid) => AddBooster(uid, 1);

    private void Equip(string uid)
    {
        Equipped.Add(uid);
        OnEquippedAutoBoosterEvent?.Invoke(uid);
    }
}
