using Tilewind.App.Logging;

namespace Tilewind.Meta.Scripting.Graphs;

/// <summary>
/// The base of every executable node: it does its work and then starts the nodes connected to <see cref="FlowOut"/>.
/// </summary>
/// <remarks>
/// A node is started once for every arrival of control, and all starts share its state. A failure ends only the node's own branch
/// and leaves it <see cref="RunningState.Running"/>.
/// </remarks>
public abstract class FlowOutActionNode : GraphNode
{
    public const string FlowOut = nameof(FlowOut);

    private int _starts;

    protected FlowOutActionNode() => AddOutput(FlowOut);

    public RunningState RunningState { get; protected set; }

    public bool HasFinished => RunningState is RunningState.Finished or RunningState.Canceled;

    public override object? GetValue(string portName) => portName == FlowOut ? 0 : null;

    /// <summary>Runs the node and starts its successors, without waiting for them.</summary>
    public async Task Execute(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        RunningState = RunningState.Running;
        if (cancellationToken.IsCancellationRequested)
            return;

        int start = ++_starts;
        CancellationTokenRegistration registration = cancellationToken.Register(OnCanceledTask);
        try
        {
            await ExecuteInternal(graphContext, cancellationToken);
        }
        catch (OperationCanceledException)
        {
            // A wait reports its cancellation a frame late, when the node may already be running for another flow.
            if (start == _starts)
                OnCanceled();
            return;
        }

        registration.Unregister();
        if (start == _starts || !cancellationToken.IsCancellationRequested)
            RunningState = RunningState.Finished;
        if (!cancellationToken.IsCancellationRequested)
            ExecuteFlowOutPort(FlowOut, graphContext, cancellationToken);
    }

    protected static void LogInvalidConnection(GraphNode node) =>
        QzvDebug.LogError(LogCat.Graph, $"Invalid connection type: {node.GetType().Name}");

    protected abstract Task ExecuteInternal(ActionGraphContext graphContext, CancellationToken cancellationToken);

    /// <summary>Releases what the running node holds when its flow is cancelled. It must be safe to call twice.</summary>
    protected virtual void OnCanceled()
    {
    }

    /// <summary>Starts the nodes connected to an output in their order; each runs until it first waits.</summary>
    protected void ExecuteFlowOutPort(string fieldName, ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        foreach (NodePort connection in FindOutput(fieldName)?.Connections ?? [])
        {
            if (connection.Node is FlowOutActionNode next)
                next.Execute(graphContext, cancellationToken).Forget();
            else
                LogInvalidConnection(connection.Node);
        }
    }

    private void OnCanceledTask()
    {
        if (RunningState != RunningState.Running)
            return;

        RunningState = RunningState.Canceled;
        OnCanceled();
    }
}
