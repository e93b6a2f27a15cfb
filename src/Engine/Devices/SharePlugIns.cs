using Engine.Loop;

namespace Engine.Devices;

/// <summary>The share plug-ins that the host has. A desktop has none.</summary>
public static class SharePlugIns
{
    private static readonly ProcessValue<Func<string, ISharePlugIn?>?> s_source = new(null);

    /// <param name="source">Finds a plug-in by the name of its class.</param>
    public static void Connect(Func<string, ISharePlugIn?> source) => s_source.Value = source;

    public static ISharePlugIn? Find(string className) => s_source.Value?.Invoke(className);
}
