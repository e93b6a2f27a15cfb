namespace Tilewind.App.Audio;

/// <summary>Plays one piece of music at a time.</summary>
public interface IMusicPlayer
{
    /// <summary>The id of the current music, or null while none plays.</summary>
    string? CurrentMusicId { get; }

    MusicPlayed TryPlayMusic(string musicId, bool loop);

    void StopMusic();

    void StopMusicImmediately();

    void MuteMusic(bool value);
}
