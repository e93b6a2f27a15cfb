using System.Runtime;
using System.Runtime.CompilerServices;
using Engine.Devices;
using Engine.Loop;
using Engine.Storage;
using Tilewind.Backend;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Meta.Social.Chatting;

namespace Tilewind.Desktop;

/// <summary>Gets code ready on other cores before the main thread calls it.</summary>
/// <remarks>
/// Even a precompiled method has to be bound, and its types loaded, before its first call, and a modal that opens for the first
/// time calls hundreds of them. The runtime does that ahead for the methods that the previous run has left in a profile. The
/// start alone fills a profile, which holds 16,384 methods, so play has a second one. What is slowest at its first use is
/// prepared in every run, since the previous one may not have come that far: first code, then templates.
/// </remarks>
internal static class CodeWarmUp
{
    /// <summary>The first screen still loads code and pages in these frames, and would wait for the same locks.</summary>
    private const int FirstScreenFrames = 10;

    /// <summary>With less room on the disk, profiles could take what the next save needs.</summary>
    private const long LeastFreeBytes = 64 << 20;

    private const string StartProfile = "start.profile";
    private const string PlayProfile = "play.profile";

    /// <summary>Their static fields are lookup tables and patterns that take a frame's time to build.</summary>
    private static readonly Type[] s_slowToInitialize =
        [typeof(ChatTexts), typeof(TileStateExtensions), typeof(GoalTypeExtensions)];

    /// <summary>
    /// Without a writable data folder, or on a nearly full disk, there is no profile, and the game only starts more slowly.
    /// </summary>
    public static void BeginStart()
    {
        try
        {
            string folder = Directory.CreateDirectory(GameFolders.Data).FullName;
            if (new DriveInfo(folder).AvailableFreeSpace < LeastFreeBytes)
            {
                File.Delete(Path.Combine(folder, StartProfile));
                File.Delete(Path.Combine(folder, PlayProfile));
                return;
            }

            ProfileOptimization.SetProfileRoot(folder);
            ProfileOptimization.StartProfile(StartProfile);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException)
        {
            // The game reports the folder when it first fails to save.
        }
    }

    public static async Task BeginPlayAfterLoadingAsync()
    {
        // The loading screen asks for unseen frames for as long as it is opaque.
        await Frames.Until(static () => Device.RunsUnseenFrames, Frames.BeyondScene);
        await Frames.Until(static () => !Device.RunsUnseenFrames, Frames.BeyondScene);

        // The runtime first saves the start's profile, for up to 0.1 s. Code that is new to the main thread would wait for that,
        // so it happens while the loading screen still stands.
        ProfileOptimization.StartProfile(PlayProfile);
        await Frames.Skip(FirstScreenFrames, Frames.BeyondScene);
        await Task.Run(BeginPlay);
        await TemplateWarmUp.RunAsync();
    }

    private static void BeginPlay()
    {
        foreach (Type type in s_slowToInitialize)
            RuntimeHelpers.RunClassConstructor(type.TypeHandle);

        TableWarmUp.Run();
        BackendWarmUp.PrepareRecords();
    }
}
