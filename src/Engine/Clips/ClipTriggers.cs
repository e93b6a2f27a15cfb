using System.Collections.Concurrent;
using Engine.Scene;

namespace Engine.Clips;

/// <summary>
/// All methods with an <see cref="AnimationTriggeredAttribute"/>. Each assembly adds its own from a list that is generated when it
/// is compiled.
/// </summary>
public static class ClipTriggers
{
    private static readonly Lock s_lock = new();
    private static readonly Dictionary<string, List<(string Clip, string Method)>> s_byTypeName = [];
    private static readonly ConcurrentDictionary<Type, (string Clip, string Method)[]> s_byType = new();

    public static void Add(string typeName, string clip, string method)
    {
        lock (s_lock)
        {
            if (!s_byTypeName.TryGetValue(typeName, out List<(string, string)>? triggers))
                s_byTypeName[typeName] = triggers = [];

            triggers.Add((clip, method));
        }
    }

    /// <summary>Adds the names of the component's methods that play waits for when this clip runs.</summary>
    internal static void AddAwaited(Component component, string clip, List<string> methods)
    {
        foreach ((string trigger, string method) in s_byType.GetOrAdd(component.GetType(), Find))
        {
            if (trigger.Equals(clip, StringComparison.OrdinalIgnoreCase))
                methods.Add(method);
        }
    }

    private static (string Clip, string Method)[] Find(Type type)
    {
        var found = new List<(string, string)>();
        lock (s_lock)
        {
            for (Type? level = type; level is not null && level != typeof(Component); level = level.BaseType)
            {
                Type named = level.IsGenericType ? level.GetGenericTypeDefinition() : level;
                found.AddRange(s_byTypeName.GetValueOrDefault(named.FullName!, []));
            }
        }

        return [.. found.Distinct()];
    }
}
