using Engine.Clips;

namespace Tilewind.Match3.Render.Layers.Damage;

/// <summary>Sets a number of an animator and then pulls a trigger.</summary>
public readonly record struct PlayAnimationContext(
    Animator Animator,
    string LayerIndex,
    int UpdatedValue,
    string AnimationTrigger);
