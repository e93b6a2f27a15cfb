using Engine.Clips;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Settings;

namespace Tilewind.Match3.Render.Effects.Combines;

/// <summary>The charge-up of a colour bomb before it strikes.</summary>
public sealed class BoltRegularTileCombine : ActivePoolItem
{
    private const string ActionAnimation = "action";

    [Authored]
    internal Animator? _animation;

    [Authored]
    internal SkeletonView? _skeletalGraphic;

    private Action? _callback;

    /// <summary>Plays the clip, scaled to last <paramref name="boltAnimDuration"/> seconds.</summary>
    public void PlayClipWithDuration(M3Settings settings, float boltAnimDuration, Action callback)
    {
        _skeletalGraphic?.SetSkin(settings.GetDiscoBallSkin());
        if (_animation is null)
            return;

        _callback = callback;
        _animation.Speed = _animation.LengthOf(Animator.MainState) / boltAnimDuration;
        _animation.Play(Animator.MainState);
    }

    /// <summary>Called by the clip when it ends.</summary>
    public void OnAnimEnded()
    {
        Action? callback = _callback;
        _callback = null;
        callback?.Invoke();
    }

    /// <summary>Called by the clip when the ball begins to turn.</summary>
    public void SetSkeletalAnimation() => _skeletalGraphic?.Play(ActionAnimation);

    public override void OnRelease()
    {
        if (_animation is not null)
            _animation.Speed = 1;

        _callback = null;
        base.OnRelease();
    }
}
