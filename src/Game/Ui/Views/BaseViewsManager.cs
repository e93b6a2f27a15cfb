/*
 * Hands out one controller per class and ties it to a view, which is a copy of a loaded template.
 * InitializeByContext has to run first, since it resolves the services that find and load views.
 * GetOrCreateController fills ControllerViewMap; TryGetCachedView looks for a living scene object
 * with the right template name, and callers turn to PreloadView when there is none. On success
 * both end in Attach, which stores object and presenter in the controller's ControllerView.
 * Destroying the manager destroys the controllers and empties the map.
 */
using System.Collections;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Content;
using Tilewind.Core.Components;
using Tilewind.Core.Containers;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Ui.Views;

/// <summary>Keeps one controller of each class, and one scene object of each template that shows them.</summary>
public abstract class BaseViewsManager : QzvComponent, IContextInitializable, IViewsManager, ICoroutineExecutor
{
    /// <summary>Covers the screen where no transition does.</summary>
    [Authored]
    internal AnimatorShowable? Curtain;

    private IViewsResources _viewResources = null!;

    /// <summary>The parent of new views; with null they become roots of the scene.</summary>
    public Transform? RootTransform { get; set; }

    /// <summary>
    /// Keyed by the controller's runtime class. Several records may hold the same scene object, as
    /// views can share a template.
    /// </summary>
    protected OrderedDictionary<Type, ControllerView> ControllerViewMap { get; } = [];

    protected IResourceCacheHandle ResourceCache { get; private set; } = null!;

    protected IAssetsManager AssetsManager { get; private set; } = null!;

    public virtual void InitializeByContext(IContext context)
    {
        AssetsManager = context.Resolve<IAssetsManager>();
        _viewResources = context.Resolve<IViewsResources>();
        ResourceCache = context.Resolve<IResourceCacheHandle>();
    }

    public IViewPresenter? TryGetCachedView<TController, TViewPresenter, TViewType>(TViewType type, TController ctrl)
        where TController : IController
        where TViewPresenter : class, IViewPresenter
        where TViewType : struct, Enum
    {
        string? name = FindPrefabName(type);
        // The object may have been made for another controller: ViewsResources gives LevelScreen
        // and SideMapLevelScreen the same LevelCanvas, so the second finds the first one's object.
        // The result is also null when that object has no TViewPresenter.
        return FindInScene(name) is { } found ? Attach<TViewPresenter>(RecordOf(ctrl, type.ToInt()), found) : null;
    }

    public async Task<TViewPresenter?> PreloadView<TController, TViewPresenter, TViewType>(TViewType type, TController ctrl)
        where TController : IController
        where TViewPresenter : class, IViewPresenter
        where TViewType : struct, Enum
    {
        string? name = FindPrefabName(type);
        // Clears the mark of an earlier failure, so that callers wait again while this attempt
        // runs.
        RecordOf(ctrl, type.ToInt()).HasNoView = false;
        IAssetLoaded<SceneObject>? loaded = null;
        try
        {
            loaded = await AssetsManager.LoadAsync<SceneObject>(name);
        }
        finally
        {
            // Runs when LoadAsync throws, too; loaded is then still null, so the record is marked
            // before the exception goes on.
            RecordOf(ctrl, type.ToInt()).HasNoView = loaded?.Get() is null;
        }

        // The game may have ended or begun again while the view was loading.
        if (!this.IsAlive())
            return null;

        if (loaded?.Get() is { } template)
            return CreateView<TController, TViewPresenter>(template, type.ToInt(), ctrl);

        QzvDebug.LogErrorFormat(LogCat.CoreViews, "Can't find view for type:{0} name:{1}", type, name);
        return null;
    }

    public TController GetOrCreateController<TController, TViewPresenter, TViewType>(One<TViewType> type)
        where TController : IController, new()
        where TViewPresenter : class, IViewPresenter
        where TViewType : struct, Enum
    {
        int viewType = type.Value.ToInt();
        if (!ControllerViewMap.TryGetValue(typeof(TController), out ControllerView? known))
        {
            known = new ControllerView(new TController(), viewType);
            ControllerViewMap.Add(typeof(TController), known);
        }
        else if (known.ViewType != viewType)
        {
            // Only the number in the record changes; the controller and any view it has are kept.
            const string message =
                "Controller {0} is already registered with {1} view type. It will be replaced to {2} view type";
            QzvDebug.LogErrorFormat(LogCat.CoreViews, message, typeof(TController).Name, known.ViewType, viewType);
            known.ViewType = viewType;
        }

        return (TController)known.Controller;
    }

    public Routine? StartCoroutine(IEnumerator routine) => StartRoutine(routine);

    public void StopCoroutine(Routine? routine) => StopRoutine(routine);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The array is a snapshot, so the loop stays valid if a controller's Destroy changes the
        // map.
        foreach (ControllerView record in ControllerViewMap.Values.ToArray())
            record.Destroy();

        ControllerViewMap.Clear();
    }

    /// <summary>Called after a view was put into the scene.</summary>
    protected virtual void PostInstantiatedView(IController ctrl, SceneObject rootGo)
    {
    }

    /// <summary>The record of the controller's class.</summary>
    protected ControllerView RecordOf(IController ctrl, int viewType)
    {
        // A controller that did not come from GetOrCreateController gets its record here on first
        // use. If the class has a record already, viewType is ignored.
        if (!ControllerViewMap.TryGetValue(ctrl.GetType(), out ControllerView? record))
            ControllerViewMap[ctrl.GetType()] = record = new ControllerView(ctrl, viewType);

        return record;
    }

    /// <summary>
    /// Stores the object even if it lacks a TViewPresenter. The record's IsReady is then true, as
    /// it checks just the object, while View is null and HasNoView is true.
    /// </summary>
    private static TViewPresenter? Attach<TViewPresenter>(ControllerView record, SceneObject sceneObject)
        where TViewPresenter : class, IViewPresenter
    {
        var view = sceneObject.Get<TViewPresenter>();
        record.SetView(sceneObject, view);
        record.HasNoView = view is null;
        return view;
    }

    private string? FindPrefabName<TViewType>(TViewType type)
        where TViewType : struct, Enum
    {
        // An enum other than ScreenType is read as ModalsType by its number, so a view type has to
        // be one of these two.
        string? name = type is ScreenType screen
            ? _viewResources.GetPrefabName(screen)
            : _viewResources.GetPrefabName((ModalsType)type.ToInt());
        if (name is null)
            QzvDebug.LogError(LogCat.CoreViews, $"Can't find prefab name for type:{type}");

        return name;
    }

    /// <summary>
    /// Destroyed objects don't match, because IsPrefabNameEquals checks that the object is alive.
    /// Among several matches the earliest record wins.
    /// </summary>
    private SceneObject? FindInScene(string? prefabName) =>
        ControllerViewMap.Values.FirstOrDefault(record => record.IsPrefabNameEquals(prefabName))?.ViewSceneObject;

    private TViewPresenter? CreateView<TController, TViewPresenter>(SceneObject template, int viewType, TController ctrl)
        where TController : IController
        where TViewPresenter : class, IViewPresenter
    {
        // Looks again after loading: when two controllers load the same template at once, the
        // first to finish makes the copy and the second takes it over.
        SceneObject? view = FindInScene(template.Name);
        if (view is null)
        {
            view = Templates.Copy(template, RootTransform);
            PostInstantiatedView(ctrl, view);
            // Comes after PostInstantiatedView and leaves the new copy inactive until it is shown.
            // A reused object skips these steps and keeps its current state.
            view.SetActive(false);
        }

        return Attach<TViewPresenter>(RecordOf(ctrl, viewType), view);
    }
}
