using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Tilewind.App.Constants;
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.FormPost;

/// <summary>Writes the form of a post and checks its reply. Both carry a "data" text and its salted checksum.</summary>
internal static class SignedForm
{
    public const string ContentType = "application/x-www-form-urlencoded";

    /// <summary>The answer text that ends a whole batch as offline. It needs no checksum.</summary>
    public const string NoInternet = nameof(ResultType.NoInternet);

    private const string UnreadableReply = "Failed to deserialize response!";

    public static byte[] Write(string data) =>
        Encoding.UTF8.GetBytes($"data={WebUtility.UrlEncode(data)}&cksum={Checksum(data)}");

    /// <summary>The reply's "data" text, or null when the check fails. Every failure is logged.</summary>
    /// <exception cref="JsonException">The reply is no JSON, or lacks one of its two texts.</exception>
    public static string? Check(string reply)
    {
        using JsonDocument document = Parse(reply);
        if (document.RootElement.ValueKind != JsonValueKind.Object)
        {
            QzvDebug.LogError(LogCat.Rpc, $"{UnreadableReply} {reply}");
            return null;
        }

        string data = ReadText(document.RootElement, "data");
        if (data == NoInternet)
            return data;

        string computed = Checksum(data);
        string received = ReadText(document.RootElement, "cksum");
        if (computed.Equals(received, StringComparison.OrdinalIgnoreCase))
            return data;

        QzvDebug.LogErrorFormat(LogCat.Rpc, "Missmaching checksum: {0} server:{1}", computed, received);
        return null;
    }

    private static string Checksum(string data)
    {
        ServiceSettings settings = ServiceSettings.Current;
        return Convert.ToHexStringLower(
            SHA1.HashData(Encoding.UTF8.GetBytes(settings.RpcChecksumPrefix + data + settings.RpcChecksumSuffix)));
    }

    private static JsonDocument Parse(string reply)
    {
        try
        {
            return JsonDocument.Parse(reply);
        }
        catch (JsonException failure)
        {
            QzvDebug.LogError(LogCat.Rpc, $"{UnreadableReply} {failure.Message} {reply}");
            throw;
        }
    }

    private static string ReadText(JsonElement reply, string name)
    {
        if (reply.TryGetProperty(name, out JsonElement member) && member.ValueKind == JsonValueKind.String)
            return member.GetString()!;

        QzvDebug.LogError(LogCat.Rpc, $"{UnreadableReply} It has no text '{name}'");
        throw new JsonException($"The reply has no text '{name}'");
    }
}
