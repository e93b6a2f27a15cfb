/*
 * Decides what becomes of screens that are no longer shown. HideAndDisposeScreen deals with the
 * one just left, DisposeAll with every record, and OnLowMemoryHandler with those that are neither
 * seen nor needed. All of them dispose through DisposeScreen, which takes the parts down, removes
 * the record from the dictionary given to the constructor and releases assets a little later. The
 * list of kept screens matters only to the first, as the other two dispose regardless of it.
 */
using Engine.Motion;
using FBConfig;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.App.Performance;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

/// <summary>Keeps the screens that were left for a quick return, or disposes of them.</summary>
internal sealed class ScreenDisposal(ScreensManager screens, OrderedDictionary<Type, ControllerView> records)
{
    /// <summary>After this time, the cover lifts even if textures of the next screen are still loading.</summary>
    public const double LongestTextureWaitSeconds = 5;

    /// <summary>
    /// Screens are kept by name, because the config lists them as strings and they are compared
    /// with ScreenType.ToString().
    /// </summary>
    private static readonly string[] s_screensKeptByDefault =
    [
        nameof(ScreenType.EpisodeScreen),
        nameof(ScreenType.LevelScreen),
        nameof(ScreenType.SideMapLevelScreen),
        nameof(ScreenType.SideMapScreen),
    ];

    private string[] _enableCachingForScreens = s_screensKeptByDefault;

    /// <summary>How the left screen disappears, as the last transition asked for it.</summary>
    public ScreenFadeOutParams FadeOut { get; set; }

    /// <summary>True from the moment a change begins to build its screen.</summary>
    public bool IsChanging { get; set; }

    public void KeepDefaultScreens() => _enableCachingForScreens = s_screensKeptByDefault;

    public void SetConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // Comparing with false lets a null set pass, so the config is read when no set of changes
        // is given and skipped only when the set lacks SystemConfig.
        if (updatedConfigs?.Contains(typeof(SystemConfig)) == false)
            return;

        SystemConfig systemConfig = config.TryGetDefaultFromDictionary<SystemConfig>();
        // Without a usable list, the current one stays in force.
        if (systemConfig.IsNull() || systemConfig.EnableCachingForScreensLength == 0)
        {
            string missing = systemConfig.IsNull() ? "systemConfig" : "EnableCachingForScreens";
            QzvDebug.LogError(LogCat.Config, $"EnableCachingForScreens is not found: {missing} is null ");
            return;
        }

        IEnumerable<int> indices = Enumerable.Range(0, systemConfig.EnableCachingForScreensLength);
        _enableCachingForScreens = [.. indices.Select(i => systemConfig.EnableCachingForScreens(i) ?? "")];
    }

    public async Task HideAndDisposeScreen(ControllerView? previous, ScreenType target)
    {
        // There is nothing to remove when no screen was left or when the target is of the same
        // type as the one left.
        if (previous is null || previous.ViewType == (int)target)
            return;

        // A fade shorter than one millisecond is skipped, and the screen is hidden without
        // waiting.
        if (FadeOut.FadeOutTimeInMillis >= 1)
            await FadeOutCurrentScreen(FadeOut, previous);

        // The player may have returned to the screen while it faded.
        if (!ReferenceEquals(previous, screens.CurrentView))
            HideAndDispose(previous, MemoryTracker.ShouldDisposeUnusedAssets(), hide: true);
    }

    public void DisposeAll()
    {
        // Disposing of a screen removes its record, so the loop needs a copy of the values.
        foreach (ControllerView record in records.Values.ToArray())
        {
            HideAndDispose(record, forceDispose: true, hide: false);
            record.Controller.Destroy();
        }

        records.Clear();
    }

    public void OnLowMemoryHandler()
    {
        // During a change the player may end up on either the target or the old screen, so both
        // are spared along with their groups.
        ScreenType[] needed = IsChanging
            ? [screens.GetTransitionTargetScreenType(), screens.GetPreviousScreenType()]
            : [screens.GetCurrentScreenType()];
        foreach (ControllerView record in records.Values.ToArray())
        {
            // A screen whose object is still active in the scene is spared even if it is not among
            // the needed ones, for example while it fades out.
            bool isSeen = record.ViewSceneObject.IsAlive() && record.ViewSceneObject.ActiveInHierarchy;
            if (!isSeen && !Array.Exists(needed, screen => IsInSameGroup(record, screen)))
                DisposeScreen(record, log: true);
        }

        screens.Assets.ReleaseAssets();
    }

    private async Task FadeOutCurrentScreen(ScreenFadeOutParams fadeOut, ControllerView record)
    {
        ScreenChange.UpdateFunnel("FadeOutCurrentScreen");
        // The old screen stays opaque until the new picture is complete or the time limit is
        // reached. Only then do the pause and the fade begin.
        await Frames.Until(GameScreen.ExpectCompletePicture(LongestTextureWaitSeconds));
        if (fadeOut.PreFadePauseTimeInMillis >= 1)
            await Frames.Delay(fadeOut.PreFadePauseTimeInMillis / 1000.0);

        double seconds = fadeOut.FadeOutTimeInMillis / 1000.0;
        await Tweens.Value(1, 0, seconds, alpha => record.View?.SetTransparency(alpha), screens).WithEase(Ease.Linear).Ended();
    }

    private void HideAndDispose(ControllerView record, bool forceDispose, bool hide)
    {
        if (hide)
            LogFailure("HIDE SCREEN EXCEPTION", record, record.Controller.Hide);

        // Unless disposal is forced, the screen stays in memory when the name of the manager's
        // previous screen is in the list.
        if (forceDispose || !_enableCachingForScreens.Contains(screens.GetPreviousScreenType().ToString()))
            DisposeScreen(record, log: false);
    }

    private void DisposeScreen(ControllerView record, bool log)
    {
        if (log)
            CrashLoggerService.Log($"Dispose screen: {(ScreenType)record.ViewType}");

        // An exception skips the remaining parts of this screen, but it is logged and the release
        // of assets is still scheduled.
        LogFailure("DISPOSE SCREEN EXCEPTION", record, () => DisposeParts(record));
        ReleaseAssetsSoon().Forget();
    }

    private void DisposeParts(ControllerView record)
    {
        record.Controller.GetView?.DisposeResources();
        record.Controller.DisposeContext();
        record.View?.DisposeContext();
        if (record.ViewSceneObject.IsAlive())
        {
            // The asset is unloaded by the object's name, so this comes before the object is
            // destroyed.
            screens.Assets.UnloadAsset(record.ViewSceneObject.Name);
            record.ViewSceneObject.Destroy();
        }

        // Records are keyed by the type of the controller, not by the type of the screen.
        records.Remove(record.Controller.GetType());
        ScreenType current = screens.GetCurrentScreenType();
        foreach (ISpecializedResourceManager manager in screens.ResourceManagers)
            manager.DisposeForScreen((ScreenType)record.ViewType, current);
    }

    private async Task ReleaseAssetsSoon()
    {
        // The release comes two frames later, and DisposeScreen does not wait for it.
        await Frames.Skip(2);
        screens.Assets.ReleaseAssets();
    }

    /// <summary>
    /// The same type always matches. Beyond that the controller is asked, if it is an
    /// IScreensController.
    /// </summary>
    private static bool IsInSameGroup(ControllerView record, ScreenType type) =>
        record.ViewType == (int)type || (record.Controller is IScreensController controller && controller.IsInSameGroup(type));

    /// <summary>The change goes on whatever becomes of the screen that is left.</summary>
    private static void LogFailure(string what, ControllerView record, Action call)
    {
        try
        {
            call();
        }
        catch (Exception failure)
        {
            string message = $"{what} : {failure.Message}\n{failure.StackTrace} on {record.Controller.GetType()}";
            QzvDebug.LogError(LogCat.Resources, message);
            CrashLoggerService.Log(message);
        }
    }
}
