using Tilewind.App.Logging;

namespace Tilewind.App.Audio;

/// <summary>Logs only errors, because sounds play too often to log each one.</summary>
public sealed class StandardLogger : IAudioLogger
{
    public void LogSound(string soundId, AudioClipInfo clipInfo, bool loop)
    {
    }

    public void LogWarning(string message)
    {
    }

    public void LogError(string message) => QzvDebug.LogError(LogCat.Audio, message);

    public void Log(string message)
    {
    }
}
