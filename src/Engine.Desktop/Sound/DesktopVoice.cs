using Engine.Sound;
using Microsoft.Xna.Framework.Audio;

namespace Engine.Desktop.Sound;

/// <summary>One sound on the system's device.</summary>
internal sealed class DesktopVoice : ISoundVoice
{
    private readonly SoundEffectInstance _instance;

    public DesktopVoice(SoundEffectInstance instance, bool isLooping, float volume, float octaves)
    {
        _instance = instance;
        instance.IsLooped = isLooping;
        instance.Volume = volume;
        instance.Pitch = Math.Clamp(octaves, -1, 1);
        instance.Play();
    }

    public bool IsOver => _instance.IsDisposed || _instance.State == SoundState.Stopped;

    public float Volume
    {
        set
        {
            if (!_instance.IsDisposed)
                _instance.Volume = value;
        }
    }

    public void SetPaused(bool paused)
    {
        if (IsOver)
            return;

        if (paused)
            _instance.Pause();
        else
            _instance.Resume();
    }

    public void Stop()
    {
        if (_instance.IsDisposed)
            return;

        _instance.Stop();
        _instance.Dispose();
    }
}
