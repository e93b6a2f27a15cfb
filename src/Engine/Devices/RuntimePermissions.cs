using Engine.Loop;

namespace Engine.Devices;

/// <summary>The permissions that a phone grants at run time.</summary>
public static class RuntimePermissions
{
    private static readonly ProcessValue<IPermissionHost?> s_host = new(null);

    /// <summary>Null on a desktop, which needs no permission.</summary>
    public static IPermissionHost? Host
    {
        get => s_host.Value;
        set => s_host.Value = value;
    }
}
