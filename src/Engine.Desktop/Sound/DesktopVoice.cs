using Engine.Sound;
using Microsoft.Xna.Framework.Audio;

namespace Engine.Desktop.Sound;

/// <summary>One sound on the system's device. It can be turned down, paused and stopped while its clip is still opened.</summary>
internal sealed class DesktopVoice(float volume, float octaves) : ISoundVoice
{
    private SoundStream? _stream;
    private SoundEffectInstance? _instance;
    private float _volume = volume;
    private bool _isPaused;
    private bool _isStopped;

    public bool IsOver => _isStopped || _stream?.IsOver == true || _instance?.State == SoundState.Stopped;

    public float Volume
    {
        set
        {
            _volume = value;
            _instance?.Volume = value;
        }
    }

    /// <summary>Starts a loaded sound. A null one ends the voice.</summary>
    public void Play(SoundEffect? sound, bool isLooping)
    {
        if (sound is null)
        {
            _isStopped = true;
            return;
        }

        _instance = sound.CreateInstance();
        _instance.IsLooped = isLooping;
        Begin();
    }

    /// <summary>Starts a long sound as soon as it is open. A null one ends the voice.</summary>
    public async Task PlayAsync(Task<SoundStream?> opening)
    {
        SoundStream? stream = await opening;
        if (stream is null || _isStopped)
        {
            stream?.Dispose();
            _isStopped = true;
            return;
        }

        _stream = stream;
        _instance = stream.Instance;
        stream.Feed();
        Begin();
    }

    /// <summary>Passes on the next part of a long sound.</summary>
    public void Feed()
    {
        if (!_isStopped && !_isPaused)
            _stream?.Feed();
    }

    public void SetPaused(bool paused)
    {
        if (IsOver)
            return;

        _isPaused = paused;
        if (paused)
            _instance?.Pause();
        else
            _instance?.Resume();
    }

    public void Stop()
    {
        _isStopped = true;
        _instance?.Stop();
        (_stream ?? (IDisposable?)_instance)?.Dispose();
        _instance = null;
        _stream = null;
    }

    private void Begin()
    {
        _instance!.Volume = _volume;
        _instance.Pitch = Math.Clamp(octaves, -1, 1);
        _instance.Play();
        if (_isPaused)
            _instance.Pause();
    }
}
