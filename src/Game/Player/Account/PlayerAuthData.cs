using Tilewind.Backend.Records.Account;
using Tilewind.Backend.Records.Events;
using Tilewind.Backend.Records.Players;
using Tilewind.Backend.Records.Teams;
using Tilewind.Backend.Records.Trivia;

namespace Tilewind.Player.Account;

/// <summary>The part of a login answer that is applied to the profile, the team and the events.</summary>
public sealed class PlayerAuthData(BCAuthData data)
{
    public string? Name { get; } = data.playerName;

    public string? DisplayName { get; } = data.playerName;

    public string? Avatar { get; } = data.pictureUrl;

    public string? CountryCode { get; } = data.countryCode;

    public string? NewUser { get; } = data.newUser;

    public BCSummaryFriendData? SummaryFriendData { get; } = data.summaryFriendData;

    public BCUserRaceData[]? RaceEventData { get; } = data.RaceEventData;

    public BCUserGameEventData[]? GameEventData { get; } = data.GameEventData;

    public BCTriviaChallenge? TriviaChallengeData { get; } = data.TriviaChallenge;

    public BCTeamData[]? TeamData { get; } = data.TeamData;

    /// <summary>True for an account that the backend has just created.</summary>
    public bool IsNewUser => NewUser == "true";
}
