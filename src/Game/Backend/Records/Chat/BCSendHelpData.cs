using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Chat;

/// <summary>The input of "SendHelp"; the user is the one who asked for help.</summary>
public readonly record struct BCSendHelpData(
    [property: JsonPropertyName("userId")] string? UserId,
    [property: JsonPropertyName("helpType")] string HelpType,
    [property: JsonPropertyName("amount")] int Amount,
    [property: JsonPropertyName("messageId")] string? MessageId,
    [property: JsonPropertyName("channelId")] string? ChannelId);
