/*
 * Forwards static audio calls to three replaceable players, for sounds, music and configuration,
 * so callers need no reference to them. SetInstances stores all three together and can be called
 * again to swap or clear them. Requests to play a sound first pass a shared set of suppressed ids,
 * which the music and mixer calls don't consult.
 */
namespace Tilewind.App.Audio;

/// <summary>The entry point for all audio. It does nothing until an audio player is set.</summary>
public static class AudioProxy
{
    private static readonly ProcessValue<ISoundsPlayer?> s_soundsPlayer = new(null);

    /// <summary>
    /// A set, not a counter: one StopSuppressingSound undoes any number of SuppressSound calls for
    /// the same id.
    /// </summary>
    private static readonly ProcessValue<HashSet<string>> s_suppressedSounds =
        ProcessValue<HashSet<string>>.MadeBy(static () => []);

    private static readonly ProcessValue<IAudioConfigurable?> s_audioConf = new(null);
    private static readonly ProcessValue<IMusicPlayer?> s_musicPlayer = new(null);
    private static readonly ProcessValue<bool> s_initialized = new(false);

    /// <summary>
    /// Stays true after the first SetInstances, even if a later call passes nulls.
    /// </summary>
    public static bool IsInitialized => s_initialized.Value;

    public static string? CurrentMusicId => s_musicPlayer.Value?.CurrentMusicId;

    /// <summary>Plays a sound once, also while it already plays.</summary>
    public static void PlaySound(string soundId) => PlaySound(soundId, loop: false, allowDuplicate: true);

    public static void PlaySound(string soundId, bool loop, bool allowDuplicate)
    {
        if (!s_suppressedSounds.Value.Contains(soundId))
            s_soundsPlayer.Value?.PlaySound(soundId, loop, allowDuplicate);
    }

    /// <summary>
    /// Suppression is matched against the prefix itself: suppressing "tap" blocks a request for
    /// "tap", while suppressing only "tap1" doesn't keep tap1 from being chosen for it.
    /// </summary>
    public static void PlayRandomSound(string startingWith, bool loop)
    {
        if (!s_suppressedSounds.Value.Contains(startingWith))
            s_soundsPlayer.Value?.PlayRandomSound(startingWith, loop);
    }

    /// <summary>
    /// Blocks later requests only; this doesn't stop a sound that already plays, which takes
    /// StopSound.
    /// </summary>
    public static void SuppressSound(string soundId) => s_suppressedSounds.Value.Add(soundId);

    public static void StopSuppressingSound(string soundId) => s_suppressedSounds.Value.Remove(soundId);

    public static void StopSound(string soundId) => s_soundsPlayer.Value?.StopSound(soundId);

    public static void StopAllSounds() => s_soundsPlayer.Value?.StopAllSounds();

    public static void SetInstances(IAudioConfigurable? audioConf, IMusicPlayer? music, ISoundsPlayer? sounds)
    {
        s_audioConf.Value = audioConf;
        s_musicPlayer.Value = music;
        s_soundsPlayer.Value = sounds;
        s_initialized.Value = true;
    }

    /// <summary>Starts the music. Also returns true if it is playing already.</summary>
    public static bool TryPlayMusic(string musicId, bool loop) =>
        s_musicPlayer.Value is { } player && player.TryPlayMusic(musicId, loop) != MusicPlayed.Fail;

    public static void StopMusic() => s_musicPlayer.Value?.StopMusic();

    public static void StopMusicImmediately() => s_musicPlayer.Value?.StopMusicImmediately();

    public static void MuteMusic(bool value) => s_musicPlayer.Value?.MuteMusic(value);

    /// <summary>Returns a mixer's value in decibels.</summary>
    public static float GetMixerValue(string mixerName, string valueName) =>
        s_audioConf.Value?.GetMixerValue(mixerName, valueName) ?? 0;

    /// <summary>Sets a volume from 0 to 1.</summary>
    public static void SetMixerVolume(string mixerName, string paramName, float linearValue) =>
        s_audioConf.Value?.SetMixerValue(mixerName, paramName, AudioPlayerConfigurator.ToDecibels(linearValue));

    /// <summary>
    /// Calls made before SetInstances are not kept for later, so a context has to be added after
    /// it.
    /// </summary>
    public static void AddContext(AudioContextSettings? settings) => s_audioConf.Value?.AddContext(settings);

    public static void RemoveContext(AudioContextSettings? settings) => s_audioConf.Value?.RemoveContext(settings);
}
