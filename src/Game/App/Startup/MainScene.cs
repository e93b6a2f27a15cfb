/*
 * Builds the scene from two templates and adds a root object with the components that run the
 * game. The loading screen is copied into the scene first, then the root gets its helper
 * components and finally the AppController, whose callback links it with the managers found in the
 * scene.
 */
using Tilewind.App.AsyncCommands;
using Tilewind.App.Performance;
using Tilewind.Backend.BrainCloud;
using Tilewind.Content.Remote;
using Tilewind.Ui.Loading;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Popups;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Transitions;
using Tilewind.Ui.Views;

namespace Tilewind.App.Startup;

/// <summary>The one scene of the game; everything else is a screen in it.</summary>
public static class MainScene
{
    public const string Name = "Main";

    private const string TemplateName = "MainScene";
    private const string LoadingScreenName = "LoadingScreen";

    /// <summary>Creates the scene and its root, which starts the game.</summary>
    public static void Build()
    {
        // Both templates must exist under the names above; a missing one is not handled here.
        SceneObject scene = Templates.Copy(Templates.Get(TemplateName)!);
        scene.Name = Name;
        SceneObject loading = Templates.Copy(Templates.Get(LoadingScreenName)!, scene.Transform, active: true);

        // The loading screen fades out over the first screen.
        loading.Get<UiCanvas>()!.Order = CanvasOrder.Modals - 1;
        var root = new SceneObject("App", scene.Transform);
        // Kept in a variable, because the controller gets this same tracker below.
        FPSTracker frames = root.Add<FPSTracker>();
        root.Add<AsyncCommandManager>();
        root.Add<AsyncCommandGenerator>();
        root.Add<BrainCloudManager>();
        root.Add<AssetDownloadManager>();
        // Added last, when the other components are already on the root.
        root.Add<AppController>(app =>
        {
            app._screensManager = scene.GetInChildren<ScreensManager>()!;
            app._modalsManager = scene.GetInChildren<ModalsManager>()!;
            app._transitionManager = scene.GetInChildren<TransitionManager>()!;
            // The only one of these lookups that may find nothing; the others are taken to be part
            // of the templates.
            app._curtain = scene.GetInChildren<AnimatorShowable>();
            app._loadingScreenViewPresenter = loading.Get<LoadingViewPresenter>()!;
            app._popupManager = scene.GetInChildren<PopupManager>()!;
            app._fpsTracker = frames;
        });
    }
}
