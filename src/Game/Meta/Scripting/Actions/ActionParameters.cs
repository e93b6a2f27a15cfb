using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Reads the parameters of a named action. Missing parameters count as empty ones.</summary>
internal static class ActionParameters
{
    /// <summary>Returns the value of a key, or null.</summary>
    public static string? Find(this IReadOnlyDictionary<string, string>? parameters, string key) =>
        parameters?.GetValueOrDefault(key);

    /// <summary>True when the key is there, whatever its value.</summary>
    public static bool Has(this IReadOnlyDictionary<string, string>? parameters, string key) =>
        parameters?.ContainsKey(key) == true;

    /// <summary>Only "immediate" with exactly the value "true" lets a modal skip the queue.</summary>
    public static ShowMode GetShowMode(this IReadOnlyDictionary<string, string>? parameters) =>
        parameters.Find("immediate") == "true" ? ShowMode.Immediate : ShowMode.Delayed;

    /// <summary>
    /// Finds the constant of this name, in any case. Unlike <see cref="Enum.Parse{T}(string)"/> it takes no numbers.
    /// </summary>
    public static T? ParseName<T>(string? name)
        where T : struct, Enum =>
        Enum.GetNames<T>().Contains(name, StringComparer.OrdinalIgnoreCase) ? Enum.Parse<T>(name!, ignoreCase: true) : null;
}
