/*
 * Holds a bool; the base converts other types, so 0 becomes false.
 */
namespace Tilewind.Meta.Scripting.Graphs.Variables;

public sealed class BoolVariableActionNode : VariableActionNode<bool>;
