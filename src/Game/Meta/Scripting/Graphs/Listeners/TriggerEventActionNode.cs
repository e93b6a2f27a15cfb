using Tilewind.App.Messages;

namespace Tilewind.Meta.Scripting.Graphs.Listeners;

/// <summary>Sends a message. Its receivers run before the node's successors.</summary>
public abstract class TriggerEventActionNode<T> : InstantActionNode
    where T : class, IEvent
{
    protected override void Run(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        var dispatcher = graphContext.Resolve<IEventDispatcher>();
        dispatcher.TriggerEvent(dispatcher.GetMessage<T>());
    }
}
