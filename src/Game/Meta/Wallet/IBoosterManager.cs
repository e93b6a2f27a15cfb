namespace Tilewind.Meta.Wallet;

/// <summary>Boosters that are free for a while, and those with which a level starts.</summary>
public interface IBoosterManager
{
    /// <summary>Brings the id of a booster that is no longer free.</summary>
    event Action<string> InfiniteBoosterStateChangeEvent;

    /// <summary>The level was started with a free booster.</summary>
    bool GameStarted { get; set; }

    /// <summary>Makes a booster free for so many minutes more.</summary>
    void SetInfiniteBoosterTimePeriod(string booster, int minutes, bool allowNegative);

    /// <summary>A booster whose time ends in the middle of a level stays free until the level ends.</summary>
    bool IsInfiniteBoosterActive(string booster);

    /// <summary>Equips it if it is free at the moment.</summary>
    void EquipInfiniteBooster(string boosterUid);

    void OnLevelEndCleanup();

    TimeSpan GetTimeLeft(string booster);

    /// <summary>Takes the id of the item that makes the booster free, such as "bomb_inf".</summary>
    long GetMinutesLeft(string booster);

    /// <summary>Whether one of them is free at the moment.</summary>
    bool StartedLevelWithBoosters(IEnumerable<string> boosterIds);

    /// <summary>Gives a booster back that the level did not use.</summary>
    void RestoreEquippedAutoBooster(string appliedAutoBooster);

    void SpendEquippedAutoBoosters(string appliedAutoBooster);
}
