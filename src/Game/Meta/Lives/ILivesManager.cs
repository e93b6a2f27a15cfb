namespace Tilewind.Meta.Lives;

/// <summary>Manages the lives, which the player needs to start levels and which refill over time. Times are in seconds.</summary>
public interface ILivesManager
{
    /// <summary>
    /// Raised when the number of lives changes. True means show it at once; false leaves that to the flying icons.
    /// </summary>
    event Action<bool> LifeCountChangeEvent;

    event Action<bool> LifeRefillScheduledEvent;

    event Action<bool> LivesFullyRefilledEvent;

    int MaxLives { get; }

    /// <summary>The most lives that gifts and purchases can bring the player to.</summary>
    int MaxLivesWithCap { get; }

    /// <summary>The purchase that raises the maximum was applied.</summary>
    bool HeartWellApplied { get; set; }

    bool HasMaxLives { get; }

    int NumberOfLives { get; }

    int LossStreak { get; }

    bool IsInfiniteLivesActive { get; }

    bool CanPlayLevel { get; }

    /// <summary>The seconds until the next life, or 0 when lives are full.</summary>
    long TimeTillLifeRefill { get; }

    long TimeTillInfiniteLivesEnd { get; }

    long TimeTillAllLivesRefill { get; }

    /// <summary>
    /// Gives what came back while the game was closed. Call it again when a server copy has replaced the player.
    /// </summary>
    void Init();

    void AddLife(LivesData livesData);

    void SpendLife(bool hidden);

    void ResetLossStreak();

    bool CanShowBoosterOffer();

    void AddLossToStreak();

    bool HasNonZeroLossStreak();
}
