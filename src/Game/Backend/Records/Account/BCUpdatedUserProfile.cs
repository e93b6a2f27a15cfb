using System.Text.Json.Serialization;
using Tilewind.Backend.Records.Entities;
using Tilewind.Backend.Records.Trivia;

namespace Tilewind.Backend.Records.Account;

/// <summary>Confirms a profile update and carries the new challenge state.</summary>
public sealed class BCUpdatedUserProfile : BCBasicResponseData
{
    [JsonPropertyName("stealEntities")]
    public BCStealEntities? StealEntities { get; set; }

    public BCTriviaChallenge? TriviaChallenge { get; set; }
}
