/*
 * Drives the ivy's figure: idle after Init, an appear clip after a delayed Reveal, and short
 * reactions to tiles that enter or match nearby. The reactions go through Animate, and PlayOnce
 * returns the figure to idle after each clip. At most one delayed reveal is pending, kept in
 * _reveal.
 */
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.Match3.Render.Renderers;

namespace Tilewind.Match3.Render.Cells.Overlays;

/// <summary>Ivy over a cell; it shivers when something comes near.</summary>
public sealed class IvyOverlayView : CellOverlayView
{
    [Authored]
    internal string _feedbackSoundUid = "";

    [Authored]
    internal SkeletonView? _sk;

    [Authored]
    internal float _revealDelay = 1;

    [Authored]
    internal string _revealAnimName = "Appear";

    [Authored]
    internal string _idleAnimName = "Idle";

    [Authored]
    internal string _feedbackToMachAnimName = "Feedback";

    [Authored]
    internal string _feedbackToFallAnimName = "Feedback_falling_through";

    private Tween? _reveal;

    public override void Init(ICellLayer layer)
    {
        _sk?.SceneObject.SetActive(true);
        _sk.Idle(_idleAnimName);
    }

    public override void Hide() => HideForTnt();

    public override void HideForTnt() => _sk?.SceneObject.SetActive(false);

    public override void Reveal(float time)
    {
        // A second call replaces the pending reveal, so the appear clip doesn't play twice.
        _reveal?.Stop();
        // On an inactive object the figure is just switched on, without the delay or the appear
        // clip.
        if (!SceneObject.ActiveInHierarchy)
        {
            _sk?.SceneObject.SetActive(true);
            return;
        }

        // Zero means at once; any other time is raised to at least _revealDelay. With the default
        // of 1, a time of 0.4 waits 1 and a time of 2 waits 2.
        _reveal = Tweens.Delay(time == 0 ? 0 : MathF.Max(time, _revealDelay), Appear, this);
    }

    public void DebugReveal() => Reveal(0);

    public override void Animate(CellAnimation animation)
    {
        // Depends on the order of the enum: values after Preview are ignored, so a new value's
        // place decides whether ivy reacts to it.
        if (animation > CellAnimation.Preview)
            return;

        AudioProxy.PlaySound(_feedbackSoundUid);
        PlayOnce(animation == CellAnimation.IvyFallTroughReaction ? _feedbackToFallAnimName : _feedbackToMachAnimName);
    }

    public override void OnTileEntered() => Animate(CellAnimation.IvyFallTroughReaction);

    public override void OnTileDestroyedNear() => Animate(CellAnimation.IvyNearMatchReaction);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // A view that is switched off must not have Appear run on it later.
        _reveal?.Stop();
        _reveal = null;
    }

    private void Appear()
    {
        _reveal = null;
        _sk?.SceneObject.SetActive(true);
        PlayOnce(_revealAnimName);
    }

    private void PlayOnce(string clip)
    {
        _sk.PlayThenIdle(clip, _idleAnimName);
        _sk.IdleOutOfStep(_idleAnimName);
    }
}
