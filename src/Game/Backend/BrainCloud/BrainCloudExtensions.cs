using System.Text.Json;
using Tilewind.Backend.BrainCloud.Client;
using Tilewind.Backend.Records;
using Tilewind.Core.Serialization;
using Tilewind.Services.Analytics.Metrics;

namespace Tilewind.Backend.BrainCloud;

/// <summary>Runs backend scripts: it reads the reply, processes an error once and reports to the network metrics.</summary>
public static class BrainCloudExtensions
{
    /// <summary>Runs a script and passes on the text of its reply.</summary>
    public static void RunScript(
        this BrainCloudWrapper wrapper,
        string scriptName,
        string? json,
        SuccessCallback? success,
        FailureCallback? failure,
        object? cbObject = null) =>
        Run<BCRunScriptResponse>(wrapper, scriptName, json, (_, text) => success?.Invoke(text, cbObject), failure, cbObject);

    /// <summary>Runs a script and passes on its reply as a record. A reply that can't be read is a failure.</summary>
    public static void RunScript<T>(
        this BrainCloudWrapper wrapper,
        string scriptName,
        string? json,
        Action<T>? success,
        Action? failure,
        object? cbObject = null)
        where T : BCResponseBase =>
        Run<T>(wrapper, scriptName, json, (reply, _) => success?.Invoke(reply), (_, _, _, _) => failure?.Invoke(), cbObject);

    /// <param name="input">Written as JSON.</param>
    internal static void RunScript<T>(
        this BrainCloudManager manager, string scriptName, object input, Action<T>? success, Action? failure)
        where T : BCResponseBase =>
        manager.Wrapper.RunScript(scriptName, ToJson(input), success, failure);

    /// <summary>Runs a script whose result carries no record.</summary>
    internal static void RunScript(
        this BrainCloudManager manager, string scriptName, object input, Action? success, Action? failure) =>
        manager.RunScript<BCRunScriptResponse>(scriptName, input, _ => success?.Invoke(), failure);

    internal static string ToJson(object value) => JsonSerializer.Serialize(value, GameJson.Options);

    /// <summary>A success callback that passes on the reply's "data", and fails when that is missing or can't be read.</summary>
    internal static SuccessCallback ReadingData<T>(Action<T>? success, Action? failure)
        where T : class => (reply, _) =>
    {
        if (JsonConvertExtensions.TryDeserializeObject<BCResponse<T>>(reply)?.Data is { } data)
            success?.Invoke(data);
        else
            failure?.Invoke();
    };

    private static void Run<T>(
        BrainCloudWrapper wrapper,
        string scriptName,
        string? json,
        Action<T, string> success,
        FailureCallback? failure,
        object? cbObject)
        where T : BCResponseBase
    {
        DateTimeOffset startTime = MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause;
        wrapper.Client.ScriptService.RunScript(scriptName, json, Read, OnReply, OnFailure, cbObject);

        // The status is taken from the script's result, so asking for it reads that too.
        (T? Reply, bool IsSuccess) Read(string text)
        {
            T? reply = JsonConvertExtensions.TryDeserializeObject<T>(text, scriptName);
            return (reply, reply is { IsSuccess: true });
        }

        void OnReply((T? Reply, bool IsSuccess) read, string text)
        {
            T? reply = read.Reply;
            if (reply is null || !read.IsSuccess)
            {
                int reasonCode = reply?.ReasonCode ?? ReasonCodes.CLIENT_UNREADABLE_REPLY;
                OnFailure(reply?.Status ?? BCResponseBase.StatusBadRequest, reasonCode, reply?.Message, cbObject);
                return;
            }

            NetworkMetricsManager.ReportBrainCloudHttpRequest(
                scriptName, HttpVerb.POST, startTime, BCResponseBase.StatusOk, json, text);
            success(reply, text);
        }

        void OnFailure(int status, int reasonCode, string? error, object? state)
        {
            wrapper.SceneObject.Get<BrainCloudManager>()?.ProcessError(status, reasonCode, error, state);
            NetworkMetricsManager.ReportBrainCloudHttpRequest(scriptName, HttpVerb.POST, startTime, reasonCode, json, error);
            failure?.Invoke(status, reasonCode, error, state);
        }
    }
}
