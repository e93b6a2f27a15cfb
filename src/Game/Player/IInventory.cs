namespace Tilewind.Player;

/// <summary>The player's boosters and items, and the selection for the next level.</summary>
public interface IInventory
{
    event Action<string> OnEquippedAutoBoosterEvent;

    /// <summary>Raised when an item's count changes, with its id and the amount added, negative for spent items.</summary>
    event Action<string, int> OnAddedItemToInventoryEvent;

    event Action<string> OnAddedBoosterToInventoryEvent;

    event Action<string> OnBoosterSpentEvent;

    string? SuggestedBoosterUidThisSession { get; set; }

    /// <summary>When the endless use of a booster ends, in Unix seconds.</summary>
    Dictionary<string, long> InfiniteBoostersTimeStamps { get; }

    /// <summary>The boosters that the next level starts with, by their ids.</summary>
    IReadOnlyList<string> EquippedAutoBoosters { get; }

    bool ResetBonusBooster { get; set; }

    /// <summary>An additional booster that was given as a gift, or null.</summary>
    string? BonusBooster { get; set; }

    IReadOnlyDictionary<string, int> Boosters { get; }

    void AddBoostersAndItems(IReadOnlyDictionary<string, long>? amounts);

    void AddBoostersAndItems(IReadOnlyDictionary<string, int>? amounts);

    void AddBoosterOrItem(string? uid, int amount);

    /// <summary>Changes a booster's amount. Returns the new amount, or 0 if there are too few to remove.</summary>
    int AddBooster(string uid, int amount);

    bool HasBooster(string uid);

    int GetBoosterAmount(string uid);

    Dictionary<string, int> GetBoosterCounts(IEnumerable<string> uids);

    void SpendBooster(string uid);

    void EquipAutoBooster(string uid);

    /// <summary>Equips a booster that the player need not own at the moment.</summary>
    void EquipInfiniteAutoBooster(string uid);

    void UnequipAllAutoBoosters();

    void UnequipAutoBooster(string uid);

    bool IsEquippedAutoBooster(string? uid);

    void SpendEquippedAutoBooster(string uid);

    void RestoreEquippedAutoBooster(string uid);

    bool HasItem(string uid);

    /// <summary>Adds an item. An event score is passed to its event as soon as one runs.</summary>
    void AddItem(string uid, int amount);

    void SpendItem(string uid, int amount);

    int GetItemCount(string uid);

    /// <summary>Whether it can be shown as something that the player owns.</summary>
    bool IsValid(string uid);
}
