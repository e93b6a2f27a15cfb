using Engine.Loop;
using Engine.Scene;

namespace Engine.Sound;

/// <summary>Plays one sound at a time. A looping one is heard as soon as the device can play it.</summary>
public sealed class SoundSource : Component
{
    private ISoundVoice? _voice;
    private SoundClip? _playing;
    private double _end;

    [field: Authored]
    public SoundClip? Clip { get; set; }

    /// <summary>Read when a sound starts and when it would end.</summary>
    [field: Authored]
    public bool IsLooping { get; set; }

    [field: Authored]
    public float Volume { get; set; } = 1;

    /// <summary>1 is as recorded, 2 twice as fast and an octave higher.</summary>
    [field: Authored]
    public float Pitch { get; set; } = 1;

    public bool IsMuted { get; set; }

    [field: Authored]
    public MixerGroup? Group { get; set; }

    public bool IsPlaying => _playing is not null && (IsLooping || GameLoop.Current.UnscaledNow < _end);

    private float HeardPitch => Math.Clamp(Pitch, 0.5f, 2);

    private float HeardVolume => IsMuted ? 0 : Math.Clamp(Volume * (Group?.Volume ?? 1), 0, 1);

    public void Play()
    {
        Stop();
        if (Clip is not { } clip || !ActiveAndEnabled)
            return;

        _playing = clip;
        _end = GameLoop.Current.UnscaledNow + (clip.Seconds / HeardPitch);
        _voice = StartVoice(clip);
    }

    public void Stop()
    {
        _playing = null;
        _voice?.Stop();
        _voice = null;
    }

    protected override void OnLateFrame()
    {
        if (_playing is null)
            return;

        if (!IsPlaying)
            Stop();
        else if (_voice is { } voice)
            voice.Volume = HeardVolume;
        else if (IsLooping)
            _voice = StartVoice(_playing);
    }

    protected override void OnDisabled() => Stop();

    private ISoundVoice? StartVoice(SoundClip clip) => SoundOutput.Device?.Start(clip, IsLooping, HeardVolume, HeardPitch);
}
