/*
 * Connects the level screen with one of two level controllers, the ordinary one or the one for
 * side maps. OnContextInitialization registers the shared services, then OnContextInitialized adds
 * both controllers to the screen object, chooses one and initializes it. From then on, showing,
 * hiding and the loaded check go to CurrentLevelController alone.
 */
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Levels.Play;
using Tilewind.Levels.Play.MainMap;
using Tilewind.Levels.SideMap;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Episodes;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.Screens;

/// <summary>Hands the current level to the level controller that matches the screen type.</summary>
public sealed class LevelScreenCombinedViewPresenter : ScreensViewPresenter, ILevelViewPresenter
{
    public const string LevelScreenName = "LevelScreen";

    [Authored]
    internal Transform? _levelScreen;

    private readonly LevelHolder _levelHolder = new();
    private Match3ResourceProvider? _match3ResourceProvider;
    private IScreensManager? _screensManager;
    private LevelController? _levelController;
    private SideMapEventLevelController? _levelControllerSideMap;
    private IConfig _config = null!;

    public LevelControllerBase? CurrentLevelController { get; private set; }

    /// <summary>
    /// Before a controller is chosen the comparison is null == true, which gives false, so the
    /// screen counts as not loaded.
    /// </summary>
    public bool IsLevelLoaded() => CurrentLevelController?.IsLevelInitialized() == true;

    /// <summary>
    /// Needs the provider made in OnContextInitialization, so the context must be set up first.
    /// DisposeResources accepts a missing provider.
    /// </summary>
    public override void CacheResources(IResourceCache resourceCache) => _match3ResourceProvider!.CacheResources(resourceCache);

    public override void DisposeResources() => _match3ResourceProvider?.DisposeResources();

    public override void DisposeContext()
    {
        base.DisposeContext();
        // Both controllers are disposed, not just the current one, since each initialization may
        // have chosen a different one.
        _levelControllerSideMap.OrNull()?.DisposeContext();
        _levelController.OrNull()?.DisposeContext();
    }

    protected override void OnContextInitialization(EngineContext context)
    {
        // The provider is kept when the view is initialized again, but it is registered anew with
        // each context.
        _match3ResourceProvider ??= new Match3ResourceProvider();
        context.AddServiceToRegister(_match3ResourceProvider);
        context.AddServiceToRegister(_levelHolder);
    }

    protected override void OnContextInitialized(IContext context)
    {
        // Uses the transform assigned by the template and searches by name only if that is
        // missing.
        _levelScreen ??= Transform.Find(LevelScreenName)!;
        SceneObject screen = _levelScreen.SceneObject;
        screen.SetActive(false);
        _screensManager ??= context.Resolve<IScreensManager>();
        // Created once and reused, so repeated initialization doesn't pile up controllers on the
        // screen object.
        _levelController ??= screen.Add<LevelController>();
        _levelControllerSideMap ??= screen.Add<SideMapEventLevelController>();
        _config = context.Resolve<IConfig>();
        base.OnContextInitialized(context);
        // The choice is made anew at each initialization. During a change to SideMapLevelScreen
        // the target screen decides, so the side map controller is taken although the old screen
        // is still current. Only the chosen controller receives Init.
        CurrentLevelController = IsForSideMap(_screensManager) ? _levelControllerSideMap : _levelController;
        CurrentLevelController.Init(context);
    }

    protected override void OnShow()
    {
        base.OnShow();
        Gestures.YieldsToUi = false;
        // OnContextInitialized must have run by now, as a missing controller isn't tolerated here,
        // while OnHide accepts one.
        CurrentLevelController!.OnShow();
    }

    protected override void OnHide()
    {
        base.OnHide();
        CurrentLevelController?.OnHide();
    }

    protected override void OnTransitionCompleted()
    {
        base.OnTransitionCompleted();
        // Music starts only if a scene is set, the configuration has a row for it and that row
        // names a track. If any of these is missing, no music is requested here.
        if (IEpisodicScenesManager.SceneToLoad is { } scene
            && _config.Get<ScenesConfig>() is { } scenes
            && scenes.TryGetValue(scene, out ScenesConfig row)
            && !string.IsNullOrEmpty(row.LevelMusicId))
            AudioProxy.TryPlayMusic(row.LevelMusicId, loop: true);
    }

    /// <summary>
    /// Whether the level belongs to a side map. During a screen change, the old screen still counts as the current one.
    /// </summary>
    private static bool IsForSideMap(IScreensManager screens) => ScreenType.SideMapLevelScreen
        == (screens.IsTransitionInProgress ? screens.GetTransitionTargetScreenType() : screens.GetCurrentScreenType());
}
