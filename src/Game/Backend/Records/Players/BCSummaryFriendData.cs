namespace Tilewind.Backend.Records.Players;

/// <summary>A player's public summary. An optional member is null when the server did not send it.</summary>
public sealed class BCSummaryFriendData : ObservableRecord
{
    /// <summary>The device user id in the player's own summary, the profile id in everybody else's.</summary>
    public string? Uid { get; set => Set(ref field, value); }

    public string? LastUnlockedLocationId { get; set => Set(ref field, value); }

    public string? HighestPassedLevelId { get; set => Set(ref field, value); }

    public int Trophies { get; set => Set(ref field, value); }

    /// <summary>"US" when the JSON has no such key; an explicit null stays null.</summary>
    public string? Country { get; set => Set(ref field, value); } = "US";

    /// <summary>Unix seconds.</summary>
    public long? LastActivityTimestamp { get; set => Set(ref field, value); }

    /// <summary>Not compared by <see cref="Equals"/>.</summary>
    public string? ProvidedEmail { get; set => Set(ref field, value); }

    public int? HelpCount { get; set => Set(ref field, value); }

    /// <summary>Obsolete but still stored. Not compared by <see cref="Equals"/>.</summary>
    public string? LastLevelPassedId { get; set => Set(ref field, value); }

    /// <summary>Unix seconds.</summary>
    public double? InstallDate { get; set => Set(ref field, value); }

    public string? TeamName { get; set => Set(ref field, value); }

    public string? TeamIcon { get; set => Set(ref field, value); }

    public int? FirstTryWins { get; set => Set(ref field, value); }

    public int? HelpsReceived { get; set => Set(ref field, value); }

    public int? ScenesCompleted { get; set => Set(ref field, value); }

    public int? SetsCompleted { get; set => Set(ref field, value); }

    public int? LeaguesWon { get; set => Set(ref field, value); }

    public bool? IsBot { get; set => Set(ref field, value); }

    public override bool Equals(object? obj) =>
        obj is BCSummaryFriendData other
        && Uid == other.Uid
        && LastUnlockedLocationId == other.LastUnlockedLocationId
        && HighestPassedLevelId == other.HighestPassedLevelId
        && Trophies == other.Trophies
        && Country == other.Country
        && LastActivityTimestamp == other.LastActivityTimestamp
        && HelpCount == other.HelpCount
        && InstallDate == other.InstallDate
        && TeamName == other.TeamName
        && TeamIcon == other.TeamIcon
        && FirstTryWins == other.FirstTryWins
        && HelpsReceived == other.HelpsReceived
        && ScenesCompleted == other.ScenesCompleted
        && SetsCompleted == other.SetsCompleted
        && LeaguesWon == other.LeaguesWon
        && IsBot == other.IsBot;

    public override int GetHashCode()
    {
        var hash = new HashCode();
        hash.Add(Uid);
        hash.Add(LastUnlockedLocationId);
        hash.Add(HighestPassedLevelId);
        hash.Add(Trophies);
        hash.Add(Country);
        hash.Add(LastActivityTimestamp);
        hash.Add(HelpCount);
        hash.Add(InstallDate);
        hash.Add(TeamName);
        hash.Add(TeamIcon);
        hash.Add(FirstTryWins);
        hash.Add(HelpsReceived);
        hash.Add(ScenesCompleted);
        hash.Add(SetsCompleted);
        hash.Add(LeaguesWon);
        hash.Add(IsBot);
        return hash.ToHashCode();
    }
}
