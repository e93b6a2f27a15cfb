/*
 * Checks the prize wheel: how often slots win, what amounts are drawn and which odds are
 * displayed. Chance is replaced by CountingDraws, which hands out the numbers of a range in order,
 * so a test can go through all possible draws or rely on the first being the lowest.
 */
using Tilewind.Core.Randoms;
using Tilewind.Meta.PrizeWheel;
using Tilewind.Meta.PrizeWheel.Views;

namespace Tilewind.Tests.Meta;

public class PrizeDrawTests
{
    /// <summary>
    /// Weights 10, 20 and 70 give 100 possible draws, shared out exactly so. A weight of 0 never
    /// wins next to others, but if all are 0 the first slot is taken.
    /// </summary>
    [Theory]
    [InlineData(new[] { 10, 20, 70 }, new[] { 10, 20, 70 })]
    [InlineData(new[] { 0, 3, 0, 1 }, new[] { 0, 3, 0, 1 })]
    [InlineData(new[] { 0, 0 }, new[] { 1, 0 })]
    public void Each_slot_wins_as_many_of_the_possible_draws_as_it_weighs(int[] weights, int[] expectedWins)
    {
        var draws = new CountingDraws();
        var slots = new ProbWeightedList<int>(slot => weights[slot], draws);
        foreach (int slot in Enumerable.Range(0, weights.Length))
            slots.Add(slot, cat: 1 << slot);

        int[] wins = new int[weights.Length];
        // HasMore is known after a draw has been made, hence the loop tests it at the end and runs
        // at least once.
        do
            wins[slots.GetRandom((int)GachaPrizeType.All)]++;
        while (draws.HasMore);

        Assert.Equal(expectedWins, wins);
    }

    /// <summary>
    /// Coins are rounded down in steps that grow with the amount: 99 stays, 1999 becomes 1900 and
    /// 123456 becomes 123000. Moves keep their 105.
    /// </summary>
    [Theory]
    [InlineData(GachaPrizeType.Regular, new[] { 99, 99 }, "", 99)]
    [InlineData(GachaPrizeType.Regular, new[] { 1999, 2500 }, "", 1900)]
    [InlineData(GachaPrizeType.Regular, new[] { 123_456, 123_456 }, "", 123_000)]
    [InlineData(GachaPrizeType.Moves, new[] { 105, 110 }, "", 105)]
    [InlineData(GachaPrizeType.Other, new[] { 7, 30 }, "gift.regular", 7)]
    [InlineData(GachaPrizeType.Other, new[] { 0, 30, 155, 160 }, "gift.regular", 150)]
    [InlineData(GachaPrizeType.Other, new[] { 0, 30, 155, 160 }, "gift.premium", 155)]
    public void Only_coins_are_rounded(GachaPrizeType type, int[] range, string product, int least) =>
        Assert.Equal(least, new PrizeProbability(type, 1, range, ExtraUid: product).GetRandomValue(new CountingDraws()));

    [Fact]
    public void The_odds_merge_equal_prizes_but_not_different_boosters()
    {
        Prize[] slots =
        [
            new() { Type = GachaPrizeType.Regular, Value = 100, Weight = 1 },
            new() { Type = GachaPrizeType.Booster, Value = 1, Weight = 1, TypeData = "bomb" },
            new() { Type = GachaPrizeType.Regular, Value = 100, Weight = 3 },
            new() { Type = GachaPrizeType.Booster, Value = 1, Weight = 3, TypeData = "shovel" },
        ];

        // The weights sum to 8. The two coin slots merge into 4 of 8, or 50, under the first of
        // them. The boosters have 12.5 and 37.5, shown as 12 and 38, so the total is still 100.
        Assert.Equal([new(slots[0], 50), new(slots[1], 12), new ProbabilityData(slots[3], 38)], ProbabilityData.Of(slots));
    }

    /// <summary>Answers with every number of the range in turn.</summary>
    private sealed class CountingDraws : IRandomService
    {
        private int _made;

        public bool HasMore { get; private set; }

        /// <summary>
        /// For a range of 0 to 4 the draws are 0, 1, 2 and 3, and HasMore turns false with the 3,
        /// as max is exclusive. The counter runs on across calls, so a fresh object is needed for
        /// another range.
        /// </summary>
        public int Next(int min, int max)
        {
            int draw = min + _made++;
            HasMore = draw < max - 1;
            return draw;
        }

        public int Next(int max) => Next(0, max);

        public int Next() => Next(int.MaxValue);

        /// <summary>
        /// Starts the count again from the lowest number, whatever the seed.
        /// </summary>
        public void SetSeed(int seed) => _made = 0;
    }
}
