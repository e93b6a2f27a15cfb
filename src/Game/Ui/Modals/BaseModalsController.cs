/*
 * Carries a modal from its context to its view, onto the screen and off again. Init resolves the
 * services and keeps the context until SetView hands it to the view. ShowModal passes the modal to
 * ModalsBuilder; OnPostShow takes the gestures, and OnHide starts the wait that gives them back.
 * Actions that come before the view are held until TriggerDoWhenReady.
 */
using Tilewind.App;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals;

public abstract class BaseModalsController<TViewPresenter> : BaseController<TViewPresenter>, IModalsController<TViewPresenter>
    where TViewPresenter : class, IViewPresenter
{
    /// <summary>The context, kept until the view has loaded.</summary>
    private IContext? _context;

    private Action? _cachedDoWhenReadyAction;
    private IVibrationsWrapper? _vibrations;

    public override bool ShouldHideHud => false;

    public virtual bool MustBeAnswered => false;

    protected ICoroutineExecutor CoroutineExecutor { get; private set; } = null!;

    protected IModalsViewPresenter? ModalsView => View as IModalsViewPresenter;

    /// <summary>False lets gestures through that begin on the interface.</summary>
    protected virtual bool UseGestureUICompatibility => true;

    public override void Init(IContext context)
    {
        base.Init(context);
        // A context that still waits for its view means Init has done its work. Once SetView has
        // used it up, another Init resolves the services again.
        if (_context is not null)
            return;

        OnInitializeByContext(context);
        OnContextInitialized();
        _context = context;
        // Assigned last, so during a first Init the two hooks above still find it null.
        CoroutineExecutor = context.Resolve<ICoroutineExecutor>();
    }

    public override void SetView(TViewPresenter? view)
    {
        // Once a view is set, another is taken only after a new Init, because the first one used
        // up the context.
        if (view is null || (View is not null && _context is null))
            return;

        view.Init(_context!);
        _context = null;
        base.SetView(view);
        OnSetView();
    }

    public bool IsVisible() => View?.IsVisible() == true;

    public virtual void ShowModal(
        ShowMode showMode = ShowMode.Immediate, ModalSetupParamsBase? setupParams = null, bool playHaptic = true)
    {
        if (playHaptic)
            _vibrations?.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);

        ModalsBuilder.Show(this, null, showMode, setupParams);
    }

    public override void Hide() => HideModal();

    /// <summary>Receives the parameters that the opener passed, or null.</summary>
    public virtual void Setup(ModalSetupParamsBase? setupParams)
    {
    }

    public void TriggerDoWhenReady()
    {
        Action? waiting = _cachedDoWhenReadyAction;
        // Cleared before the call, so that an action registered while the others run is not wiped
        // and none of them runs twice.
        _cachedDoWhenReadyAction = null;
        waiting.SafeInvoke();
    }

    public override void OnPostShow()
    {
        base.OnPostShow();
        ModalGestures.Current.Take(this, UseGestureUICompatibility);
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        _cachedDoWhenReadyAction = null;
    }

    protected virtual void OnSetView()
    {
    }

    protected virtual void HideModal()
    {
        // Calls the base directly, since this class's own Hide leads back here and would recurse.
        base.Hide();
        ModalsBuilder.Hide(this);
        OnPostHide();
    }

    protected virtual void OnPostHide()
    {
    }

    protected virtual void PlayOpenningSound() => AudioProxy.PlaySound("GenericPopupAppearing");

    /// <summary>
    /// The vibrations may be absent; ShowModal then skips the haptic.
    /// </summary>
    protected virtual void OnInitializeByContext(IContext context) =>
        _vibrations = context.Resolve<IVibrationsWrapper?>(allowNull: true);

    /// <summary>Runs the action now, or just before the modal shows if its view is still loading.</summary>
    protected void DoWhenReady(Action? action)
    {
        // Adding joins the delegates, so waiting actions later run in the order they were
        // registered.
        if (View is null)
            _cachedDoWhenReadyAction += action;
        else
            action.SafeInvoke();
    }

    protected override void OnShow()
    {
        base.OnShow();
        PlayOpenningSound();
    }

    protected override void OnHide()
    {
        base.OnHide();
        UnsubscribeFromCloseButton();
        GiveGesturesBack().Forget();
    }

    /// <summary>
    /// Restores gestures after a delay, so that a second tap on a closing modal does not reach what is behind it.
    /// </summary>
    private async Task GiveGesturesBack()
    {
        // Without a view IsVisible is false, so the wait can't hang on a missing one.
        await Frames.Until(() => !IsVisible());
        ModalGestures.Current.GiveBack(this);
    }
}
