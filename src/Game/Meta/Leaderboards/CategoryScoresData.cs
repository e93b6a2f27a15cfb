namespace Tilewind.Meta.Leaderboards;

/// <summary>The manager's cached state of one leaderboard.</summary>
internal class CategoryScoresData
{
    public FilteredScoresData Data { get; set; } = new();

    /// <summary>A record of the server is attached, or the local database has been asked for one.</summary>
    public bool Loaded { get; protected set; }
}
