using System.Text.Json.Serialization;

namespace Tilewind.Services.Analytics.Recording;

/// <summary>The recording properties of a player who has a backend profile.</summary>
public sealed record BCUserCustomProperties(string GameUserId, [property: JsonPropertyName("bcProfileId")] string BcProfileId)
    : UserCustomProperties(GameUserId);
