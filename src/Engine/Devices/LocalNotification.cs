namespace Engine.Devices;

/// <summary>A message that the device shows while the game does not run.</summary>
public sealed record LocalNotification(int Id, string Title, string Text, DateTimeOffset Time)
{
    public string Channel { get; init; } = "";

    /// <summary>Comes back to the game when the player opens it by this message.</summary>
    public string? Data { get; init; }
}
