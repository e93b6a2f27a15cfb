/*
 * Decides whether a screen that was left stays loaded for a quick return or is disposed of.
 * HideAndDisposeScreen runs beside the change: it fades the old view if a fade is set, then hides
 * it and, where caching doesn't apply, disposes of it. Low memory and the manager's destruction
 * disregard the list of cached screens. All these paths meet in DisposeScreen, which takes the
 * record out of ControllerViewMap and has the unused assets released shortly after.
 */
using Engine.Motion;
using FBConfig;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.App.Performance;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Core.Culling;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

// Keeps the previous screens for a quick return, or disposes of them.
public sealed partial class ScreensManager
{
    private static readonly string[] s_screensKeptByDefault =
    [
        nameof(ScreenType.EpisodeScreen),
        nameof(ScreenType.LevelScreen),
        nameof(ScreenType.SideMapLevelScreen),
        nameof(ScreenType.SideMapScreen),
    ];

    /// <summary>
    /// Compared with ScreenType.ToString(), so the names must match the enum exactly, including
    /// case. The defaults hold until a config supplies others.
    /// </summary>
    private string[] _enableCachingForScreens = s_screensKeptByDefault;

    /// <summary>Takes over a view that was in the scene before its controller.</summary>
    public void CacheScreenView<TController, TViewPresenter>(ScreenType type, TViewPresenter viewPresenter, TController ctrl)
        where TController : class, IController
        where TViewPresenter : class, IViewPresenter
    {
        // The record needs the scene object, because disposal unloads and destroys it from there.
        // A view without one is only logged.
        if (viewPresenter is IViewSceneObject view)
            RecordOf(ctrl, (int)type).SetView(view.SceneObject, viewPresenter);
        else
            QzvDebug.LogError(LogCat.Resources, $"The view {viewPresenter.GetType()} of {type} is no part of the scene");
    }

    public void SetConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // A null set passes this test and the config is read; only a set that lacks SystemConfig
        // ends the call.
        if (updatedConfigs?.Contains(typeof(SystemConfig)) == false)
            return;

        SystemConfig systemConfig = config.TryGetDefaultFromDictionary<SystemConfig>();
        // An empty list is treated like a missing one: the names in use stay.
        if (systemConfig.IsNull() || systemConfig.EnableCachingForScreensLength == 0)
        {
            string missing = systemConfig.IsNull() ? "systemConfig" : "EnableCachingForScreens";
            QzvDebug.LogError(LogCat.Config, $"EnableCachingForScreens is not found: {missing} is null ");
            return;
        }

        IEnumerable<int> indices = Enumerable.Range(0, systemConfig.EnableCachingForScreensLength);
        _enableCachingForScreens = [.. indices.Select(i => systemConfig.EnableCachingForScreens(i) ?? "")];
    }

    protected override void OnDestroyed()
    {
        // Both sources of outside calls are cut off first, so that neither acts on records that
        // are being disposed of.
        Config.Config.OnConfigUpdated -= SetConfig;
        MemoryAdviceApi.UnRegisterMemoryStateWarn(OnLowMemoryHandler);
        // A copy is walked, because disposal removes records from the map.
        foreach (ControllerView record in ControllerViewMap.Values.ToArray())
        {
            HideAndDispose(record, forceDispose: true, hide: false);
            record.Controller.Destroy();
        }

        // A disposal that failed halfway may have left its record behind, as its exception is only
        // logged.
        ControllerViewMap.Clear();
        foreach (ISpecializedResourceManager manager in _resourceManagers)
            manager.Reset();

        _resourceManagers.Clear();
        _currentControllerView = null;
        base.OnDestroyed();
    }

    private async Task HideAndDisposeScreen(ControllerView? previous, ScreenType target)
    {
        // There is nothing to leave at the first screen. On a reload the previous type equals the
        // target, and going on could dispose of the screen just shown.
        if (previous is null || previous.ViewType == (int)target)
            return;

        if (_screenFadeOutParams.FadeOutTimeInMillis >= 1)
            await FadeOutCurrentScreen(_screenFadeOutParams, previous);

        // The player may have returned to the screen while it faded.
        if (!ReferenceEquals(previous, _currentControllerView))
            HideAndDispose(previous, MemoryTracker.ShouldDisposeUnusedAssets(), hide: true);
    }

    private async Task FadeOutCurrentScreen(ScreenFadeOutParams fadeOut, ControllerView record)
    {
        UpdateFunnel("FadeOutCurrentScreen");
        // The old view stays opaque until the next screen's picture is complete or the wait runs
        // out, so that the fade doesn't reveal a half-loaded screen.
        await Frames.Until(GameScreen.ExpectCompletePicture(LongestTextureWait));
        if (fadeOut.PreFadePauseTimeInMillis >= 1)
            await Frames.Delay(fadeOut.PreFadePauseTimeInMillis / 1000.0);

        // The tween takes seconds: a setting of 250 becomes 0.25.
        double seconds = fadeOut.FadeOutTimeInMillis / 1000.0;
        await Tweens.Value(1, 0, seconds, alpha => record.View?.SetTransparency(alpha), this).WithEase(Ease.Linear).Ended();
    }

    /// <summary>
    /// A Hide that throws is logged and doesn't prevent the disposal. With forceDispose, the list
    /// of cached screens isn't consulted.
    /// </summary>
    private void HideAndDispose(ControllerView record, bool forceDispose, bool hide)
    {
        if (hide)
            LogFailure("HIDE SCREEN EXCEPTION", record, record.Controller.Hide);

        if (forceDispose || !_enableCachingForScreens.Contains(_previousScreenType.ToString()))
            DisposeScreen(record, log: false);
    }

    private void DisposeScreen(ControllerView record, bool log)
    {
        if (log)
            CrashLoggerService.Log($"Dispose screen: {(ScreenType)record.ViewType}");

        // The assets are released even if one of the parts fails to be disposed of.
        LogFailure("DISPOSE SCREEN EXCEPTION", record, () => DisposeParts(record));
        ReleaseAssetsSoon().Forget();
    }

    private void DisposeParts(ControllerView record)
    {
        // The view's resources and both contexts go while the scene object still exists. Its name
        // is needed for unloading, so Destroy comes last.
        record.Controller.GetView?.DisposeResources();
        record.Controller.DisposeContext();
        record.View?.DisposeContext();
        if (record.ViewSceneObject.IsAlive())
        {
            AssetsManager.UnloadAsset(record.ViewSceneObject.Name);
            record.ViewSceneObject.Destroy();
        }

        // The map is keyed by controller type. Without this, a later visit would find the disposed
        // record.
        ControllerViewMap.Remove(record.Controller.GetType());
        ScreenType current = GetCurrentScreenType();
        foreach (ISpecializedResourceManager manager in _resourceManagers)
            manager.DisposeForScreen((ScreenType)record.ViewType, current);
    }

    private async Task ReleaseAssetsSoon()
    {
        // The release comes two frames after the disposal and isn't awaited, so callers that
        // dispose of several screens in a loop aren't held up.
        await Frames.Skip(2);
        AssetsManager.ReleaseAssets();
    }

    private void OnLowMemoryHandler()
    {
        // During a change both the next screen and the one being left are needed, since a failure
        // returns to the old one. Otherwise the current screen is enough.
        ScreenType[] needed =
            _showingInProgress ? [_nextScreen, _previousScreenType] : [GetCurrentScreenType()];
        foreach (ControllerView record in ControllerViewMap.Values.ToArray())
        {
            // A view that is still active is spared even if its screen isn't needed, such as one
            // that is fading out.
            bool isSeen = record.ViewSceneObject.IsAlive() && record.ViewSceneObject.ActiveInHierarchy;
            if (!isSeen && !Array.Exists(needed, screen => IsInSameGroup(record, screen)))
                DisposeScreen(record, log: true);
        }

        AssetsManager.ReleaseAssets();
    }

    /// <summary>
    /// Matches the exact type, or whatever the controller itself counts as its group, so related
    /// screens survive a low memory warning together.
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
