using Tilewind.App.Contexts;
using Tilewind.Core.Components;

namespace Tilewind.Ui;

/// <summary>A UI component that resolves its services from the root context as soon as that exists.</summary>
public abstract class ContextedUiBehaviour : QzvComponent
{
    private static readonly ProcessValue<IContext?> s_context = new(null, endsWithScene: true);
    private static readonly ProcessValue<Action?> s_contextProvided = new(null, endsWithScene: true);

    private bool _isInitialized;

    protected static IContext? Context => s_context.Value;

    protected bool Initialized => _isInitialized;

    /// <summary>Sets or clears the root context, and initialises the components that wait for it.</summary>
    public static void SetupRootContext(IContext? context)
    {
        s_context.Value = context;
        if (context is not null)
            s_contextProvided.Value?.Invoke();
    }

    protected override void OnCreated()
    {
        if (!_isInitialized && Context is { } context)
            InitializeWith(context);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        s_contextProvided.Value -= LazyInit;
        UnInitWithContextInternal(Context);
    }

    /// <summary>Initialises the component now or when there is a context. Methods that need services call it first.</summary>
    protected virtual void LazyInit()
    {
        s_contextProvided.Value -= LazyInit;
        if (_isInitialized)
            return;

        if (Context is { } context)
            InitializeWith(context);
        else
            s_contextProvided.Value += LazyInit;
    }

    /// <summary>Resolves the services; runs once, unless it fails.</summary>
    protected abstract void InitWithContextInternal(IContext context);

    /// <summary>
    /// Releases what the component holds. It also runs when the component was never initialised, and may run again.
    /// </summary>
    protected virtual void UnInitWithContextInternal(IContext? context)
    {
    }

    private void InitializeWith(IContext context)
    {
        InitWithContextInternal(context);
        _isInitialized = true;
    }
}
