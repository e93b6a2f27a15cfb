/*
 * Reduces parsed JSON to the names of its types and compares two such results. JSON nodes must
 * first be unfolded into plain dictionaries and lists, because the naming step recognises only
 * these as objects and lists and would call a raw node a string. Naming keeps nested objects as
 * dictionaries but turns each list into a single string. The comparison then walks two of these
 * dictionaries together and appends what differs to the caller's builder.
 */
using System.Text;
using System.Text.Json;

namespace Tilewind.Core.Serialization;

public static partial class JsonConvertExtensions
{
    /// <summary>
    /// CompareJsonTypes matches names by prefix, so a name that begins with another one here would
    /// pass as the same type.
    /// </summary>
    private const string TypeString = "string";
    private const string TypeInt = "int";
    private const string TypeFloat = "float";
    private const string TypeBool = "bool";

    /// <summary>The same members with plain values, dictionaries and lists in place of JSON nodes.</summary>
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

    /// <summary>The first element decides.</summary>
    public static string ConvertListToTypeNames(List<object?> items)
    {
        // The bare name is a prefix of each "list_of_" name, which lets an empty expected list
        // match a list of any content.
        if (items.Count == 0)
            return "list";

        // A list of "a" and true gives "list_of_string"; so does one that starts with null.
        return items[0] switch
        {
            Dictionary<string, object?> => "list_of_objects",
            List<object?> => "list_of_lists",
            _ => "list_of_" + GetTypeName(items[0]),
        };
    }

    /// <summary>
    /// Null and types not named here count as strings.
    /// </summary>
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
            // Keys that only one side has are not reported.
            if (!second.TryGetValue(key, out object? expected))
                continue;

            if (found is Dictionary<string, object> foundMembers && expected is Dictionary<string, object> expectedMembers)
            {
                // A false from any depth ends the whole comparison, so later keys stay unchecked.
                if (!CompareJsonTypes(foundMembers, expectedMembers, issuesStringBuilder))
                    return false;

                continue;
            }

            bool areNames = found is string && expected is string;
            // Found "list_of_int" fits expected "list", but not the other way round.
            if (areNames && ((string)found).StartsWith((string)expected, StringComparison.Ordinal))
                continue;

            issuesStringBuilder.AppendLine($"Type mismatch for key '{key}'. Expected: {found}, Found: {expected}");
            // Two differing names only add a line and the loop goes on.
            if (!areNames)
                return false;
        }

        return true;
    }

    /// <summary>
    /// Values that are not JSON nodes, null included, pass through unchanged.
    /// </summary>
    private static object? ToPlainValue(object? value) => value is JsonElement element ? ToPlainValue(element) : value;

    private static object? ToPlainValue(JsonElement element) => element.ValueKind switch
    {
        JsonValueKind.Object => ToPlainMembers(element),
        JsonValueKind.Array => element.EnumerateArray().Select(ToPlainValue).ToList(),
        JsonValueKind.Number => element.TryGetInt64(out long whole) ? whole : element.GetDouble(),
        JsonValueKind.True => true,
        JsonValueKind.False => false,
        JsonValueKind.String => element.GetString(),
        _ => null,
    };

    private static Dictionary<string, object?> ToPlainMembers(JsonElement element)
    {
        // A name may stand twice in an object; the last one counts.
        Dictionary<string, object?> members = [];
        // Assigning by index overwrites a repeated name, where Add would throw.
        foreach (JsonProperty member in element.EnumerateObject())
            members[member.Name] = ToPlainValue(member.Value);

        return members;
    }
}
