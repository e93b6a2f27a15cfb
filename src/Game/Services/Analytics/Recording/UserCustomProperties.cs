using System.Text.Json.Serialization;

namespace Tilewind.Services.Analytics.Recording;

/// <summary>Identifies the recorded player to the screen-recording service.</summary>
public record UserCustomProperties([property: JsonPropertyName("gameUserId")] string GameUserId);
