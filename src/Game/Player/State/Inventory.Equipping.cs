/*
 * Keeps the list of equipped boosters in the stored inventory. Equipping only lists a uid and
 * raises the event, while the stock changes through SpendEquippedAutoBooster and
 * RestoreEquippedAutoBooster, neither of which touches the list.
 */
using Tilewind.App.Logging;

namespace Tilewind.Player.State;

// Boosters that the next level starts with.
public sealed partial class Inventory
{
    public event Action<string>? OnEquippedAutoBoosterEvent;

    public IReadOnlyList<string> EquippedAutoBoosters => Equipped;

    private List<string> Equipped => _stored.EquippedAutoBoosters ??= [];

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
    /// Needs no stock, unlike EquipAutoBooster, and passes silently over a uid that is already
    /// listed.
    /// </summary>
    public void EquipInfiniteAutoBooster(string uid)
    {
        if (!IsEquippedAutoBooster(uid))
            Equip(uid);
    }

    public bool IsEquippedAutoBooster(string? uid) => !string.IsNullOrEmpty(uid) && Equipped.Contains(uid);

    /// <summary>
    /// Leaves the stock as it is, because equipping took nothing from it.
    /// </summary>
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
