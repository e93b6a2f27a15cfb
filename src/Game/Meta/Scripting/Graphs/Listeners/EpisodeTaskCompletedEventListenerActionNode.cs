/*
 * Narrows the generic listener to one task: Run settles TaskUid before the base class subscribes,
 * and IsAwaited compares each message with it. A message for another task leaves the node armed.
 */
using Tilewind.App.Logging;
using Tilewind.Meta.Episodes;

namespace Tilewind.Meta.Scripting.Graphs.Listeners;

/// <summary>Waits for the message that one task of the scene is done.</summary>
public sealed class EpisodeTaskCompletedEventListenerActionNode : EventListenerActionNode<EpisodeTaskCompletedEvent>
{
    public EpisodeTaskCompletedEventListenerActionNode() => AddInput(nameof(TaskUid), ConnectionKind.Multiple);

    [Authored]
    public string? TaskUid { get; set; }

    protected override void Run(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        TaskUid = this.ReadInput(nameof(TaskUid), TaskUid);
        // Without an id this start arms nothing, yet FlowOut still starts its successors.
        if (TaskUid is null)
            QzvDebug.LogError(LogCat.Graph, "TaskUid is null");
        else
            base.Run(graphContext, cancellationToken);
    }

    protected override bool IsAwaited(EpisodeTaskCompletedEvent message) => message.TaskUid == TaskUid;
}
