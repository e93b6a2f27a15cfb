/*
 * Holds a skeleton view; setting another kind of object throws.
 */
using Engine.Clips;

namespace Tilewind.Meta.Scripting.Graphs.Variables;

public sealed class UiSkeletonVariableActionNode : EngineObjectVariableActionNode<SkeletonView>;
