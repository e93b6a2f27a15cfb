/*
 * Plays one overlay from start to end and can be launched again after StopAndClear. Launch
 * switches the picture on, starts skeletons and particles and plays the main clip; the clips call
 * InvokeAnimationCompleted, which raises AnimationCompleted for whoever waits. TriggerHide asks
 * the animator for the shorter way out, and that clip reports the end in the same way.
 */
using Engine.Clips;
using Engine.Particles;
using Tilewind.App.Contexts;
using Tilewind.Core.Routines;
using Tilewind.Ui;
using Tilewind.Ui.Localization;

namespace Tilewind.Match3.Render.Effects.Overlays;

/// <summary>A title or animation over the whole board. Play waits for it to end.</summary>
public sealed class OverlayEffect : ContextedUiBehaviour, IOverlayEffect
{
    private const string HideTrigger = "Hide";

    [Authored]
    internal UiCanvas? _canvas;

    [Authored]
    internal Animator? _animator;

    [Authored]
    internal SkeletonView[] _skeletons = [];

    [Authored]
    internal List<ParticleEffect> _particleSystems = [];

    [Authored]
    internal LocalizedTextPro? _titleText;

    public event Action? AnimationCompleted;

    public Animator? Animator => _animator;

    public void Launch()
    {
        LazyInit();
        Switch(isOn: true);
        foreach (SkeletonView skeleton in _skeletons)
            skeleton.Play(skeleton.StartClip, loops: true);

        foreach (ParticleEffect particles in _particleSystems)
        {
            particles.SceneObject.SetActive(true);
            particles.Play(withChildren: false);
        }

        // Without a picture there is no clip that would report the end.
        if (_animator is null)
        {
            // The report comes a frame later because OverlaysRenderer hands the overlay to its
            // caller only after Launch returns. Raised at once, the event would find no listener
            // there.
            Rx.InvokeNextFrame(InvokeAnimationCompleted);
            return;
        }

        // The clips of this frame may have been posed already.
        _animator.Play(Animator.MainState);
        _animator.Advance(0);
    }

    public void StopAndClear()
    {
        // Rewinds while the animator is still enabled; Switch then turns it off together with the
        // canvas.
        _animator?.Rebind();
        Switch(isOn: false);
        foreach (SkeletonView skeleton in _skeletons)
        {
            skeleton.ClearClips();
            skeleton.ShowAtRest();
        }

        foreach (ParticleEffect particles in _particleSystems)
        {
            particles.Stop(withChildren: false, clear: true);
            particles.SceneObject.SetActive(false);
        }
    }

    public void SetTitle(string textId)
    {
        // An empty id keeps the title that the template gave.
        if (_titleText is not null && !string.IsNullOrEmpty(textId))
            _titleText.SetTextId(textId);
    }

    /// <summary>
    /// Without an animator this does nothing, as Launch has then already arranged the end.
    /// </summary>
    public void TriggerHide() => _animator?.SetTrigger(HideTrigger);

    /// <summary>Called by the clips when they end.</summary>
    public void InvokeAnimationCompleted() => AnimationCompleted?.Invoke();

    protected override void InitWithContextInternal(IContext context)
    {
    }

    private void Switch(bool isOn)
    {
        if (_canvas is not null)
            _canvas.SceneObject.SetActive(isOn);

        if (_animator is not null)
            _animator.Enabled = isOn;
    }
}
