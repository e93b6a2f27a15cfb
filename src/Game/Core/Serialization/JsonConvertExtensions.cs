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
        string response = Secrets.Replace(jsonResponse, "$1***");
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

    // Responses to a sign-in hold what would let anybody who reads the log continue the session.
    [GeneratedRegex("""("[^"]*(?:session|token|password|secret)[^"]*"\s*:\s*\\?")[^"]+""", RegexOptions.IgnoreCase)]
    private static partial Regex Secrets { get; }

    private static object? CreateDefaultDeepObject(Type type, List<Type> outerTypes)
    {
        if (type.IsValueType)
            return Activator.CreateInstance(type);

        // A type inside itself, however deep, would never end.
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
            // No object, so there are no members to compare; the error itself is in the log already.
        }

        return typeNames is not null;
    }
}
