/*
 * Splits a reply into private properties that the JSON reader fills and virtual read-only ones for
 * callers, so that BCRunScriptResponse can override the outcome with the script's own and still
 * reach the request's through base.
 */
using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records;

/// <summary>The top level of every reply of the backend service.</summary>
public class BCResponseBase
{
    public const int StatusOk = 200;
    public const int StatusBadRequest = 400;

    [JsonIgnore]
    public virtual string? DebugLog => RequestDebugLog;

    /// <summary>
    /// A reply without "status" leaves 0 here and so counts as failed, although 0 in a script's own
    /// result means success.
    /// </summary>
    [JsonIgnore]
    public virtual bool IsSuccess => RequestStatus == StatusOk;

    [JsonIgnore]
    public virtual int ReasonCode => RequestReasonCode;

    [JsonIgnore]
    public virtual int Status => RequestStatus;

    /// <summary>The error text; null on success.</summary>
    [JsonIgnore]
    public virtual string? Message => IsSuccess ? null : StatusMessage;

    /// <summary>
    /// The serializer skips private properties unless JsonInclude marks them.
    /// </summary>
    [JsonInclude]
    [JsonPropertyName("debugLog")]
    private string? RequestDebugLog { get; set; }

    [JsonInclude]
    [JsonPropertyName("status")]
    private int RequestStatus { get; set; }

    [JsonInclude]
    [JsonPropertyName("reason_code")]
    private int RequestReasonCode { get; set; }

    [JsonInclude]
    [JsonPropertyName("status_message")]
    private string? StatusMessage { get; set; }
}
