/*
 * Gives a screen view a context that lives from Init to DisposeContext: InitializeContext creates
 * it and links it to the context passed in, and the base class is then initialized with the new
 * one. Outside that span Context is null.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

/// <summary>The base of screen views. Each screen has a context of its own.</summary>
public abstract class ScreensViewPresenter : ViewPresenter, IScreensViewPresenter
{
    protected new IContext? Context { get; private set; }

    public override void Init(IContext context)
    {
        Context = InitializeContext(context);
        base.Init(Context);
    }

    public override void DisposeContext()
    {
        // The hook runs first, while Context can still be used. Setting it to null afterwards
        // makes a second call release nothing.
        OnDisposingContext();
        Context?.Releaser.ReleaseContext();
        Context = null;
    }

    public void TransitionStarted() => OnTransitionStarted();

    public void TransitionCompleted() => OnTransitionCompleted();

    protected virtual IContext InitializeContext(IContext previousContext)
    {
        var context = new ScreenViewContext();
        // Subclasses get the context before it is registered with the previous one; keep this
        // order when overriding.
        OnContextInitialization(context);
        context.RegisterContext(previousContext);
        return context;
    }

    protected virtual void OnDisposingContext()
    {
    }
}
