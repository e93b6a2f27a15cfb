/*
 * Holds a scene button; setting another kind of object throws.
 */
namespace Tilewind.Meta.Scripting.Graphs.Variables;

public sealed class ButtonVariableActionNode : EngineObjectVariableActionNode<UiButton>;
