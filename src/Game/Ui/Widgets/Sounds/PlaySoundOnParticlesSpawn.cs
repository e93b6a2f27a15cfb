using Engine.Particles;
using Tilewind.App.Audio;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Sounds;

/// <summary>Plays a sound when the particle effect beside it throws new particles, a few times at most.</summary>
public sealed class PlaySoundOnParticlesSpawn : QzvComponent
{
    /// <summary>The least time between two sounds, in seconds.</summary>
    [Authored]
    internal float _minimalDelay = 0.5f;

    [Authored]
    internal string _soundId = "";

    /// <summary>How many sounds may follow the first one, until the component is disabled.</summary>
    [Authored]
    internal int _limitNumberOfSounds = 2;

    private int _playedNumerOfTimes;
    private ParticleEffect? _ps;
    private int _lastParticlesCount;
    private double _lastPlayTime;

    protected override void OnCreated() => _ps = SceneObject.Get<ParticleEffect>();

    protected override void OnFrame()
    {
        if (_ps is not { Enabled: true })
            return;

        int count = _ps.Count;
        if (count > _lastParticlesCount && FrameTime.Now >= _lastPlayTime + _minimalDelay)
        {
            _lastPlayTime = FrameTime.Now;
            Play();
        }

        _lastParticlesCount = count;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _playedNumerOfTimes = 0;
    }

    private void Play()
    {
        if (_playedNumerOfTimes > _limitNumberOfSounds)
            return;

        _playedNumerOfTimes++;
        AudioProxy.PlaySound(_soundId);
    }
}
