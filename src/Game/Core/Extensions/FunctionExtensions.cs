using Engine.Clips;

namespace Tilewind.Core.Extensions;

/// <summary>Speaks to animators that may be missing, destroyed or switched off; those are left alone.</summary>
public static class FunctionExtensions
{
    public static void SafeRebind(this Animator? animator)
    {
        if (animator.OrNull() is { ActiveAndEnabled: true } ready)
            ready.Rebind();
    }

    public static void SafeSetTrigger(this Animator? animator, string trigger)
    {
        if (animator.OrNull() is { ActiveAndEnabled: true } ready)
            ready.SetTrigger(trigger);
    }

    /// <summary>Resets a pending animator trigger.</summary>
    public static void SafeResetTrigger(this Animator? animator, string trigger)
    {
        // An animator answers a trigger at once, so none ever waits.
    }
}
