namespace Engine.Devices;

/// <summary>A message that the device shows at a given time, while the game is paused.</summary>
public sealed record LocalNotification(int Id, string Title, string Text, DateTimeOffset Time)
{
    /// <summary>When the message is void and no longer shown, as after a long sleep of the computer; null for never.</summary>
    public DateTimeOffset? Expiry { get; init; }

    public string Channel { get; init; } = "";

    public string? SmallIcon { get; init; }

    public string? LargeIcon { get; init; }

    /// <summary>The text is shown whole instead of being cut to one line.</summary>
    public bool HasBigTextStyle { get; init; }

    /// <summary>The payload that the game receives when the player opens it from this notification.</summary>
    public string? Data { get; init; }
}
