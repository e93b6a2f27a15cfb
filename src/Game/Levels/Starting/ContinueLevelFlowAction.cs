/*
 * Sends a LevelFlowRequestedEvent through the dispatcher and leaves the offer itself to whoever
 * handles it. CanBeExecuted is a separate check that ExecuteAsync doesn't repeat, so callers must
 * ask it first.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Levels.SideMap;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Scripting.Actions;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Starting;

/// <summary>Asks the map to offer the next level.</summary>
public sealed class ContinueLevelFlowAction : ISimpleAction, IDeepLinkAction
{
    private static readonly Type[] s_startModals = [typeof(StartLevelController), typeof(SideMapStartLevelController)];

    /// <summary>False while a level is already being offered.</summary>
    public bool CanBeExecuted(IContext context, IReadOnlyDictionary<string, string>? parameters)
    {
        IModalsManager modals = context.Resolve<IModalsManager>();
        // Counts queued modals too, so a start modal that still waits its turn also blocks a
        // second offer.
        return !s_startModals.Any(type => modals.IsShowingModal(type, includingQueue: true));
    }

    public Task ExecuteAsync(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        IEventDispatcher dispatcher = context.Resolve<IEventDispatcher>();
        LevelFlowRequestedEvent request = dispatcher.GetMessage<LevelFlowRequestedEvent>();
        request.Set(false, true);
        dispatcher.TriggerEvent(request);
        // The task is complete on return, so awaiting it doesn't tell whether a level was offered.
        return Task.CompletedTask;
    }
}
