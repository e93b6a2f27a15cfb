/*
 * Checks where the player's own row lands in a score board, both when scores are merged and after
 * a win. Board merges three rows of 50, 40 and 30 trophies with an own row, and Describe flattens
 * the outcome to "position:uid" pairs, so order and renumbering are compared together.
 */
using Tilewind.Meta.Leaderboards;
using Tilewind.Player.Profiles;

namespace Tilewind.Tests.Meta;

public sealed class OwnRowPlacementTests
{
    /// <summary>
    /// With 40 trophies the player ties with b and goes before it, moving b and c down to 3 and 4.
    /// </summary>
    [Theory]
    [InlineData(40, "1:a 2:me 3:b 4:c")]
    [InlineData(60, "1:me 2:a 3:b 4:c")]
    [InlineData(10, "1:a 2:b 3:c 4:me")]
    public void An_unlisted_player_goes_before_the_first_row_that_is_no_better(int trophies, string expected) =>
        Assert.Equal(expected, Describe(Board(trophies)));

    [Fact]
    public void An_empty_board_gets_no_own_row()
    {
        var data = new FilteredScoresData();
        data.Merge([], Row("me", 40, 0));

        // The own row is dropped when there is nothing to rank it against, and -1 says that the
        // player has no position.
        Assert.Equal((0, -1), (data.ScoresCount, data.UserPosition));
    }

    /// <summary>
    /// Here a tie does not pass: 30 equals c and leaves the player fourth, while 45 passes c and b
    /// and stops behind a with 50.
    /// </summary>
    [Theory]
    [InlineData(30, 4, "1:a 2:b 3:c 4:me")]
    [InlineData(45, 2, "1:a 2:me 3:b 4:c")]
    public void A_win_moves_the_own_row_past_those_with_fewer_trophies(int trophies, int position, string expected)
    {
        FilteredScoresData data = Board(ownTrophies: 10);
        data.UpdateLocalPlayerScoreFor(new LocalPlayerUpdateData("main", "level45", trophies));

        Assert.Equal((position, trophies, expected), (data.UserPosition, data.GetTrophies("me").Trophies, Describe(data)));
    }

    private static FilteredScoresData Board(int ownTrophies)
    {
        var data = new FilteredScoresData();
        // The own row comes in with position 0, and Merge gives it its real one.
        data.Merge([Row("a", 50, 1), Row("b", 40, 2), Row("c", 30, 3)], Row("me", ownTrophies, 0));
        return data;
    }

    private static Score Row(string uid, int trophies, int position) =>
        new(uid, uid, "US", trophies, null, position, null, null, IsOwnPlayer: uid == "me");

    private static string Describe(FilteredScoresData data) =>
        string.Join(' ', data.GetScores().Select(static row => $"{row.Position}:{row.Uid}"));
}
