using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using Tilewind.App.Logging;

namespace Tilewind.Core.Serialization;

/// <summary>Reads responses; for one that does not fit its type the log gets the differences.</summary>
public static partial class JsonConvertExtensions
{
    private const string TypeString = "string";
    private const string TypeInt = "int";
    private const string TypeFloat = "float";
    private const string TypeBool = "bool";

    /// <summary>The object, or null for a missing or unreadable text.</summary>
    public static T? TryDeserializeObject<T>(string? jsonResponse, string? tag = null)
        where T : class =>
        (T?)TryDeserializeObject(typeof(T), jsonResponse, tag);

    /// <summary>The object, or null for a missing or unreadable text.</summary>
    public static object? TryDeserializeObject(Type type, string? jsonResponse, string? tag = null)
    {
        if (jsonResponse is null)
            return null;

        try
        {
            return JsonSerializer.Deserialize(jsonResponse, type, GameJson.Options);
        }
        catch (Exception failure) when (failure is JsonException or NotSupportedException or InvalidOperationException)
        {
            string structure = CreateDefaultDeepObjectJson(type);
            return HandleDeserializationException(failure, structure, jsonResponse, tag, type.FullName ?? type.Name);
        }
    }

    /// <summary>The text without the values of sessions, tokens and passwords, so that it can be logged.</summary>
    public static string HideSecrets(string json) => Secrets.Replace(json, "$1***");

    public static T? CreateDefaultDeepObject<T>() => (T?)CreateDefaultDeepObject(typeof(T));

    /// <summary>An object whose settable properties hold such objects in turn: it shows the structure of its type.</summary>
    public static object? CreateDefaultDeepObject(Type type) => CreateDefaultDeepObject(type, []);

    public static string CreateDefaultDeepObjectJson(Type type) =>
        JsonSerializer.Serialize(CreateDefaultDeepObject(type), type, GameJson.Options);

    /// <summary>Logs the error and how the response differs from the expected structure; always gives null.</summary>
    public static object? HandleDeserializationException(
        Exception e,
        string defaultDeepObjectJson,
        string jsonResponse,
        string? tag,
        string fullTypeName)
    {
        string source = tag is null ? string.Empty : $"For {tag} : ";
        string response = HideSecrets(jsonResponse);
        QzvDebug.LogError(
            LogCat.General,
            $"{source}Json deserialization exception: {e.Message} ; RESPONSE: {response} DTO STRUCTURE: {defaultDeepObjectJson}");

        if (!TryReadTypeNames(jsonResponse, out Dictionary<string, object>? found)
            || !TryReadTypeNames(defaultDeepObjectJson, out Dictionary<string, object>? expected))
            return null;

        StringBuilder issues = new();
        if (!CompareJsonTypes(found, expected, issues))
            QzvDebug.LogError(
                LogCat.General,
                $"Json type comparison issues found: {issues} while deserializing type {fullTypeName}");

        return null;
    }

    // Sign-in responses contain secrets with which a reader of the log could continue the session.
    [GeneratedRegex("""("[^"]*(?:session|token|password|secret)[^"]*"\s*:\s*\\?")[^"]+""", RegexOptions.IgnoreCase)]
    private static partial Regex Secrets { get; }

    private static object? CreateDefaultDeepObject(Type type, List<Type> outerTypes)
    {
        if (type.IsValueType)
            return Activator.CreateInstance(type);

        // A type that contains itself, directly or not, would never end.
        if (type.IsAbstract || type.GetConstructor([]) is null || outerTypes.Contains(type))
            return null;

        object made = Activator.CreateInstance(type)!;
        outerTypes.Add(type);

        foreach (PropertyInfo property in type.GetProperties(BindingFlags.Public | BindingFlags.Instance))
        {
            if (property.SetMethod is not null && property.GetIndexParameters().Length == 0)
                property.SetValue(made, CreateDefaultDeepObject(property.PropertyType, outerTypes));
        }

        outerTypes.Remove(type);
        return made;
    }

    private static bool TryReadTypeNames(string json, [NotNullWhen(true)] out Dictionary<string, object>? typeNames)
    {
        typeNames = null;

        try
        {
            if (JsonSerializer.Deserialize<Dictionary<string, object?>>(json, GameJson.Options) is { } members)
                typeNames = ConvertDictionaryToTypeNames(DeserializeDictionaryRecursively(members));
        }
        catch (JsonException)
        {
            // The text is no JSON object, so there are no members to compare. The error has already been logged.
        }

        return typeNames is not null;
    }

    /// <summary>Converts the members recursively from JSON nodes to plain values, dictionaries and lists.</summary>
    public static Dictionary<string, object?> DeserializeDictionaryRecursively(Dictionary<string, object?> members) =>
        members.ToDictionary(member => member.Key, member => ToPlainValue(member.Value));

    public static List<object?> DeserializeListRecursively(List<object?> items) => items.ConvertAll(ToPlainValue);

    /// <summary>The name of each member's type, or a dictionary of such names for an object.</summary>
    public static Dictionary<string, object> ConvertDictionaryToTypeNames(Dictionary<string, object?> members) =>
        members.ToDictionary(
            member => member.Key,
            member => member.Value switch
            {
                Dictionary<string, object?> inner => ConvertDictionaryToTypeNames(inner),
                List<object?> list => ConvertListToTypeNames(list),
                _ => (object)GetTypeName(member.Value),
            });

    /// <summary>Names the list's type by its first element.</summary>
    public static string ConvertListToTypeNames(List<object?> items)
    {
        if (items.Count == 0)
            return "list";

        return items[0] switch
        {
            Dictionary<string, object?> => "list_of_objects",
            List<object?> => "list_of_lists",
            _ => "list_of_" + GetTypeName(items[0]),
        };
    }

    public static string GetTypeName(object? value) => value switch
    {
        long or int => TypeInt,
        double or float or decimal => TypeFloat,
        bool => TypeBool,
        _ => TypeString,
    };

    /// <summary>Notes members of different types; false when only one of two members is an object.</summary>
    public static bool CompareJsonTypes(
        Dictionary<string, object> first,
        Dictionary<string, object> second,
        StringBuilder issuesStringBuilder)
    {
        foreach ((string key, object found) in first)
        {
            if (!second.TryGetValue(key, out object? expected))
                continue;

            if (found is Dictionary<string, object> foundMembers && expected is Dictionary<string, object> expectedMembers)
            {
                if (!CompareJsonTypes(foundMembers, expectedMembers, issuesStringBuilder))
                    return false;

                continue;
            }

            bool areNames = found is string && expected is string;
            if (areNames && ((string)found).StartsWith((string)expected, StringComparison.Ordinal))
                continue;

            issuesStringBuilder.AppendLine($"Type mismatch for key '{key}'. Expected: {found}, Found: {expected}");
            if (!areNames)
                return false;
        }

        return true;
    }

    private static object? ToPlainValue(object? value) => value is JsonElement element ? ToPlainValue(element) : value;

    private static object? ToPlainValue(JsonElement element) => element.ValueKind switch
    {
        JsonValueKind.Object => ToPlainMembers(element),
        JsonValueKind.Array => element.EnumerateArray().Select(ToPlainValue).ToList(),
        JsonValueKind.Number => element.TryGetInt64(out long whole) ? (object)whole : element.GetDouble(),
        JsonValueKind.True => true,
        JsonValueKind.False => false,
        JsonValueKind.String => element.GetString(),
        _ => null,
    };

    private static Dictionary<string, object?> ToPlainMembers(JsonElement element)
    {
        // A name may stand twice in an object; the last one counts.
        Dictionary<string, object?> members = [];
        foreach (JsonProperty member in element.EnumerateObject())
            members[member.Name] = ToPlainValue(member.Value);

        return members;
    }
}
