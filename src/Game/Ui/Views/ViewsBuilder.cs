/*
 * Turns a view type into an initialised controller and sees to its view. Subclasses set Manager
 * and call Register for a type, which stores a recipe in _viewsFactory that CreateView runs later.
 * The recipe gets the controller from the manager, calls Init, then attaches a ready view or a
 * cached one, or starts LoadView, so a controller can be returned before it has a view. The
 * overload with parameters builds on the same recipe and passes them on once the controller is
 * ready. Requests without a context use the default one.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Containers;

namespace Tilewind.Ui.Views;

/// <summary>Creates controllers by view type. Their views are attached as soon as they have loaded.</summary>
public abstract class ViewsBuilder<TViewType> : IViewsBuilder, IContextInitializable, IContextReleasable
    where TViewType : struct, Enum
{
    private readonly ViewsContext _context = new();
    private readonly ViewsFactory<TViewType> _viewsFactory = new();
    /// <summary>
    /// Keyed by parameter class as well as view type, so one view can be opened with different
    /// kinds of parameters. Filled on demand by CreateView.
    /// </summary>
    private readonly Factory<(TViewType View, Type Parameters), IControllerParams<IBaseViewParams>?> _viewsFactoryParams = new();
    private IContext? _defaultContext;

    /// <summary>
    /// The recipes read this when they run, not when they are registered, so Register may be called
    /// before it is set.
    /// </summary>
    protected IViewsManager Manager { get; set; } = null!;

    public virtual void InitializeByContext(IContext context)
    {
        _defaultContext = context;
        _context.RegisterContext(context);
    }

    /// <summary>Controllers made from now on take their services from this context.</summary>
    public void SetDefaultContext(IContext context) => _defaultContext = context;

    public virtual void ReleaseByContext(IContext context)
    {
        _defaultContext = null;
        _context.Releaser.ReleaseContext();
    }

    public bool IsRegistered(TViewType type) => _viewsFactory.IsRegistered(type);

    public IController? CreateView(TViewType type, IContext? context) => _viewsFactory.Create(type, context ?? _defaultContext);

    /// <summary>
    /// Gives null if the type is not registered to a TController, but the controller has been
    /// created and initialised by then.
    /// </summary>
    public TController? CreateView<TController>(TViewType type, IContext? context)
        where TController : class, IController =>
        CreateView(type, context) as TController;

    /// <summary>Creates a controller, which receives the parameters once its view has loaded.</summary>
    public TController? CreateView<TController, TParams>(TViewType type, TParams parameters, IContext? context)
        where TController : class, IController
        where TParams : IBaseViewParams
    {
        (TViewType, Type) key = (type, typeof(TParams));
        if (!_viewsFactoryParams.IsRegistered(key))
        {
            // The parameters arrive as an argument of the recipe and are not captured by it, so
            // later calls with the same key pass on their own.
            _viewsFactoryParams.Register<TParams, IContext>(key, (given, within) =>
            {
                var made = CreateView<TController>(type, within);
                if (made is not null)
                    WaitForControllerSetupAsync(made, given!).Forget();

                return made as IControllerParams<IBaseViewParams>;
            });
        }

        return _viewsFactoryParams.Create(key, parameters, context) as TController;
    }

    public virtual void Hide<TController>(TController ctrl)
        where TController : IController
    {
    }

    /// <summary>
    /// IControllerParams is contravariant, so a controller that takes a base class of TParams gets
    /// the parameters too. A controller without a fitting interface is left as it is.
    /// </summary>
    protected static async Task WaitForControllerSetupAsync<TParams>(
        IController ctrl, TParams parameters, CancellationToken cancellation = default)
    {
        await Frames.Until(ctrl.IsReady, cancellation);
        if (ctrl is IControllerParams<TParams> receiver)
            receiver.Setup(parameters);
    }

    /// <summary>Registers how a view's controller is made; a second registration replaces the first.</summary>
    protected void Register<TController, TViewPresenter>(TViewType type, Func<TViewPresenter>? viewConstructor = null)
        where TController : class, IController<TViewPresenter>, new()
        where TViewPresenter : class, IViewPresenter
    {
        _viewsFactory.Register<IContext>(type, context =>
        {
            // Null when neither the caller nor _defaultContext supplied a context, as after
            // ReleaseByContext. Throwing here comes before any controller is made.
            ArgumentNullException.ThrowIfNull(context);
            // A repeated request gets the same controller back, and Init runs on it again with the
            // context of that request.
            TController ctrl = Manager.GetOrCreateController<TController, TViewPresenter, TViewType>(type);
            ctrl.Init(context);
            // A ready view wins over a cached one, and loading comes last. The first two are
            // attached before the controller is returned; a loaded view may follow later.
            if (viewConstructor?.Invoke() is { } ready)
                AttachReadyView(type, ctrl, ready);
            else if (Manager.TryGetCachedView<TController, TViewPresenter, TViewType>(type, ctrl) is TViewPresenter cached)
                ctrl.SetView(cached);
            else
                LoadView<TController, TViewPresenter>(type, ctrl).Forget();

            return ctrl;
        });
    }

    /// <summary>Attaches a view that was in the scene before its controller.</summary>
    protected virtual void AttachReadyView<TController, TViewPresenter>(TViewType type, TController ctrl, TViewPresenter view)
        where TController : class, IController<TViewPresenter>, new()
        where TViewPresenter : class, IViewPresenter =>
        ctrl.SetView(view);

    /// <summary>Called when no view of that type could be made, so that a later request tries again.</summary>
    protected virtual void OnViewMissing(TViewType type)
    {
    }

    /// <summary>
    /// Nobody awaits this task, so the outcome reaches others only through OnViewMissing, the log
    /// and SetView.
    /// </summary>
    private async Task LoadView<TController, TViewPresenter>(TViewType type, TController ctrl)
        where TController : class, IController<TViewPresenter>, new()
        where TViewPresenter : class, IViewPresenter
    {
        TViewPresenter? view = null;
        try
        {
            view = await Manager.PreloadView<TController, TViewPresenter, TViewType>(type, ctrl);
        }
        finally
        {
            // In the finally block so that OnViewMissing is also called when PreloadView throws.
            // In that case the lines below don't run and SetView is not called.
            if (view is null)
                OnViewMissing(type);
        }

        if (view is null)
        {
            const string message = "Can't find view for type:{0} ctrl:{1} view:{2}";
            QzvDebug.LogErrorFormat(LogCat.CoreViews, message, type, typeof(TController).Name, typeof(TViewPresenter).Name);
        }

        // Runs with null as well, which tells the controller that loading ended without a view.
        ctrl.SetView(view);
    }
}
