using Tilewind.App.Logging;
using Tilewind.Player.Database;

namespace Tilewind.Meta.Leaderboards;

/// <summary>A leaderboard together with the server's last record of it, which is also kept in the local database.</summary>
/// <param name="category">The key of the stored record.</param>
/// <param name="setCategory">Writes the key into a record.</param>
internal sealed class CategoryScoresDataWithCaching<T>(string category, Action<T, string> setCategory) : CategoryScoresData
    where T : class
{
    public T? RemoteData { get; private set; }

    /// <summary>Stores a record that differs from the last one. If the write fails, the record is only kept in memory.</summary>
    public void Save(T record)
    {
        if (record.Equals(RemoteData))
            return;

        (RemoteData, Loaded) = (record, true);
        setCategory(record, category);
        try
        {
            DbManager.Database.AddLarge(record);
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.General, $"Error while saving leaderboard {category}: {failure.Message}");
        }
    }

    /// <summary>Returns the last record, from the local database if none has come in this run; null if there is none.</summary>
    public T? LoadLeaderboardFromCache()
    {
        if (Loaded || Data.ScoresCount > 0)
            return RemoteData;

        Loaded = true;
        try
        {
            RemoteData = DbManager.Database.Find<T>(category);
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.General, $"Error while loading leaderboard {category}: {failure.Message}");
        }

        return RemoteData;
    }

    /// <summary>Forgets the rows and the record, and deletes the stored one.</summary>
    public void Reset()
    {
        (Data, RemoteData, Loaded) = (new FilteredScoresData(), null, false);
        if (DbManager.LoadDataById<T>(category) is not null)
            DbManager.DeleteDataById<T>(category);
    }
}
