/*
 * Switches a body object on or off when an event names this counter's widget flag, after the delay
 * that the event carries. The context hooks add and remove the two handlers, which share one
 * pending change. A coming screen drops that change and hides the body.
 */
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Ui;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Hud;

/// <summary>Shows a counter above a modal for as long as that asks for it.</summary>
public sealed class TemporaryCounter : ContextedUiBehaviour
{
    [Authored]
    internal SceneObject _bodyHolder = null!;

    [Authored]
    internal TopBarController.Widgets _widget;

    private IEventDispatcher? _eventDispatcher;
    private IScreensManager _screensManager = null!;
    private Tween? _pendingChange;

    protected override void OnCreated()
    {
        base.OnCreated();
        LazyInit();
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _screensManager = context.Resolve<IScreensManager>();
        _eventDispatcher.AddListener<TopBarController.ChangeTemporaryVisibilityEvent>(ChangeTemporaryVisibility);
        _screensManager.NextScreenPreShown += OnNextScreen;
    }

    protected override void UnInitWithContextInternal(IContext? context)
    {
        base.UnInitWithContextInternal(context);
        // A null dispatcher means that init never ran, so there are no handlers to remove.
        if (_eventDispatcher is null)
            return;

        _eventDispatcher.RemoveListener<TopBarController.ChangeTemporaryVisibilityEvent>(ChangeTemporaryVisibility);
        _screensManager.NextScreenPreShown -= OnNextScreen;
    }

    private void ChangeTemporaryVisibility(TopBarController.ChangeTemporaryVisibilityEvent message)
    {
        // One event can name several widgets, so each counter looks for its own flag.
        if (!message.Widgets.HasFlag(_widget))
            return;

        // Whatever waits happens now, so that changes keep their order.
        _pendingChange?.Finish();
        bool isVisible = message.Visible;
        _pendingChange = Tweens.Delay(message.Delay, () => _bodyHolder.SetActive(isVisible), this);
    }

    private void OnNextScreen(ScreenType screen, IScreensController? controller)
    {
        // Stopped and not finished, so that a waiting show can't bring the body back on the next
        // screen.
        _pendingChange?.Stop();
        _bodyHolder.SetActive(false);
    }
}
