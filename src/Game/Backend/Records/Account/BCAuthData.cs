using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Events;
using Tilewind.Backend.Records.Players;
using Tilewind.Backend.Records.Teams;
using Tilewind.Backend.Records.Trivia;

namespace Tilewind.Backend.Records.Account;

/// <summary>Everything that the backend keeps for the player who has signed in.</summary>
public struct BCAuthData
{
    /// <summary>Unix milliseconds.</summary>
    public long server_time { get; set; }

    public long createdAt { get; set; }

    public string? countryCode { get; set; }

    public string? playerName { get; set; }

    public string? pictureUrl { get; set; }

    /// <summary>"true" for an account that this sign-in has created.</summary>
    public string? newUser { get; set; }

    public BCSummaryFriendData? summaryFriendData { get; set; }

    /// <summary>A save that must replace the local one, as Base64 of the deflated message; otherwise null.</summary>
    public string? GameData { get; set; }

    /// <summary>Running totals of the rewards granted by an operator.</summary>
    public Dictionary<string, int>? AdminGifts { get; set; }

    public BCAdminGiftData? AdminGiftData { get; set; }

    public Dictionary<string, BCGlobalPropertiesDataEntry>? GlobalProperties { get; set; }

    public BCTeamData[]? TeamData { get; set; }

    public BCUserRaceData[]? RaceEventData { get; set; }

    public BCUserGameEventData[]? GameEventData { get; set; }

    public BCTriviaChallenge? TriviaChallenge { get; set; }

    public string? BucketId { get; set; }
}
