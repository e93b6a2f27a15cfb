using Engine.Clips;
using Engine.Particles;
using Tilewind.Core.Components;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Widget;

/// <summary>The animated emblem in the title of the sweepstakes' widget. It plays an intro, an idle clip and an outro.</summary>
public sealed class SweepstakesTitle : QzvComponent
{
    [Authored]
    internal SkeletonView _progressTitleSpine = null!;

    [Authored]
    internal ParticleEffect _progressTitleVfx = null!;

    [Authored]
    internal string _titleIntroName = "intro";

    [Authored]
    internal string _titleIdleName = "idle";

    [Authored]
    internal string _titleOutroName = "outro";

    public bool IsPlaying { get; private set; }

    /// <param name="onFinished">Not called if the sequence is stopped.</param>
    public void Play(Action onFinished)
    {
        IsPlaying = true;
        _progressTitleVfx.Stop(clear: true);
        _progressTitleVfx.Play();
        _progressTitleSpine.Speed = 1;
        PlayClip(_titleIntroName, () => PlayClip(_titleIdleName, () => PlayClip(_titleOutroName, () =>
        {
            Stop();
            onFinished();
        })));
    }

    public void Stop()
    {
        IsPlaying = false;
        _progressTitleSpine.Speed = 0;
        _progressTitleVfx.Stop();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Stop();
    }

    private void PlayClip(string clip, Action next) => _progressTitleSpine.Play(clip)?.Completed = _ => next();
}
