/*
 * Holds a float; the base reads the text "1.5" alike in every culture.
 */
namespace Tilewind.Meta.Scripting.Graphs.Variables;

public sealed class FloatVariableActionNode : VariableActionNode<float>;
