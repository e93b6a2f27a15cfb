using Tilewind.Player.Profiles;

namespace Tilewind.Meta.Leaderboards;

/// <summary>Puts the row of the player, or of the player's team, in its place among the rows of a leaderboard.</summary>
internal static class OwnRowPlacement
{
    /// <summary>Replaces the rows with the server's, and adds the player's row if the server did not list it.</summary>
    /// <remarks>
    /// The player's row goes before the first row that has no more trophies, and takes its rank; the rows below move down by one.
    /// A leaderboard without rows stays empty.
    /// </remarks>
    /// <param name="data">Takes the rows.</param>
    /// <param name="listed">The server's rows with their ranks, in its order.</param>
    /// <param name="own">Null adds nothing.</param>
    public static void Merge(this FilteredScoresData data, IReadOnlyList<Score> listed, Score? own)
    {
        data.Clear();
        Score? waiting = listed.Count == 0 || listed.Any(static row => row.IsOwnPlayer) ? null : own;
        int inserted = 0;
        int maxRank = 0;
        foreach (Score row in listed)
        {
            if (waiting is { } ownRow && ownRow.Trophies >= row.Trophies)
            {
                data.Add(ownRow with { Position = row.Position });
                (waiting, inserted) = (null, 1);
            }

            maxRank = Math.Max(maxRank, row.Position + inserted);
            data.Add(row with { Position = row.Position + inserted });
        }

        if (waiting is { } last)
            data.Add(last with { Position = maxRank + 1 });
    }

    /// <summary>Updates the player's row, and ranks all rows again if it has passed others.</summary>
    public static void UpdateLocalPlayerScoreFor(this FilteredScoresData data, LocalPlayerUpdateData update)
    {
        if (data.FindOwnScore(out int ownIndex) is not { } own)
            return;

        int newIndex = data.GetScores().TakeWhile(row => row.Trophies >= update.Trophies).Count();
        data.UserTrophies = update.Trophies;
        data.Replace(
            own with { Trophies = update.Trophies, LastLocation = update.LastLocation, LastLevel = update.HighestLevel },
            ownIndex);
        if (newIndex >= ownIndex)
            return;

        data.UserPosition = newIndex + 1;
        data.SortScores(static (first, second) => second.Trophies.CompareTo(first.Trophies));
        for (int i = 0; i < data.ScoresCount; i++)
            data.Replace(data[i] with { Position = i + 1 }, i);
    }
}
