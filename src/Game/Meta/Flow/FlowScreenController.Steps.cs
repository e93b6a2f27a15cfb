using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Tutorials;
using Tilewind.Services.DeepLinks;

namespace Tilewind.Meta.Flow;

// What maps do after the effects. A step that takes the player elsewhere ends the flow.
public abstract partial class FlowScreenController<TViewPresenter>
{
    private ITutorialPlaybackController? _tutorialPlaybackController;
    private DeepLinkExecutionManager _deepLinkExecutionManager = null!;
    private AutoPopupManager _autoPopupManager = null!;

    protected IEnumerator ExecuteDeeplink(Action? breakCallback) => _deepLinkExecutionManager.Execute(breakCallback);

    protected IEnumerator ShowAutoPopups(Action? breakCallback) =>
        _autoPopupManager.ShowForCurrentScreen(highPriorityOnly: false, breakCallback);

    /// <summary>Calls back whoever opened the map.</summary>
    protected IEnumerator InvokeParamsCallback(Action? breakCallback)
    {
        if (_flowParams?.Callback is not { } callback)
            yield break;

        callback();
        breakCallback?.Invoke();
    }

    /// <summary>Does what the player asked for meanwhile, unless a modal has shown it already.</summary>
    protected IEnumerator InvokeInterruptionCallback(Action? breakCallback)
    {
        if (_interruptionData is not { Action: { } action } data)
            yield break;

        _interruptionData = null;
        bool isShownAlready = data.ModalsFilter is { } filter && ModalsManager.LastShownModals.Any(filter.Contains);
        if (!isShownAlready && data.ShouldInterruptPredicate?.Invoke() != false)
            action();

        breakCallback?.Invoke();
    }

    private void ResolveStepServices(IContext context)
    {
        _tutorialPlaybackController = context.Resolve<ITutorialPlaybackController?>(allowNull: true);
        _deepLinkExecutionManager = context.Resolve<DeepLinkExecutionManager>();
        _autoPopupManager = context.Resolve<AutoPopupManager>();
    }
}
