/*
 * Holds a list of strings; setting a single string throws an exception.
 */
namespace Tilewind.Meta.Scripting.Graphs.Variables;

public sealed class ListStringVariableActionNode : VariableActionNode<List<string>>;
