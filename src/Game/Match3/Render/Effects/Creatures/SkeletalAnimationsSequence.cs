/*
 * Starts its whole sequence each time it is enabled: the first clip plays at once and the later
 * ones queue behind it with their delays. The sounds run on timers of their own, counted from that
 * same start and not from the clips.
 */
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.Core.Components;
using Tilewind.Core.Routines;

namespace Tilewind.Match3.Render.Effects.Creatures;

/// <summary>Plays a row of clips with their sounds whenever it is enabled.</summary>
public sealed class SkeletalAnimationsSequence : QzvComponent
{
    [Authored]
    internal SkeletonView? _sk;

    [Authored]
    internal SkeletalAnimData[] _animsToPlay = [];

    [Authored]
    internal SoundData[] _soundsToPlay = [];

    public void StartPlayAnimations()
    {
        if (_sk is null)
            return;

        for (int i = 0; i < _animsToPlay.Length; i++)
        {
            SkeletalAnimData clip = _animsToPlay[i];
            if (i == 0)
                _sk.Play(clip.animName, clip.isLooping);
            else
                _sk.Queue(clip.animName, clip.isLooping, clip.delay);
        }

        foreach (SoundData sound in _soundsToPlay)
        {
            if (sound.soundUid.Length > 0)
                Rx.Invoke(sound.delay, _ => PlaySound(sound.soundUid));
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        StartPlayAnimations();
    }

    /// <summary>
    /// Checks again when the delay is over, because no handle is kept to stop the timer once the
    /// object is disabled or destroyed.
    /// </summary>
    private void PlaySound(string soundUid)
    {
        if (_sk.IsAlive() && this.IsAlive() && SceneObject.ActiveInHierarchy)
            AudioProxy.PlaySound(soundUid);
    }
}
