using System.Text.Json;
using Engine.Loop;
using Engine.Storage;

namespace Engine.Devices;

/// <summary>The menu on the program's icon. A desktop has none, so the items are only kept in the preferences.</summary>
public static class AppShortcuts
{
    private const string PreferenceKey = "AppShortcuts";

    private static readonly ProcessValue<string?> s_lastPerformedId = new(null);

    /// <summary>The id of the item that launched the program, until it is reset; null for an ordinary launch.</summary>
    public static string? LastPerformedId
    {
        get => s_lastPerformedId.Value;
        set => s_lastPerformedId.Value = value;
    }

    /// <summary>A copy of the registered items. It is empty if what is stored can't be read.</summary>
    public static IReadOnlyList<AppShortcut> Items
    {
        get
        {
            try
            {
                return JsonSerializer.Deserialize<AppShortcut[]>(Preferences.GetString(PreferenceKey, "[]")) ?? [];
            }
            catch (JsonException)
            {
                return [];
            }
        }
    }

    public static bool Contains(string id) => Items.Any(item => item.Id == id);

    /// <summary>Returns false, and adds nothing, if the id is already registered.</summary>
    public static bool Add(AppShortcut item)
    {
        if (Contains(item.Id))
        {
            EngineLog.Error($"The shortcut {item.Id} is already registered");
            return false;
        }

        Store(Items.Append(item));
        return true;
    }

    public static void Remove(string id) => Store(Items.Where(item => item.Id != id));

    private static void Store(IEnumerable<AppShortcut> items)
    {
        Preferences.Set(PreferenceKey, JsonSerializer.Serialize(items));
        Preferences.Save();
    }
}
