/*
 * Passes music, mixer and audio context calls on to the players that SetInstances stores, together
 * with the one for short sounds. A call made while its player is null does nothing and gives a
 * neutral result: CurrentMusicId is null, TryPlayMusic false and GetMixerValue 0. In decibels that
 * 0 equals VolumeMaxValue, so it reads as full volume rather than silence.
 */
namespace Tilewind.App.Audio;

public static partial class AudioProxy
{
    private static readonly ProcessValue<IAudioConfigurable?> _audioConf = new(null);
    private static readonly ProcessValue<IMusicPlayer?> _musicPlayer = new(null);
    private static readonly ProcessValue<bool> _initialized = new(false);

    /// <summary>
    /// Tells that SetInstances has run, not that there are players: passing nulls sets it too.
    /// </summary>
    public static bool IsInitialized => _initialized.Value;

    public static string? CurrentMusicId => _musicPlayer.Value?.CurrentMusicId;

    public static void SetInstances(IAudioConfigurable? audioConf, IMusicPlayer? music, ISoundsPlayer? sounds)
    {
        _audioConf.Value = audioConf;
        _musicPlayer.Value = music;
        s_soundsPlayer.Value = sounds;
        // Set last, so that the players are in place once IsInitialized reads true.
        _initialized.Value = true;
    }

    /// <summary>True also when this music plays already.</summary>
    public static bool TryPlayMusic(string musicId, bool loop) =>
        _musicPlayer.Value is { } player && player.TryPlayMusic(musicId, loop) != MusicPlayed.Fail;

    public static void StopMusic() => _musicPlayer.Value?.StopMusic();

    public static void StopMusicImmediately() => _musicPlayer.Value?.StopMusicImmediately();

    public static void MuteMusic(bool value) => _musicPlayer.Value?.MuteMusic(value);

    /// <summary>In decibels.</summary>
    public static float GetMixerValue(string mixerName, string valueName) =>
        _audioConf.Value?.GetMixerValue(mixerName, valueName) ?? 0;

    /// <summary>Sets a volume from 0 to 1.</summary>
    public static void SetMixerVolume(string mixerName, string paramName, float linearValue) =>
        _audioConf.Value?.SetMixerValue(mixerName, paramName, AudioPlayerConfigurator.ToDecibels(linearValue));

    public static void AddContext(AudioContextSettings? settings) => _audioConf.Value?.AddContext(settings);

    public static void RemoveContext(AudioContextSettings? settings) => _audioConf.Value?.RemoveContext(settings);
}
