using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Players;

/// <summary>The players whose pictures an avatar lookup found.</summary>
public sealed class BCFetchUserAvatarsData : BCBasicResponseData
{
    [JsonPropertyName("userExportDataList")]
    public List<BCUserData>? UserExportDataList { get; set; }
}
