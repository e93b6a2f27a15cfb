namespace Tilewind.Backend.Records.Events;

/// <summary>The player's standing in one race.</summary>
public sealed class BCUserRaceData : BCBasicResponseData
{
    /// <summary>The race event's uid.</summary>
    public string? uid { get; set; }

    public bool joined { get; set; }

    public int ownScore { get; set; }

    /// <summary>When the score was last raised; it orders equal scores.</summary>
    public double ownScoreTimestamp { get; set; }

    public long joinedTimestamp { get; set; }

    public List<BCOpponentData>? opponents { get; set; }

    public int raceStatus { get; set; }

    public string? raceId { get; set; }
}
