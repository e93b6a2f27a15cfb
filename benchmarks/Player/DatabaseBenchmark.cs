/*
 * Prepares a database for the benchmarks that derive from it. Measure opens a test stage, saves
 * the profile with its team and the leaderboards through DbManager, flushes, and only then calls
 * the subclass's MeasureOn with the data folder. The figure that MeasureOn returns is passed on
 * unchanged, so its unit is the subclass's choice.
 */
using Engine.Storage;
using Engine.Testing;
using Tilewind.Backend.Records.Leaderboards;
using Tilewind.Backend.Records.Players;
using Tilewind.Backend.Records.Teams;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Player.Database;
using Tilewind.Player.Database.Records;

namespace Tilewind.Benchmarks.Player;

/// <summary>Measures something on a database that holds a profile with a full team, and five leaderboards of 200 rows.</summary>
public abstract class DatabaseBenchmark : IBenchmark
{
    private const int TeamSize = 50;
    private const int RowCount = 200;

    public abstract string Name { get; }

    public double Measure(bool isShort)
    {
        // Not used by name, but it has to live until MeasureOn returns, when the method's end
        // disposes of it.
        using var stage = new TestStage();
        var team = new TeamData { TeamUid = "team", Members = [.. Enumerable.Range(1, TeamSize).Select(Member)] };
        DbManager.SaveData(
            new ProfileDataModel("me", "SunnyOtter") { GoogleId = "token", TeamDataModel = new TeamDataModel(team) });
        DbManager.SaveAll(new[] { "PlayersWeekly", "PlayersWorld", "PlayersCountry" }.Select(Players));
        DbManager.SaveAll(new[] { "TeamsWorld", "TeamsCountry" }.Select(Teams));
        // Keeps the preparation's writes out of the measurement. OpenDatabase also reads the
        // folder through a LocalDatabase of its own, so the data must be there by then.
        DbManager.Flush();
        return MeasureOn(GameFolders.Data, isShort);
    }

    protected abstract double MeasureOn(string folder, bool isShort);

    private static TeamMemberData Member(int number) =>
        new()
        {
            Uid = $"player-{number}", Name = $"Traveller{number}", Avatar = "avatar_toad", Country = "DE", Trophies = number,
        };

    /// <summary>
    /// The ids run from player-1 to player-200 on each board, so the boards share their players,
    /// and the first 50 are also the team's members.
    /// </summary>
    private static BCPlayerLeaderboardData Players(string category)
    {
        var board = new BCPlayerLeaderboardData { Category = category };
        board.Leaderboard.AddRange(Enumerable.Range(1, RowCount).Select(static rank => new BCPlayerLeaderboardEntry
        {
            PlayerId = $"player-{rank}",
            Name = $"Traveller{rank}",
            Rank = rank,
            PictureUrl = "avatar_toad",
            SummaryFriendData = new BCSummaryFriendData { Uid = $"player-{rank}", Trophies = rank, TeamName = "Harbour crew" },
        }));
        return board;
    }

    private static BCGroupLeaderboardData Teams(string category)
    {
        var board = new BCGroupLeaderboardData { Category = category };
        board.Leaderboard.AddRange(Enumerable.Range(1, RowCount).Select(static rank => new BCGroupLeaderboardEntry
        {
            GroupId = $"team-{rank}",
            GroupName = $"Crew {rank}",
            Rank = rank,
            GroupSummaryData = new BCGroupSummaryData { Description = "We play every day and help each other.", Country = "DE" },
        }));
        return board;
    }
}
