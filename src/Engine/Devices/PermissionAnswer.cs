namespace Engine.Devices;

public enum PermissionAnswer
{
    Granted,
    Denied,

    /// <summary>The player does not want to be asked again.</summary>
    DeniedForGood,
}
