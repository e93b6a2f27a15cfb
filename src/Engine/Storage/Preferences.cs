using Engine.Loop;

namespace Engine.Storage;

/// <summary>The settings of this installation: numbers and texts by name.</summary>
public static class Preferences
{
    private static readonly ProcessValue<PreferenceStore?> s_store = new(null);

    /// <summary>The store behind all calls: a file in the data folder, unless a test has replaced it.</summary>
    public static PreferenceStore Store
    {
        get => s_store.Value ??= Open();
        set => s_store.Value = value;
    }

    public static int GetInt(string name, int missing = 0) => Store.TryGet(name, out int value) ? value : missing;

    public static float GetFloat(string name, float missing = 0) => Store.TryGet(name, out float value) ? value : missing;

    public static string GetString(string name, string missing = "") => Store.TryGet(name, out string value) ? value : missing;

    public static bool GetBool(string name, bool missing = false) => GetInt(name, missing ? 1 : 0) != 0;

    public static void Set(string name, int value) => Store.Set(name, value);

    public static void Set(string name, float value) => Store.Set(name, value);

    public static void Set(string name, string value) => Store.Set(name, value);

    public static void Set(string name, bool value) => Set(name, value ? 1 : 0);

    public static bool Has(string name) => Store.Has(name);

    public static void Delete(string name) => Store.Delete(name);

    public static void DeleteAll() => Store.DeleteAll();

    /// <summary>Changes reach the disk by themselves within a second; this begins at once and does not hold the frame.</summary>
    public static void Save() => Store.FlushInBackground();

    /// <summary>
    /// Returns when all is on the disk, or false if that failed: for the end of the program, and beside files that rely on a
    /// setting.
    /// </summary>
    public static bool SaveNow() => Store.Flush();

    private static PreferenceStore Open()
    {
        var store = new PreferenceStore(Path.Combine(GameFolders.Data, "preferences.json"));

        // The last changes may still wait for their turn when the program ends.
        AppDomain.CurrentDomain.ProcessExit += (_, _) => store.Flush();
        return store;
    }
}
