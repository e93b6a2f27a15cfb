/*
 * Takes a collection from its input and starts the body once per element, standing in as the
 * body's EntryNode, so that an exit point there completes a pass and not the outer flow.
 * _cyclesBeingExecuted counts the open passes, and the waits last until it is zero. In sequence,
 * the passes share this node and its _currentElement; in parallel, each gets a copy of the node,
 * while the original only counts.
 */
using System.Collections;

namespace Tilewind.Meta.Scripting.Graphs.Control;

/// <summary>Runs the nodes at <see cref="Loop"/> for each element. A pass lasts until its body reaches an exit point.</summary>
public sealed class ForeachActionNode : FlowInActionNode, IEntryActionNode
{
    public const string Collection = nameof(Collection);
    public const string Loop = nameof(Loop);
    public const string Element = nameof(Element);

    private ActionGraphContext? _graphContext;
    private object? _currentElement;
    private int _cyclesBeingExecuted;

    public ForeachActionNode()
    {
        AddInput(Collection);
        AddInput(nameof(Parallel));
        AddOutput(Loop);
        AddOutput(Element);
    }

    /// <summary>Runs all passes at once, each on its own copy of the body. The input of this name is not read.</summary>
    [Authored]
    public bool Parallel { get; set; }

    public string? FlowName { get; set; }

    public override object? GetValue(string portName) => portName == Element ? _currentElement : base.GetValue(portName);

    /// <summary>Counts one pass as done. Completions beyond the running passes are ignored.</summary>
    public void FlowCompleted() => _cyclesBeingExecuted = Math.Max(_cyclesBeingExecuted - 1, 0);

    /// <summary>
    /// The body sees this node as its entry, so its outputs have to be handed on to the outer flow.
    /// </summary>
    public void CallOutput(string outputName) => _graphContext?.EntryNode.CallOutput(outputName);

    protected override async Task ExecuteInternal(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        if (this.ReadInput<IEnumerable>(Collection) is not { } collection)
            return;

        _graphContext = graphContext;
        _cyclesBeingExecuted = 0;
        foreach (object? element in collection)
        {
            if (Parallel)
                RunPassOnCopy(element, graphContext, cancellationToken).Forget();
            else
                await RunPass(element, graphContext, cancellationToken);
        }

        // Sequential passes have brought the count back to zero by now, and an empty collection
        // never raised it.
        if (_cyclesBeingExecuted > 0)
            await WaitForPasses(cancellationToken);
    }

    protected override void OnCanceled() => _currentElement = null;

    private Task RunPass(object? element, ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        _currentElement = element;
        // Set before the body starts; a body that ends at once would otherwise have its completion
        // overwritten, and the wait would not end.
        _cyclesBeingExecuted = 1;
        ExecuteFlowOutPort(Loop, graphContext with { EntryNode = this }, cancellationToken);
        return WaitForPasses(cancellationToken);
    }

    private async Task RunPassOnCopy(object? element, ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        ForeachActionNode copy = this.CloneOutputGraph(Loop);
        copy._graphContext = graphContext;
        copy.Parallel = false;
        // Counted on the original before the first await, so three elements give 3 by the time the
        // loop ends.
        _cyclesBeingExecuted++;
        await copy.RunPass(element, graphContext, cancellationToken);
        FlowCompleted();
    }

    private Task WaitForPasses(CancellationToken cancellationToken) =>
        Frames.Until(() => _cyclesBeingExecuted == 0, cancellationToken);
}
