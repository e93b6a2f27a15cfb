namespace Tilewind.App.Audio;

/// <summary>Receives the log messages of the audio player.</summary>
public interface IAudioLogger
{
    void LogSound(string soundId, AudioClipInfo clipInfo, bool loop);

    void LogWarning(string message);

    void LogError(string message);

    void Log(string message);
}
