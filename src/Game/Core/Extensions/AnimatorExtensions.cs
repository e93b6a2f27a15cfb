using Engine.Clips;

namespace Tilewind.Core.Extensions;

public static class AnimatorExtensions
{
    /// <summary>Starts the main state from its beginning.</summary>
    public static void PlayMain(this Animator animator) => animator.Play(Animator.MainState);

    /// <summary>Starts the main state, or puts an animator without one back to rest.</summary>
    public static void PlayMainOrRebind(this Animator animator, bool resetParameters)
    {
        if (!animator.HasState(Animator.MainState))
        {
            animator.Rebind();
            return;
        }

        if (resetParameters)
            animator.ResetAllParameters();

        animator.PlayMain();
    }

    public static void ResetAllParameters(this Animator animator) => animator.ResetValues();

    /// <summary>Returns the clip's length in seconds, or 0 when there is no such clip.</summary>
    public static float ClipLength(this Animator animator, string clipName) => animator.LengthOf(clipName);
}
