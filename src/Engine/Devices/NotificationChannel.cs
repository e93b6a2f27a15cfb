namespace Engine.Devices;

/// <summary>A kind of message, with the way in which a phone announces it.</summary>
public sealed record NotificationChannel(string Id, string Name, string Description)
{
    /// <summary>0 for none, 2 for low, 3 for the default, 4 for high.</summary>
    public int Importance { get; init; } = 3;

    public bool EnablesLights { get; init; }

    public bool EnablesVibration { get; init; }

    public bool IsPublicOnLockScreen { get; init; }
}
