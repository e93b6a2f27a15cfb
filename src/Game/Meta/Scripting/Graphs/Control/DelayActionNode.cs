/*
 * Holds its flow for DelayTime seconds by returning the task of Frames.Delay. The value read is
 * stored in the property, which is also the default passed to the next read.
 */
namespace Tilewind.Meta.Scripting.Graphs.Control;

public sealed class DelayActionNode : FlowInActionNode
{
    public DelayActionNode() => AddInput(nameof(DelayTime), ConnectionKind.Multiple);

    /// <summary>In seconds of game time.</summary>
    [Authored]
    public float DelayTime { get; set; }

    protected override Task ExecuteInternal(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        DelayTime = this.ReadInput(nameof(DelayTime), DelayTime);
        return Frames.Delay(DelayTime, cancellationToken);
    }
}
