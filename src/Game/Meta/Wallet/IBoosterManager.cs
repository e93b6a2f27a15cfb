namespace Tilewind.Meta.Wallet;

/// <summary>Boosters that are free for a while, and those with which a level starts.</summary>
public interface IBoosterManager
{
    /// <summary>Raised with a booster's id when its unlimited period ends.</summary>
    event Action<string> InfiniteBoosterStateChangeEvent;

    /// <summary>Whether the level was started with an unlimited booster.</summary>
    bool GameStarted { get; set; }

    /// <summary>Follows the current player's inventory. Needed again after a server copy has replaced the player.</summary>
    void Init();

    /// <summary>Extends a booster's unlimited period by that many minutes, up to a day from now.</summary>
    void SetInfiniteBoosterTimePeriod(string booster, int minutes, bool allowNegative);

    /// <summary>A booster whose time ends in the middle of a level stays free until the level ends.</summary>
    bool IsInfiniteBoosterActive(string booster);

    /// <summary>Equips the booster if it is currently unlimited.</summary>
    void EquipInfiniteBooster(string boosterUid);

    void OnLevelEndCleanup();

    TimeSpan GetTimeLeft(string booster);

    /// <summary>Returns the remaining minutes for the id of an unlimited item, such as "bomb_inf".</summary>
    long GetMinutesLeft(string booster);

    /// <summary>Whether any of the boosters is currently unlimited.</summary>
    bool StartedLevelWithBoosters(IEnumerable<string> boosterIds);

    /// <summary>Gives a booster back that the level did not use.</summary>
    void RestoreEquippedAutoBooster(string appliedAutoBooster);

    void SpendEquippedAutoBoosters(string appliedAutoBooster);
}
