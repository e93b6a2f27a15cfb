namespace Tilewind.Services.Analytics.Events;

/// <summary>The figures of one finished attempt at a level, as <see cref="LevelPlayedEvent"/> reports them.</summary>
public sealed record LevelAttempt
{
    public int LevelResult { get; init; }

    /// <summary>The duration of the attempt, in seconds.</summary>
    public int TimeSpent { get; init; }

    public int InitialMoves { get; init; }

    public int MovesLeft { get; init; }

    /// <summary>The initial moves and all that were added.</summary>
    public int MovesAllowed { get; init; }

    public int CountBoostersUsed { get; init; }

    public IReadOnlyDictionary<string, int>? BoostersUsed { get; init; }

    public int CountSuperBoosts { get; init; }

    /// <summary>The boosters that the level started with.</summary>
    public IReadOnlyList<string> InventoryPowerUps { get; init; } = [];

    public int Difficulty { get; init; }

    public string? City { get; init; }

    public double LevelNum { get; init; }

    public string? LevelUid { get; init; }

    public int NumPlayed { get; init; }

    public int MovesBoughtCount { get; init; }

    /// <summary>The uids of the events that the level counted for, joined by commas.</summary>
    public string? GameEvents { get; init; }

    public IReadOnlyDictionary<string, int>? GameEventsMultiplier { get; init; }

    public string? LossReason { get; init; }

    public double TotalUsdSpent { get; init; }

    public int CoinsSpent { get; init; }

    public int LivesRemaining { get; init; }

    public int ShuffleCount { get; init; }

    /// <summary>The number of the booster that a video brought; 0 for none.</summary>
    public int AdBonus { get; init; }

    public string? ReplayData { get; init; }

    public string? LevelVersion { get; init; }

    public string? AssetVersion { get; init; }

    /// <summary>Wins in a row, or losses in a row as a negative number.</summary>
    public int PlayerStreak { get; init; }

    public int ButlerStreak { get; init; }

    public bool SdbActive { get; init; }

    public int PowerUpsCreated { get; init; }

    public int PowerUpsUsed { get; init; }

    public int SimpleTilesDestroyed { get; init; }

    public int SecondsUntilFirstMove { get; init; }

    public int NumberOfWastedMove { get; init; }

    public int NumberOfTimesWheelSpinsBought { get; init; }

    public int MovesWonFromWheelSpins { get; init; }

    public float SkillModifier { get; init; }
}
