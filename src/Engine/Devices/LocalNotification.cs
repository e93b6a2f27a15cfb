namespace Engine.Devices;

/// <summary>A message that the device shows at a given time, while the game is paused.</summary>
public sealed record LocalNotification(int Id, string Title, string Text, DateTimeOffset Time)
{
    public string Channel { get; init; } = "";

    public string? SmallIcon { get; init; }

    public string? LargeIcon { get; init; }

    /// <summary>The text is shown whole instead of being cut to one line.</summary>
    public bool HasBigTextStyle { get; init; }

    /// <summary>The payload that the game receives when the player opens it from this notification.</summary>
    public string? Data { get; init; }
}
