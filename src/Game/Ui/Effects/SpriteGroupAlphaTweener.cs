using Engine.Motion;
using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Effects;

/// <summary>Fades a group of sprites together.</summary>
public sealed class SpriteGroupAlphaTweener
{
    private readonly List<Drawable> _spriteRenderers = [];

    public void AddRenderer(Drawable renderer) => _spriteRenderers.Add(renderer);

    public void SetAlphaTo(float alpha) => _spriteRenderers.ForEach(renderer => renderer.Alpha = alpha);

    /// <summary>Replaces a running fade, whose callback is then not run. A group without sprites completes at once.</summary>
    public void TweenAlphaTo(float alpha, float seconds, Action? onComplete)
    {
        this.StopTweens();
        if (_spriteRenderers.Count == 0)
        {
            onComplete.SafeInvoke();
            return;
        }

        foreach (Drawable renderer in _spriteRenderers)
            renderer.FadeTo(alpha, seconds).WithEase(Ease.OutCubic).OwnedBy(this);

        Tweens.Delay(seconds, onComplete, this);
    }
}
