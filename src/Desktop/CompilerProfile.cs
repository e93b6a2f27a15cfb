using System.Runtime;
using Engine.Storage;

namespace Tilewind.Desktop;

/// <summary>
/// Has the runtime compile, on another core, the methods that the previous start needed, before the game calls them.
/// </summary>
internal static class CompilerProfile
{
    /// <summary>Without a writable data folder there is no profile, and the game only starts more slowly.</summary>
    public static void Start(string? dataFolder)
    {
        try
        {
            ProfileOptimization.SetProfileRoot(
                dataFolder is null ? GameFolders.Data : Directory.CreateDirectory(dataFolder).FullName);
            ProfileOptimization.StartProfile("start.profile");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // The game reports the folder when it first fails to save.
        }
    }
}
