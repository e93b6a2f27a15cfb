using Engine.Clips;

namespace Tilewind.Meta.Scripting.Graphs.Variables;

/// <summary>Stands for the player of a plain animation, which in this engine is an animator too.</summary>
public sealed class AnimationVariableActionNode : EngineObjectVariableActionNode<Animator>;
