using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Meta.Flow;
using Tilewind.Services.Actions;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Starting;

/// <summary>Asks the map to offer the next level.</summary>
public sealed class ContinueLevelFlowAction : ISimpleAction, IDeepLinkAction
{
    public bool CanBeExecuted(IContext context, IReadOnlyDictionary<string, string>? parameters) =>
        !context.Resolve<IModalsManager>().IsShowingModal(typeof(StartLevelController), includingQueue: true);

    public Task ExecuteAsync(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        IEventDispatcher dispatcher = context.Resolve<IEventDispatcher>();
        LevelFlowRequestedEvent request = dispatcher.GetMessage<LevelFlowRequestedEvent>();
        request.Set(false, true);
        dispatcher.TriggerEvent(request);
        return Task.CompletedTask;
    }
}
