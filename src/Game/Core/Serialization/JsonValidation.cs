/*
 * Checks text in two steps: a cheap look at its first and last character, then a full parse whose
 * document is thrown away.
 */
using System.Text.Json;

namespace Tilewind.Core.Serialization;

public static class JsonValidation
{
    /// <summary>Whether the text is a JSON object or array.</summary>
    public static bool IsValidJson(string str)
    {
        string json = str.Trim();
        // A bare value such as 12 is refused here, without a log entry, though the parser would
        // accept it.
        bool hasBrackets = (json.StartsWith('{') && json.EndsWith('}')) || (json.StartsWith('[') && json.EndsWith(']'));
        if (!hasBrackets)
            return false;

        try
        {
            using JsonDocument document = JsonDocument.Parse(json);
            return true;
        }
        catch (JsonException failure)
        {
            EngineLog.Error(failure.Message);
            return false;
        }
    }
}
