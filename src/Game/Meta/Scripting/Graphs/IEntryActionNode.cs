namespace Tilewind.Meta.Scripting.Graphs;

/// <summary>The node that started a flow: an entry point, or a loop for the flows of its body.</summary>
public interface IEntryActionNode
{
    string? FlowName { get; set; }

    /// <summary>Called when the flow reaches an exit point.</summary>
    void FlowCompleted();

    void CallOutput(string outputName);
}
