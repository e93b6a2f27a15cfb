namespace Tilewind.App.Logging;

/// <summary>Writes lines to a log outside the game's own.</summary>
public interface ILogger
{
    void Log(string message);

    void Log(string tag, string message);

    void LogWarning(string tag, string message);

    void LogError(string tag, string message);
}
