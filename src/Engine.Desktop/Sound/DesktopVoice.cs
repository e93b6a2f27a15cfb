using Engine.Sound;
using Microsoft.Xna.Framework.Audio;

namespace Engine.Desktop.Sound;

/// <summary>One sound on the system's device. It can be turned down, paused and stopped while its clip still loads.</summary>
internal sealed class DesktopVoice(float volume) : ISoundVoice
{
    private SoundEffectInstance? _instance;
    private float _volume = volume;
    private bool _isPaused;
    private bool _isStopped;

    public bool IsOver => _isStopped || _instance?.State == SoundState.Stopped;

    public float Volume
    {
        set
        {
            _volume = value;
            _instance?.Volume = value;
        }
    }

    /// <summary>Starts the sound as soon as it is loaded. A null sound ends the voice.</summary>
    public async Task PlayAsync(Task<SoundEffect?> loading, bool isLooping, float octaves)
    {
        if (await loading is not { } sound || _isStopped)
        {
            _isStopped = true;
            return;
        }

        _instance = sound.CreateInstance();
        _instance.IsLooped = isLooping;
        _instance.Volume = _volume;
        _instance.Pitch = Math.Clamp(octaves, -1, 1);
        _instance.Play();
        if (_isPaused)
            _instance.Pause();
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
        _instance?.Dispose();
        _instance = null;
    }
}
