/*
 * Holds a list of floats; setting a float array throws, null empties it.
 */
namespace Tilewind.Meta.Scripting.Graphs.Variables;

public sealed class ListFloatVariableActionNode : VariableActionNode<List<float>>;
