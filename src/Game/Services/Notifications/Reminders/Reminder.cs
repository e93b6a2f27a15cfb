namespace Tilewind.Services.Notifications.Reminders;

/// <summary>A message that is to reach the player while the game is paused.</summary>
/// <param name="Id">Also names the row of <c>LocalNotificationsConfig</c> for a reminder without texts.</param>
/// <param name="Type">A category word for analytics.</param>
/// <param name="Seconds">The time from now until it is due.</param>
public sealed record Reminder(string Id, string Type, long Seconds)
{
    /// <summary>The time from now until it is void; null for never.</summary>
    public long? ExpiresInSeconds { get; init; }

    /// <summary>The localised title. Null takes all texts from the configuration row.</summary>
    public string? Title { get; init; }

    public string Subtitle { get; init; } = "";

    public string? Message { get; init; }

    public string? LargeIcon { get; init; }

    /// <summary>The action of the deep link that a tap follows.</summary>
    public string Action { get; init; } = "";

    public string ActionParams { get; init; } = "";

    /// <summary>True posts it on the device; false leaves it to the game server, which sends it as a push message.</summary>
    public bool IsLocalOnly { get; init; }
}
