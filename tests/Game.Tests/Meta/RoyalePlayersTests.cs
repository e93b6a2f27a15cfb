/*
 * Checks the arithmetic of the royale event: the prize share, the random number of players left
 * after a step and the balloon passengers that go with them.
 */
using Tilewind.Meta.Royale;
using Tilewind.Meta.Royale.Round.Balloon;

namespace Tilewind.Tests.Meta;

public sealed class RoyalePlayersTests
{
    [Theory]
    [InlineData(1000, 3, 333)]
    [InlineData(5, 2, 2)]
    public void A_share_is_rounded_to_the_nearest_coin_and_halves_to_even(int pool, int winners, int share) =>
        Assert.Equal(share, new RoyalePlayersDraw("sky", [], pool).ShareOf(winners));

    [Theory]
    [InlineData(60, 100, 8, 12)]
    [InlineData(0, 100, 18, 20)]
    [InlineData(600, 100, 2, 3)]
    [InlineData(0, 5, 5, 5)]
    public void The_winners_are_steered_towards_what_the_player_spent(int returnToPlayer, int playersBefore, int fewest, int most)
    {
        // At step 1 the range never passes 20, nor the number of players before it.
        var draw = new RoyalePlayersDraw("sky", [(30, 40), (2, 20)], prizePoolSize: 580);
        int Draw(int _) => draw.GetPlayersLeftForStep(step: 1, playersBefore, returnToPlayer);

        // The draw is random, so 300 tries must hit both ends of the range.
        int[] winners = [.. Enumerable.Range(0, 300).Select(Draw)];

        Assert.Equal((fewest, most), (winners.Min(), winners.Max()));
    }

    /// <summary>
    /// With 75 left, 2.5 passengers round to 2; with 25 left, 7.5 round to 8.
    /// </summary>
    [Theory]
    [InlineData(60, 4)]
    [InlineData(75, 2)]
    [InlineData(25, 8)]
    public void Passengers_leave_in_proportion_to_the_players(int playersLeft, int gone) =>
        Assert.Equal(gone, RoyaleEventBalloonPanel.CountGone(playersLeft, totalPlayers: 100, passengers: 10));
}
