/*
 * Turns minutes held as an inventory item into an end time stored on the player. Adding any item
 * triggers a check of the stock, and the regular update compares the clock with that end to
 * announce when a period begins or ends.
 */
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.Lives;

// For some time levels cost no lives. The item that brings it counts the minutes and is used up at once.
public sealed partial class LivesManager
{
    public const string InfLivesUid = InventoryItems.InfLife;
    public const int MaxInfTimeHardcapMinutes = 1440;

    private const int SecondsPerMinute = 60;

    /// <summary>
    /// Holds the result of the last check, so the event is raised on a change and not on each
    /// update.
    /// </summary>
    private bool _isInfiniteLivesPeriodEndEventScheduled;

    public bool IsInfiniteLivesActive => (long)Now < Player.InfiniteLivesEndTimestamp;

    public long TimeTillInfiniteLivesEnd => IsInfiniteLivesActive ? Player.InfiniteLivesEndTimestamp - (long)Now : 0;

    private void OnItemAdded(string uid, int amount) => ApplyInfiniteLivesFromInventory();

    private void ApplyInfiniteLivesFromInventory()
    {
        int minutes = Player.Inventory.GetItemCount(InfLivesUid);
        if (minutes <= 0)
            return;

        Player.Inventory.SpendItem(InfLivesUid, minutes);
        long now = (long)Now;
        long end = Math.Max(now, Player.InfiniteLivesEndTimestamp) + ((long)minutes * SecondsPerMinute);
        // With 1400 minutes left, 60 more would make 1460; the end is cut to 1440 minutes from
        // now.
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
}
