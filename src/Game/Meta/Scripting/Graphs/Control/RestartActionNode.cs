namespace Tilewind.Meta.Scripting.Graphs.Control;

/// <summary>Starts <see cref="Body"/> at every arrival, after cancelling whatever is left of the start before.</summary>
public sealed class RestartActionNode : InstantActionNode
{
    public const string Body = nameof(Body);

    private CancellationTokenSource? _body;

    public RestartActionNode() => AddOutput(Body);

    protected override void Run(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        _body?.Cancel();
        _body?.Dispose();
        _body = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken);
        ExecuteFlowOutPort(Body, graphContext, _body.Token);
    }
}
