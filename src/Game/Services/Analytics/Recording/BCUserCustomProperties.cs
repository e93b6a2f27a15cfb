using System.Text.Json.Serialization;

namespace Tilewind.Services.Analytics.Recording;

/// <summary>The same for a player who has a backend profile.</summary>
public sealed record BCUserCustomProperties(string GameUserId, [property: JsonPropertyName("bcProfileId")] string BcProfileId)
    : UserCustomProperties(GameUserId);
