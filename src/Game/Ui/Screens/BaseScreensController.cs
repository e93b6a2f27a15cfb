/*
 * Gives a screen controller a context of its own, made in the first Init and kept until
 * DisposeContext drops it. Init has to come before SetView, because the view is initialised with
 * that context. The transition calls run the controller's own hook first and then pass the news to
 * the view, if it is a ScreensViewPresenter.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

/// <summary>The base of screen controllers. Each screen has a context of its own.</summary>
public abstract class BaseScreensController<TViewPresenter> : BaseController<TViewPresenter>, IScreensController
    where TViewPresenter : class, IViewPresenter
{
    protected IContext? Context { get; private set; }

    private ScreensViewPresenter? ScreensView => View as ScreensViewPresenter;

    public override void Init(IContext context)
    {
        // A repeated Init ignores the context it is given and reuses the existing one, so services
        // are not registered again and OnContextInitialized runs once for each context.
        if (Context is not null)
        {
            base.Init(Context);
            return;
        }

        Context = InitializeContext(context);
        base.Init(Context);
        OnContextInitialized();
    }

    public override void SetView(TViewPresenter? view)
    {
        view?.Init(Context!);
        base.SetView(view);
    }

    public override void DisposeContext()
    {
        Context?.Releaser.ReleaseContext();
        Context = null;
    }

    public override void Hide()
    {
        base.Hide();
        ScreensBuilder.Hide(this);
    }

    public void TransitionStarted()
    {
        OnTransitionStarted();
        ScreensView?.TransitionStarted();
    }

    public void TransitionCompleted()
    {
        OnTransitionCompleted();
        ScreensView?.TransitionCompleted();
    }

    public virtual bool IsInSameGroup(ScreenType type) => false;

    public virtual void OnScreenCreated()
    {
    }

    protected virtual void OnTransitionStarted()
    {
    }

    protected virtual void OnTransitionCompleted()
    {
    }

    protected virtual IContext InitializeContext(IContext previousContext)
    {
        var context = new ScreenContext();
        // The screen's own services are added before the previous context is attached.
        OnInitializeByContext(context);
        context.RegisterContext(previousContext);
        return context;
    }

    /// <summary>Override to add services to the screen's own context.</summary>
    protected virtual void OnInitializeByContext(EngineContext context)
    {
    }
}
