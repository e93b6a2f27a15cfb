/*
 * Translates the view's states into animator parameters and keeps a bit mask of those that run.
 * Execute checks the mask, sets the parameters and adds the state's bit. Nothing here notices when
 * a clip ends, so the owner has to call Finish for the bit to go; until then it can hold back
 * falls and shock waves.
 */
using Engine.Clips;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Tiles;

/// <summary>Drives the state machine of a tile's view, and knows which of its animations run.</summary>
internal sealed class AnimationProcess(Animator animator)
{
    private const string DestroyTrigger = "Destroy";
    private const string HintTrigger = "Hint";
    private const string IsDestroying = "IsDestroying";
    private const string FallingTrigger = "Falling";
    private const string SettleTrigger = "Settle";
    private const string Shaking = "Shaking";
    private const string HorizontalShockTrigger = "HorizontalShock";
    private const string VerticalShockTrigger = "VerticalShock";
    private const string DiagonalShockTrigger = "DiagonalShock";
    private const string SubtleShockTrigger = "SubtleShock";
    private const string DestroyFallingBlendValue = "DestoryFallingBlendValue";
    private const float FallShareWhileDestroying = 0.25f;

    public StateType CurrentType { get; private set; }

    public bool IsAnyPlaying(StateType mask) => (CurrentType & mask) != 0;

    /// <summary>Starts an animation, unless one that runs has the right of way.</summary>
    /// <param name="type">The animation.</param>
    /// <param name="direction">For a shock wave: where it comes from.</param>
    public void Execute(StateType type, CardinalDirections direction = CardinalDirections.None)
    {
        // Shockwave checks 2 + 4 + 32 = 38. A running Settle (4) refuses it, while a
        // SubtleShockwave (16) does not, so the strong wave may follow the subtle one but not the
        // reverse. States with the mask None are never refused.
        StateType stronger = type switch
        {
            StateType.Fall => StateType.Fall,
            StateType.SubtleShockwave => StateType.SubtleShockwaveCheck,
            StateType.Shockwave => StateType.ShockwaveCheck,
            _ => StateType.None,
        };
        if (IsAnyPlaying(stronger))
            return;

        string? shock = type == StateType.Shockwave ? ShockTrigger(direction) : null;
        animator.Enabled = true;
        switch (type)
        {
            // While the destroying switch is on, a fall only sets a blend value of 0.25 and leaves
            // the falling trigger alone.
            case StateType.Fall when animator.GetSwitch(IsDestroying):
                animator.SetNumber(DestroyFallingBlendValue, FallShareWhileDestroying);
                break;
            case StateType.Fall:
                animator.SetTrigger(FallingTrigger);
                break;
            case StateType.Settle:
                // Landing ends the fall, so the next Fall is not refused. With Fall and Hint
                // running, the mask goes from 66 to 64, and to 68 once Settle is added below.
                CurrentType &= ~StateType.Fall;
                animator.SetTrigger(SettleTrigger);
                break;
            case StateType.Destroy:
                animator.SetTrigger(DestroyTrigger);
                animator.SetNumber(IsDestroying, 1);
                break;
            case StateType.SubtleShockwave:
                animator.SetTrigger(SubtleShockTrigger);
                break;
            case StateType.Shockwave:
                animator.SetTrigger(shock!);
                break;
            case StateType.Hint:
                animator.SetTrigger(HintTrigger);
                break;
            case StateType.Shaking:
                animator.SetSwitch(Shaking, true);
                break;
        }

        // Hide has no case above, so for it this bit and the enabled animator are the whole
        // effect.
        CurrentType |= type;
    }

    /// <summary>
    /// Only exactly Shaking or Destroy resets an animator parameter; a combined mask just loses its
    /// bits.
    /// </summary>
    public void Finish(StateType type)
    {
        if (type == StateType.Shaking)
            animator.SetSwitch(Shaking, false);
        else if (type == StateType.Destroy)
            animator.SetNumber(IsDestroying, 0);

        CurrentType &= ~type;
    }

    /// <summary>
    /// Forgets the running states without touching the animator's parameters.
    /// </summary>
    public void Release() => CurrentType = StateType.None;

    private static string ShockTrigger(CardinalDirections direction) => direction.GetSimplifiedDirections() switch
    {
        SimplifiedDirections.Horizontal => HorizontalShockTrigger,
        SimplifiedDirections.Vertical => VerticalShockTrigger,
        _ => DiagonalShockTrigger,
    };
}
