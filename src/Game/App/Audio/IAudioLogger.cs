namespace Tilewind.App.Audio;

/// <summary>Hears what the player of sounds does.</summary>
public interface IAudioLogger
{
    void LogSound(string soundId, AudioClipInfo clipInfo, bool loop);

    void LogWarning(string message);

    void LogError(string message);

    void Log(string message);
}
