using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Tilewind.DevTools.Journeys;

namespace Tilewind.Desktop.Tests.Journeys;

/// <summary>Tells which parts of a saved player are still in use after the player was replaced.</summary>
internal static class PlayerParts
{
    /// <summary>Returns the player's record and everything in it, by the names of the properties that lead there.</summary>
    /// <remarks>It is not inlined, because the caller's frame would keep the player alive.</remarks>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public static List<(string Name, WeakReference Part)> Of(Journey journey)
    {
        List<(string Name, WeakReference Part)> parts = [];
        Add("Player", journey.Player.PlayerDO, parts);
        return parts;
    }

    private static void Add(string name, object? part, List<(string Name, WeakReference Part)> parts)
    {
        if (part is null or string or ValueType)
            return;

        parts.Add((name, new WeakReference(part)));
        if (part is IDictionary entries)
            part = entries.Values;

        if (part is IEnumerable items)
        {
            foreach (object? item in items)
                Add(name + "[]", item, parts);

            return;
        }

        foreach (PropertyInfo property in part.GetType().GetProperties())
            Add($"{name}.{property.Name}", property.GetValue(part), parts);
    }
}
