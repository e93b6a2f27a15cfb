using System.Diagnostics;
using Engine.Loop;
using Engine.Sound;
using Microsoft.Xna.Framework.Audio;

namespace Engine.Desktop.Sound;

/// <summary>Plays sounds on the system's device. Without one every call is silent until one is plugged in.</summary>
internal sealed class DesktopSoundDevice : ISoundDevice, IDisposable
{
    /// <summary>The limit of simultaneous voices. The sound library fails beyond 256.</summary>
    private const int MostVoices = 64;

    /// <summary>A longer clip is played from its file. A worker opens it, so it starts a moment later.</summary>
    private const float LongestLoadedSeconds = 5;

    private static readonly TimeSpan s_timeBetweenLooks = TimeSpan.FromSeconds(1);

    private readonly Dictionary<SoundClip, SoundEffect?> _sounds = [];
    private readonly List<DesktopVoice> _voices = [];
    private Task _lookingForDevice = Task.CompletedTask;
    private long _lastLook;
    private int? _deviceCount;
    private volatile bool _isAvailable;

    public DesktopSoundDevice() => LookForDevice();

    public ISoundVoice? Start(SoundClip clip, bool isLooping, float volume, float pitch)
    {
        _voices.RemoveAll(static voice => voice.IsOver);
        if (!_isAvailable || _voices.Count >= MostVoices)
            return null;

        var voice = new DesktopVoice(volume, MathF.Log2(pitch));
        if (clip.Seconds > LongestLoadedSeconds)
            voice.PlayAsync(Task.Run(() => SoundStream.TryOpen(clip, isLooping))).Forget();
        else
            voice.Play(Find(clip), isLooping);

        _voices.Add(voice);
        return voice;
    }

    /// <summary>Keeps long clips going, also when the player plugs in another device. Call it in every frame.</summary>
    public void Update()
    {
        if (_lookingForDevice.IsCompleted && Stopwatch.GetElapsedTime(_lastLook) >= s_timeBetweenLooks)
        {
            _lastLook = Stopwatch.GetTimestamp();
            _lookingForDevice = Task.Run(_isAvailable ? OpenAl.KeepDevice : LookForDevice);
        }

        foreach (DesktopVoice voice in _voices)
            voice.Feed();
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

        foreach (SoundEffect? sound in _sounds.Values)
            sound?.Dispose();
    }

    /// <summary>Opens the device, at first and whenever the system lists more or fewer of them.</summary>
    private void LookForDevice()
    {
        int count = OpenAl.CountDevices();
        if (count == _deviceCount)
            return;

        _deviceCount = count;

        // The framework stays silent for good if its first sound finds no device.
        if (!OpenAl.CanOpenDevice())
        {
            EngineLog.Info("The game is silent: no sound device can be opened.");
            return;
        }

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

    private SoundEffect? Find(SoundClip clip)
    {
        if (!_sounds.TryGetValue(clip, out SoundEffect? sound))
            _sounds[clip] = sound = Load(clip);

        return sound;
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
