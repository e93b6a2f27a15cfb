namespace Tilewind.App.Audio;

/// <summary>All sound of the game goes through here; silent until there is a player.</summary>
public static partial class AudioProxy
{
    private static readonly ProcessValue<ISoundsPlayer?> s_soundsPlayer = new(null);

    private static readonly ProcessValue<HashSet<string>> s_suppressedSounds =
        ProcessValue<HashSet<string>>.MadeBy(static () => []);

    /// <summary>Plays a sound once, also while it already plays.</summary>
    public static void PlaySound(string soundId) => PlaySound(soundId, loop: false, allowDuplicate: true);

    public static void PlaySound(string soundId, bool loop, bool allowDuplicate)
    {
        if (!s_suppressedSounds.Value.Contains(soundId))
            s_soundsPlayer.Value?.PlaySound(soundId, loop, allowDuplicate);
    }

    public static void PlayRandomSound(string startingWith, bool loop)
    {
        if (!s_suppressedSounds.Value.Contains(startingWith))
            s_soundsPlayer.Value?.PlayRandomSound(startingWith, loop);
    }

    public static void SuppressSound(string soundId) => s_suppressedSounds.Value.Add(soundId);

    public static void StopSuppressingSound(string soundId) => s_suppressedSounds.Value.Remove(soundId);

    public static void StopSound(string soundId) => s_soundsPlayer.Value?.StopSound(soundId);

    public static void StopAllSounds() => s_soundsPlayer.Value?.StopAllSounds();
}
