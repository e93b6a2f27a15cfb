using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using Tilewind.App.Logging;
using Tilewind.Core.Serialization;

namespace Tilewind.Backend.Records;

/// <summary>The "data" of a script reply: whether the script ran, and its result, which is converted on first use.</summary>
/// <remarks>A script that ran, but whose result is missing or can't be converted, counts as failed.</remarks>
public sealed class BCRunScriptResponseData<T>
    where T : BCBasicResponseData
{
    private T? _parsedResponse;
    private bool _isParsed;

    /// <summary>The script's result; null when the script did not run or the result can't be read.</summary>
    [JsonIgnore]
    public T? Response
    {
        get
        {
            if (!_isParsed && HasRun)
            {
                _isParsed = true;
                _parsedResponse = Parse();
            }

            return _parsedResponse;
        }
    }

    [JsonIgnore]
    public bool Success => Response?.Status is 0 or BCResponseBase.StatusOk;

    [JsonIgnore]
    public int ReasonCode => HasRun ? Response?.ReasonCode ?? 0 : ReadReasonCode();

    [JsonIgnore]
    public int Status => Response?.Status switch
    {
        null => BCResponseBase.StatusBadRequest,
        0 => BCResponseBase.StatusOk,
        { } status => status,
    };

    [JsonIgnore]
    public string? DebugLog => Response?.DebugLog;

    /// <summary>What the backend sent in place of a result; null when the script ran.</summary>
    [JsonIgnore]
    public string? ErrorMessage => HasRun ? null : RawResponse?.ToString();

    [JsonInclude]
    [JsonPropertyName("response")]
    private JsonElement? RawResponse { get; set; }

    [JsonInclude]
    [JsonPropertyName("success")]
    private bool HasRun { get; set; }

    [JsonInclude]
    [JsonPropertyName("reasonCode")]
    private JsonElement? RawReasonCode { get; set; }

    private int ReadReasonCode() =>
        int.TryParse(RawReasonCode?.ToString(), CultureInfo.InvariantCulture, out int code) ? code : 0;

    private T? Parse()
    {
        try
        {
            return RawResponse?.Deserialize<T>(GameJson.Options);
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            string text = JsonConvertExtensions.HideSecrets($"{RawResponse}");
            QzvDebug.LogErrorFormat(LogCat.General, "Failed to parse response: {0}\n{1}", text, failure);
            return null;
        }
    }
}
