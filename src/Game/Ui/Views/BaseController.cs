using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Ticks;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Ui.Views;

/// <summary>The base of screen and modal controllers. One instance of each class serves every showing.</summary>
public abstract class BaseController<TViewPresenter> : IController<TViewPresenter>, IControllerParams<IBaseViewParams>
    where TViewPresenter : class, IViewPresenter
{
    /// <summary>The objects that are ticked every frame while the view shows.</summary>
    protected readonly List<ITickable> _tickables = [];

    private readonly HashSet<ITickable> _ticking = [];
    private ITickSystem _tickSystem = null!;

    public event Action? OnClose;

    public event Action? Shown;

    public bool ClosedIntentionally { get; private set; }

    public IViewPresenter? GetView => View;

    public virtual bool ShouldHideHud => true;

    /// <summary>The view; null until it has been loaded.</summary>
    protected TViewPresenter? View { get; set; }

    protected IModalsBuilder ModalsBuilder { get; private set; } = null!;

    protected IScreensBuilder ScreensBuilder { get; private set; } = null!;

    protected IScreensManager ScreensManager { get; private set; } = null!;

    public virtual void Init(IContext context)
    {
        ModalsBuilder = context.Resolve<IModalsBuilder>();
        ScreensBuilder = context.Resolve<IScreensBuilder>();
        ScreensManager = context.Resolve<IScreensManager>();
        _tickSystem = context.Resolve<ITickSystem>();
    }

    public virtual void SetView(TViewPresenter? view) => View = view;

    public virtual void OnDiscard()
    {
    }

    public virtual void Destroy()
    {
        Unsubscribe();
        OnClose = null;
        Shown = null;
    }

    public virtual bool IsReady() => View.IsAlive();

    public virtual bool CanBypassTransition() => false;

    /// <summary>Receives the parameters of the request, once the view has loaded.</summary>
    public virtual void Setup(IBaseViewParams parameters)
    {
    }

    public virtual void SetWalletWidgetState(WalletWidgetState state)
    {
    }

    public virtual void DisposeContext()
    {
    }

    public virtual void Show()
    {
        if (!View.IsAlive())
        {
            QzvDebug.LogErrorFormat(LogCat.CoreViews, "Can't show not ready view {0}", typeof(TViewPresenter).Name);
        }
        else
        {
            Subscribe();
            View.Show();
            OnShow();
            Shown?.Invoke();
        }

        // A modal that is shown again while it is there must not run twice a frame.
        foreach (ITickable tickable in _tickables)
        {
            if (_ticking.Add(tickable))
                _tickSystem.Add(tickable);
        }
    }

    public virtual void OnPostShow()
    {
    }

    public virtual void Hide()
    {
        OnHide();
        foreach (ITickable tickable in _ticking)
            _tickSystem.Remove(tickable);

        _ticking.Clear();
        OnClose?.Invoke();
        if (View is null)
            return;

        Unsubscribe();
        View.Hide();
    }

    /// <summary>Called when the context's services can be resolved.</summary>
    protected virtual void OnContextInitialized()
    {
    }

    protected virtual void OnShow() => ClosedIntentionally = false;

    protected virtual void OnHide()
    {
    }

    /// <summary>Called when the player taps the view's close button.</summary>
    protected virtual void OnCloseButtonClicked()
    {
        ClosedIntentionally = true;
        View?.HideFromCloseButton();
    }

    /// <summary>Closes the view; for buttons other than the close button.</summary>
    protected virtual void OnCloseClicked()
    {
        Hide();
        PlayCloseFX();
    }

    private protected void UnsubscribeFromCloseButton()
    {
        if (View is not null)
            View.OnCloseButtonEvent -= OnCloseButtonClicked;
    }

    private static void PlayCloseFX() => AudioProxy.PlaySound("GenericButtonTap");

    private void Subscribe()
    {
        Unsubscribe();
        View!.OnCloseClicked += Hide;
        View.OnCloseButtonEvent += OnCloseButtonClicked;
    }

    private void Unsubscribe()
    {
        if (View is null)
            return;

        View.OnCloseClicked -= Hide;
        UnsubscribeFromCloseButton();
    }
}
