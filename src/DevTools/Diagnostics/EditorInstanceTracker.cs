/*
 * Keeps a static set of objects that callers add and remove themselves, and writes those of a
 * requested type to the log. LogObjectsOfType resolves the type name first, then filters the set
 * and serializes each match with the shared JSON settings. The set holds strong references, so an
 * object stays in memory until RemoveInstance is called for it.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using Tilewind.App.Contexts;
using Tilewind.Core.Serialization;

namespace Tilewind.DevTools.Diagnostics;

/// <summary>A register of live objects that can be dumped into the log as JSON, private values included.</summary>
public static class EditorInstanceTracker
{
    /// <summary>
    /// Adding an object twice keeps one entry, by the object's own Equals.
    /// </summary>
    private static readonly ProcessValue<HashSet<object>> s_objects = ProcessValue<HashSet<object>>.MadeBy(static () => []);

    /// <summary>
    /// A reference back to an object that is already being written comes out as null, so parents
    /// and children that point at each other don't recurse without end.
    /// </summary>
    private static readonly JsonSerializerOptions s_jsonSettings = new()
    {
        WriteIndented = true,
        IncludeFields = true,
        ReferenceHandler = ReferenceHandler.IgnoreCycles,
        TypeInfoResolver = new IncludeNonPublicMembersContractResolver(),
    };

    public static void AddInstance(object instance) => s_objects.Value.Add(instance);

    public static void RemoveInstance(object instance) => s_objects.Value.Remove(instance);

    /// <param name="baseTypeName">The full name of one of the game's types.</param>
    public static void LogObjectsOfType(string baseTypeName)
    {
        // The name is looked up only in the assembly that declares IContext. Instances of derived
        // types match as well, and so do implementers if the name is an interface's.
        Assembly game = typeof(IContext).Assembly;
        if (game.GetType(baseTypeName) is not { } baseType)
        {
            EngineLog.Error($"Type {baseTypeName} not found in the ${game.FullName}");
            return;
        }

        // Counts per runtime type name, from 0: two objects of type A and one of type B are logged
        // as A 0, A 1 and B 0.
        Dictionary<string, int> dumped = [];
        foreach (object instance in s_objects.Value.Where(baseType.IsInstanceOfType))
        {
            string name = instance.GetType().Name;
            int number = dumped.GetValueOrDefault(name);
            dumped[name] = number + 1;
            EngineLog.Info($"Event dump: {name} {number} : {JsonSerializer.Serialize(instance, s_jsonSettings)}");
        }
    }
}
