namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>Runs named scripts on the backend.</summary>
public sealed class BrainCloudScript(BrainCloudClient client)
{
    /// <param name="jsonScriptData">The script's input; null or empty for none.</param>
    /// <param name="read">Reads the text of a successful reply, on any thread.</param>
    /// <param name="success">Receives what was read, and the text.</param>
    public void RunScript<T>(
        string scriptName,
        string? jsonScriptData,
        Func<string, T> read,
        Action<T, string> success,
        FailureCallback? failure,
        object? cbObject) =>
        client.Send("script", scriptName, jsonScriptData, read, success, failure, cbObject);
}
