using Engine.Clips;

namespace Tilewind.Meta.Scripting.Graphs.Variables;

/// <summary>A variable for the player of a plain animation, which is an animator too.</summary>
public sealed class AnimationVariableActionNode : EngineObjectVariableActionNode<Animator>;
