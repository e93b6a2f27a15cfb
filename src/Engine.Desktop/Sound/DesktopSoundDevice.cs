using Engine.Loop;
using Engine.Sound;
using Microsoft.Xna.Framework.Audio;

namespace Engine.Desktop.Sound;

/// <summary>Plays sounds on the system's device. Without one every call is silent.</summary>
internal sealed class DesktopSoundDevice : ISoundDevice, IDisposable
{
    /// <summary>The limit of simultaneous voices. The sound library fails beyond 256.</summary>
    private const int MostVoices = 64;

    /// <summary>Loading a longer clip would hold up the frame, so a worker does it and the clip starts a moment later.</summary>
    private const float LongestInstantSeconds = 5;

    private readonly Dictionary<SoundClip, Task<SoundEffect?>> _sounds = [];
    private readonly List<DesktopVoice> _voices = [];
    private readonly bool _isAvailable;

    public DesktopSoundDevice()
    {
        try
        {
            using var probe = new SoundEffect(new byte[4], 44100, AudioChannels.Mono);
            _isAvailable = true;
        }
        catch (Exception failure) when (failure is NoAudioHardwareException or DllNotFoundException)
        {
            EngineLog.Info($"The game is silent: {failure.Message}");
        }
    }

    public ISoundVoice? Start(SoundClip clip, bool isLooping, float volume, float pitch)
    {
        _voices.RemoveAll(static voice => voice.IsOver);
        if (!_isAvailable || _voices.Count >= MostVoices)
            return null;

        if (!_sounds.TryGetValue(clip, out Task<SoundEffect?>? sound))
        {
            sound = clip.Seconds > LongestInstantSeconds ? Task.Run(() => Load(clip)) : Task.FromResult(Load(clip));
            _sounds[clip] = sound;
        }

        var voice = new DesktopVoice(volume);
        voice.PlayAsync(sound, isLooping, MathF.Log2(pitch)).Forget();
        _voices.Add(voice);
        return voice;
    }

    public void SetPaused(bool paused)
    {
        foreach (DesktopVoice voice in _voices)
            voice.SetPaused(paused);
    }

    public void Dispose()
    {
        foreach (DesktopVoice voice in _voices)
            voice.Stop();

        foreach (Task<SoundEffect?> sound in _sounds.Values)
            sound.GetAwaiter().GetResult()?.Dispose();
    }

    private static SoundEffect? Load(SoundClip clip)
    {
        try
        {
            using Stream file = clip.Open();
            return SoundEffect.FromStream(file);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, clip.Name);
            return null;
        }
    }
}
