namespace Tilewind.Match3.Render.Effects.Simple;

public class SingleAnimatorEffect : SingleClipEffect
{
    /// <summary>Stretches the clip that plays to a length in seconds.</summary>
    public void SetupAnimDuration(float animDuration)
    {
        if (Animator?.Playing is { } run)
            Animator.Speed = run.Seconds / animDuration;
    }
}
