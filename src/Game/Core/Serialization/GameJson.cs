using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tilewind.Core.Serialization;

/// <summary>The JSON settings and helpers that the whole game uses.</summary>
public static class GameJson
{
    /// <summary>
    /// The options for the game's JSON: names in any case, numbers also as strings, fields included, existing lists filled.
    /// </summary>
    public static JsonSerializerOptions Options { get; } = new()
    {
        AllowTrailingCommas = true,
        IncludeFields = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.AllowNamedFloatingPointLiterals,
        PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate,
        PropertyNameCaseInsensitive = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
    };
}
