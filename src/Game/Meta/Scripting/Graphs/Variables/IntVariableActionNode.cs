/*
 * Holds an int; the base rounds a 2.5 set into it to 2.
 */
namespace Tilewind.Meta.Scripting.Graphs.Variables;

public sealed class IntVariableActionNode : VariableActionNode<int>;
