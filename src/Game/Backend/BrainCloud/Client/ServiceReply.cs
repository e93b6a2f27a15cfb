using System.Text.Json;
using Engine.Web;
using Tilewind.Backend.Records;
using Tilewind.Core.Serialization;

namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>How one request to the backend service ended.</summary>
/// <param name="Text">The reply's JSON, or a description of the failure when no reply could be read.</param>
internal readonly record struct ServiceReply(int Status, int ReasonCode, string Text)
{
    private const int StatusForbidden = 403;
    private const int StatusNetworkError = 900;

    public static ServiceReply NoSession => new(StatusForbidden, ReasonCodes.NO_SESSION, "No session");

    public static ServiceReply Disabled => new(StatusNetworkError, ReasonCodes.CLIENT_DISABLED, "The client is not initialized");

    public bool IsSuccess => Status == BCResponseBase.StatusOk;

    /// <summary>True if no readable reply arrived, so the server may or may not have handled the request.</summary>
    public bool IsLost => ReasonCode is ReasonCodes.CLIENT_NETWORK_ERROR_TIMEOUT or ReasonCodes.CLIENT_UNREADABLE_REPLY;

    public static ServiceReply Silence(string? error) =>
        new(StatusNetworkError, ReasonCodes.CLIENT_NETWORK_ERROR_TIMEOUT, error ?? "No reply");

    public static ServiceReply Unreadable(string? error = null, int status = StatusNetworkError) =>
        new(status, ReasonCodes.CLIENT_UNREADABLE_REPLY, error ?? "The reply can't be read");

    public static ServiceReply Of(WebRequest request)
    {
        if (request.Result == WebResult.ProtocolError)
            return Unreadable(request.Error, request.StatusCode);

        return request.Result == WebResult.Success ? Of(request.Text) : Silence(request.Error);
    }

    public static ServiceReply Of(string text) => Parse<BCResponseBase>(text) is { Status: > 0 } envelope
        ? new ServiceReply(envelope.Status, envelope.ReasonCode, text)
        : Unreadable();

    /// <summary>The reply's "data"; null after a failure, or when it does not fit the type.</summary>
    public T? ReadData<T>()
        where T : class =>
        IsSuccess ? Parse<BCResponse<T>>(Text)?.Data : null;

    public void Deliver(SuccessCallback? success, FailureCallback? failure, object? cbObject)
    {
        if (IsSuccess)
            success?.Invoke(Text, cbObject);
        else
            failure?.Invoke(Status, ReasonCode, Text, cbObject);
    }

    private static T? Parse<T>(string text)
        where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text, GameJson.Options);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
