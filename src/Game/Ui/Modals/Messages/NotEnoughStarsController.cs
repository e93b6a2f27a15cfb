using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Meta.Flow;

namespace Tilewind.Ui.Modals.Messages;

/// <summary>Explains that stars come from levels, and leads on to the next one.</summary>
public sealed class NotEnoughStarsController : BaseModalsController<INotEnoughStarsViewPresenter>
{
    private IEventDispatcher _eventDispatcher = null!;
    private Action? _onClose;

    /// <param name="earnState">True if the player only asked about stars, false if a task needs more of them.</param>
    /// <param name="onClose">Runs after the close button has closed the modal.</param>
    public void Setup(bool earnState, Action? onClose)
    {
        _onClose = onClose;
        DoWhenReady(() =>
        {
            View!.ContinueButtonClicked -= OnContinueButtonClicked;
            View.ContinueButtonClicked += OnContinueButtonClicked;
            View.SetupTitle(earnState);
        });
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _eventDispatcher = context.Resolve<IEventDispatcher>();
    }

    protected override void OnCloseButtonClicked()
    {
        base.OnCloseButtonClicked();
        _onClose?.Invoke();
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (View is not null)
            View.ContinueButtonClicked -= OnContinueButtonClicked;
    }

    private void OnContinueButtonClicked()
    {
        HideModal();
        LevelFlowRequestedEvent request = _eventDispatcher.GetMessage<LevelFlowRequestedEvent>();
        request.Set(false, true);
        _eventDispatcher.TriggerEvent(request);
    }
}
