using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records;

/// <summary>The reply of a script. It is a success only when both the request and the script's own result are.</summary>
public class BCRunScriptResponse<T> : BCResponse<BCRunScriptResponseData<T>>
    where T : BCBasicResponseData
{
    /// <summary>The script's result. It is never null in a reply that reaches a success callback.</summary>
    [JsonIgnore]
    public T? Response => Data?.Response;

    [JsonIgnore]
    public override bool IsSuccess => Data is { Success: true } && base.IsSuccess;

    [JsonIgnore]
    public override int ReasonCode => Data?.ReasonCode is { } code and not 0 ? code : base.ReasonCode;

    [JsonIgnore]
    public override int Status => base.IsSuccess ? Data?.Status ?? StatusBadRequest : base.Status;

    [JsonIgnore]
    public override string? DebugLog => Data?.DebugLog;

    [JsonIgnore]
    public override string? Message => base.IsSuccess ? Data?.ErrorMessage : base.Message;
}
