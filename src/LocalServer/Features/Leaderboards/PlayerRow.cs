using Tilewind.LocalServer.Players;

namespace Tilewind.LocalServer.Features.Leaderboards;

/// <summary>A player's row of a leaderboard, as the answer carries it.</summary>
internal sealed record PlayerRow(
    string PlayerId, string? Name, string? PictureUrl, int Score, PlayerRow.Summary SummaryFriendData, int Rank = 0)
{
    public static PlayerRow Of(PublicPlayer player, int score) =>
        new(player.Id, player.Name, player.Avatar, score, new Summary(player.Country, player.Summary.HighestPassedLevelId));

    public static PlayerRow Of(ComputerPlayer player, string country, int level, int score) =>
        new(player.Id, player.Name, player.Avatar, score, new Summary(country, $"level{level}"));

    /// <summary>Returns the best rows that have a score, with their ranks. Of equal scores the earlier row is ahead.</summary>
    public static List<PlayerRow> Ranked(IEnumerable<PlayerRow> rows) =>
    [
        .. rows.Where(static row => row.Score > 0)
            .OrderByDescending(static row => row.Score)
            .Take(StandingBoards.RowCount)
            .Select(static (row, index) => row with { Rank = index + 1 }),
    ];

    internal sealed record Summary(string? Country, string? HighestPassedLevelId);
}
