using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Account;

/// <summary>The player for whom a help-desk token is wanted.</summary>
public readonly record struct BCZendeskJwtTokenEntity(
    [property: JsonPropertyName("userId")] string? UserId,
    [property: JsonPropertyName("name")] string? Name,
    [property: JsonPropertyName("email")] string? Email);
