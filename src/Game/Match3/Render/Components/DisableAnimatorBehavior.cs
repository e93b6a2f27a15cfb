using Engine.Clips;

namespace Tilewind.Match3.Render.Components;

/// <summary>Disables an animator in its last state, where it holds its pose and costs nothing more.</summary>
public sealed class DisableAnimatorBehavior : AnimatorStateBehaviour
{
    protected override void OnStateEnter(Animator animator) => animator.Enabled = false;
}
