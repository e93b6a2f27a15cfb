/*
 * Holds a string; the base formats numbers with the invariant culture.
 */
namespace Tilewind.Meta.Scripting.Graphs.Variables;

public sealed class StringVariableActionNode : VariableActionNode<string>;
