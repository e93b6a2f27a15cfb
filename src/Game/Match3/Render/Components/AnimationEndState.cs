using Engine.Clips;

namespace Tilewind.Match3.Render.Components;

/// <summary>Reports that an animator has reached the state in which its animation ends.</summary>
public sealed class AnimationEndState : AnimatorStateBehaviour
{
    public event Action? OnStateEnterEvent;

    protected override void OnStateEnter(Animator animator) => OnStateEnterEvent?.Invoke();
}
