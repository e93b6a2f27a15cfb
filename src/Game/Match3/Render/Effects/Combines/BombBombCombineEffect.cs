/*
 * Plays the merging of two bombs and runs a callback when it is over. OnSpawn queues the animation
 * and starts a timer of the same length as the combo clip; the timer ends in EndCombo.
 */
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Pools;
using Tilewind.Core.Routines;

namespace Tilewind.Match3.Render.Effects.Combines;

/// <summary>Two bombs swell into one that blows up.</summary>
public sealed class BombBombCombineEffect : ActivePoolItem
{
    private const string ComboAnimation = "BombBoost_combo";

    [Authored]
    internal string _animName = ComboAnimation;

    [Authored]
    internal SkeletonView _skeletalGraphic = null!;

    private Animator? _animator;
    private Tween? _end;
    private Action? _callback;

    /// <summary>Sets the callback that runs when the bombs have merged.</summary>
    public void SetCallback(Action callback) => _callback = callback;

    public override void OnInstantiate()
    {
        if (!_initialized)
            _animator = SceneObject.Get<Animator>();

        base.OnInstantiate();
    }

    public override void OnSpawn()
    {
        base.OnSpawn();
        _skeletalGraphic.Queue(_animName);
        // A skeleton without the combo clip starts no timer, and the callback is then not run.
        if (_skeletalGraphic.HasClip(ComboAnimation))
            _end = Rx.Invoke(_skeletalGraphic.LengthOf(ComboAnimation), _ => EndCombo());
    }

    public override void OnRelease()
    {
        // Stopped first, so the timer cannot fire for an object already back in the pool.
        _end?.Stop();
        _skeletalGraphic.ShowAtRest();
        _skeletalGraphic.ClearClips();
        base.OnRelease();
        if (!_initialized)
            _animator?.Rebind();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _callback = null;
    }

    private void EndCombo()
    {
        Action? callback = _callback;
        // Cleared before the call, so it runs once and may itself set a new callback that is not
        // wiped afterwards.
        _callback = null;
        callback?.Invoke();
    }
}
