namespace Engine.Devices;

/// <summary>Whether the game may read the gallery.</summary>
public enum MediaPermission
{
    Denied = 0,
    Granted = 1,
    ShouldAsk = 2,
}
