namespace Tilewind.LocalServer.Players;

/// <summary>A player's public summary, which answers carry as "summaryFriendData". Times are Unix seconds.</summary>
public sealed record PlayerSummary
{
    /// <summary>The profile id; only in the sign-in answer is it the player's own user id.</summary>
    public required string Uid { get; init; }

    public string? LastUnlockedLocationId { get; init; }

    public string? HighestPassedLevelId { get; init; }

    public int Trophies { get; init; }

    public string? Country { get; init; }

    public long LastActivityTimestamp { get; init; }

    /// <summary>Only in the sign-in answer.</summary>
    public string? ProvidedEmail { get; init; }

    public int? HelpCount { get; init; }

    public double? InstallDate { get; init; }

    public string? TeamName { get; init; }

    public string? TeamIcon { get; init; }

    public int? FirstTryWins { get; init; }

    public int? HelpsReceived { get; init; }

    public int? ScenesCompleted { get; init; }

    public int? SetsCompleted { get; init; }

    public int? LeaguesWon { get; init; }

    public bool IsBot { get; init; }
}
