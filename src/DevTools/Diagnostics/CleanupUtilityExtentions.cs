using Engine.Content;

namespace Tilewind.DevTools.Diagnostics;

public static class CleanupUtilityExtentions
{
    /// <summary>Writes the installed content's folder as "Assets", and all separators as forward slashes.</summary>
    public static string PrunePath(this string path) =>
        path.Replace(ContentFolder.InstalledLocation, "Assets", StringComparison.Ordinal).Replace('\\', '/');
}
