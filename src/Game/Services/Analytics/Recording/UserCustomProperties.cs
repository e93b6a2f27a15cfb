using System.Text.Json.Serialization;

namespace Tilewind.Services.Analytics.Recording;

/// <summary>Who is recorded, as the screen-recording service takes it.</summary>
public record UserCustomProperties([property: JsonPropertyName("gameUserId")] string GameUserId);
