using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Tilewind.LocalServer;

/// <summary>
/// How the server reads and writes JSON: members under their own names, in any letter case, and no null members.
/// </summary>
public static class ServerJson
{
    public static JsonSerializerOptions Options { get; } = new()
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        PropertyNameCaseInsensitive = true,
    };

    public static string Write(object? value) => JsonSerializer.Serialize(value, Options);

    /// <summary>Null for a missing or empty text.</summary>
    /// <exception cref="Refusal">The text is no JSON.</exception>
    public static JsonNode? Parse(string? text) => Refusing(() => string.IsNullOrEmpty(text)
        ? null
        : JsonNode.Parse(text, documentOptions: new JsonDocumentOptions { AllowDuplicateProperties = false }));

    /// <exception cref="Refusal">The node does not fit the type.</exception>
    public static T? Convert<T>(JsonNode? node) => Refusing(() => node is null ? default : node.Deserialize<T>(Options));

    private static T Refusing<T>(Func<T> read)
    {
        try
        {
            return read();
        }
        catch (JsonException failure)
        {
            throw new Refusal(Reason.BadInput, $"The input can't be read at {failure.Path ?? "its start"}");
        }
    }
}
