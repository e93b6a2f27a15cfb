namespace Engine.Devices;

/// <summary>A system that lets the player grant and revoke permissions while the program runs.</summary>
public interface IPermissionHost
{
    int ApiLevel { get; }

    bool IsGranted(string permission);

    /// <summary>Shows the system's question, and calls back on the main thread.</summary>
    void Request(string permission, Action<PermissionAnswer> callback);
}
