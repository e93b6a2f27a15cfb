using Engine.Storage;

namespace Tilewind.Player.Database;

/// <summary>
/// The access point to the local database: profile, store products, help-desk token, leaderboards and team events.
/// </summary>
/// <remarks>
/// The first call opens the database; if that fails, it is not tried again in this run. Loads, saves, updates and deletes log
/// their failures instead of throwing. Loaded records stay live, and their fields may be set only inside an update action.
/// </remarks>
public static class DbManager
{
    private const string SaveError = "Error saving data: ";
    private const string LoadError = "Error loading data: ";
    private const string UpdateError = "Error updating data: ";
    private const string DeleteError = "Error deleting data: ";

    private static readonly ProcessValue<Lazy<LocalDatabase>> s_database =
        ProcessValue<Lazy<LocalDatabase>>.MadeBy(static () => new Lazy<LocalDatabase>(InitializeDatabase));

    /// <summary>The open database. Throws what kept it from opening.</summary>
    public static LocalDatabase Database => s_database.Value.Value;

    /// <summary>Adds the record, or overwrites the stored one that has its primary key.</summary>
    public static void SaveData<T>(T record)
        where T : class =>
        SaveAll([record]);

    /// <summary>Saves all of the records or, after a failure, none.</summary>
    public static void SaveAll<T>(IEnumerable<T> records)
        where T : class =>
        Try(SaveError, () => Database.Add(records));

    public static T? LoadDataById<T>(string? id)
        where T : class =>
        TryLoad(() => Database.Find<T>(id));

    /// <summary>Returns the first stored record of the type, or null.</summary>
    public static T? LoadData<T>()
        where T : class =>
        TryLoad(static () => Database.All<T>().FirstOrDefault());

    /// <summary>Returns the records in stored order, or null after a failure.</summary>
    public static List<T>? LoadAll<T>()
        where T : class =>
        TryLoad(static () => Database.All<T>().ToList());

    public static void DeleteDataById<T>(string? id)
        where T : class =>
        Try(DeleteError, () =>
        {
            if (Database.Find<T>(id) is { } record)
                Database.Remove(record);
            else
                LogNotFoundWarning(id);
        });

    public static void UpdateDataById<T>(string? id, Action<T> updateAction)
        where T : class =>
        Try(UpdateError, () => Update(Database.Find<T>(id), id, updateAction));

    /// <summary>Updates the first stored record of the type.</summary>
    public static void UpdateData<T>(Action<T> updateAction)
        where T : class =>
        Try(UpdateError, () => Update(Database.All<T>().FirstOrDefault(), id: null, updateAction));

    /// <summary>Removes one attached record. A failure goes to the caller.</summary>
    public static void DropCollection(object record) => Database.Remove(record);

    /// <summary>Removes every record of the type. A failure goes to the caller.</summary>
    public static void DropAllCollections<T>()
        where T : class =>
        Database.RemoveAll<T>();

    /// <summary>Removes every record. A failure goes to the caller.</summary>
    public static void DropDatabase() => Database.RemoveAll();

    /// <summary>Returns when all changes are on disk. Call it when the program may end.</summary>
    public static void Flush()
    {
        if (s_database.Value.IsValueCreated)
            Database.Flush();
    }

    private static LocalDatabase InitializeDatabase() => new(GameFolders.Data);

    private static void Update<T>(T? record, string? id, Action<T> updateAction)
        where T : class
    {
        if (record is null)
            LogNotFoundWarning(id);
        else
            Database.Update(record, updateAction);
    }

    private static void LogNotFoundWarning(string? id) =>
        EngineLog.Warning("No data found in Database" + (string.IsNullOrEmpty(id) ? "" : $" with id: {id}"));

    private static T? TryLoad<T>(Func<T?> load)
        where T : class
    {
        T? loaded = null;
        Try(LoadError, () => loaded = load());
        return loaded;
    }

    private static void Try(string errorPrefix, Action operation)
    {
        try
        {
            operation();
        }
        catch (Exception failure)
        {
            EngineLog.Error(errorPrefix + failure.Message);
        }
    }
}
