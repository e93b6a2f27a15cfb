/*
 * Holds a scene object, which a later Resolve keeps while it lives.
 */
namespace Tilewind.Meta.Scripting.Graphs.Variables;

public sealed class SceneObjectVariableActionNode : EngineObjectVariableActionNode<SceneObject>;
