namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>Runs named scripts on the backend.</summary>
public sealed class BrainCloudScript(BrainCloudClient client)
{
    /// <param name="jsonScriptData">The script's input; null or empty for none.</param>
    public void RunScript(
        string scriptName, string? jsonScriptData, SuccessCallback? success, FailureCallback? failure, object? cbObject = null) =>
        client.Send("script", scriptName, jsonScriptData, success, failure, cbObject);
}
