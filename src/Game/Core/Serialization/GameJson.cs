using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tilewind.Core.Serialization;

/// <summary>The one way in which the game reads and writes JSON.</summary>
public static class GameJson
{
    /// <summary>Names in any letter case, numbers also as texts, fields too; lists that are there are filled.</summary>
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
