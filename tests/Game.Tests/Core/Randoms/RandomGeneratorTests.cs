/*
 * Checks two random generators against fixed sequences and the formulas that turn raw bits into
 * numbers. XorShiftRandom is tested by seed and by saving and restoring its state, SystemRandom by
 * seed alone. FixedBits feeds chosen bits into the shared NetRandom methods, so rounding and
 * rejected values can be checked without a real generator.
 */
using Tilewind.Core.Randoms;

namespace Tilewind.Tests.Core.Randoms;

public class RandomGeneratorTests
{
    [Fact]
    public void Published_start_values_give_the_published_sequence()
    {
        XorShiftRandom random = new();
        random.Initialize(123456789u);

        uint[] drawn = [random.NextUInt32(), random.NextUInt32(), random.NextUInt32(), random.NextUInt32()];

        Assert.Equal([3701687786, 458299110, 2500872618, 3633119408], drawn);
    }

    [Fact]
    public void Long_seed_starts_without_the_third_word()
    {
        // The four words start as 1, 362436069, 0 and 88675123. A draw drops the first, moves the
        // others forward and puts the result last, which is why the 0 stands second afterwards.
        XorShiftRandom random = new(1UL);

        Assert.Equal(88677267u, random.NextUInt32());
        Assert.Equal("362436069, 0, 88675123, 88677267", random.GetRandomGenerationValues().ToString());
    }

    [Fact]
    public void Draws_repeat_from_a_taken_state()
    {
        XorShiftRandom random = new(77);
        // One draw first, so that the state is taken in mid-sequence and not right after seeding.
        random.Next();
        NetRandomGenerationValues state = random.GetRandomGenerationValues();

        string first = DrawOneOfEach(random);
        random.SetRandomGenerationValues(state);

        Assert.Equal(first, DrawOneOfEach(random));
    }

    [Fact]
    public void Derived_draws_follow_their_formulas()
    {
        // Next() passes over the first number, whose low 31 bits are the largest int, and takes 5.
        // 0x40000000 is half of 2^31, so Next(10, 20) gives 10 + 5 = 15.
        FixedBits random = new(0xFFFFFFFF, 5, 0x40000000, 0xFFFFFFFF, 0x80000000, 0xFFFFFFFF, 0);

        Assert.Equal(5, random.Next());
        Assert.Equal(15, random.Next(10, 20));
        Assert.Equal(0f, random.NextSingle());
        Assert.Equal(5, random.Next(5, 5));
        Assert.Equal(0, random.Next(7));
        // The draws together must use up the list exactly; a changed number of draws would shift
        // later results for a given seed.
        Assert.Equal(0, random.Left);
    }

    /// <summary>
    /// int.MinValue is listed because its absolute value doesn't fit in an int. The draws share one
    /// state, so their order below is part of the expected text.
    /// </summary>
    [Theory]
    [InlineData(0, "1559595546 1755192844 1649316166 55 -3 -1200195959")]
    [InlineData(42, "1434747710 302596119 269548474 52 -4 563913475")]
    [InlineData(int.MinValue, "1559595546 1755192844 1649316172 55 -3 -1200195957")]
    public void Standard_generator_gives_the_published_sequence(int seed, string expected)
    {
        SystemRandom random = new();
        random.SetSeed(seed);

        int[] drawn =
        [
            random.Next(),
            random.Next(),
            random.Next(),
            random.Next(100),
            random.Next(-5, 6),
            random.Next(int.MinValue, int.MaxValue),
        ];

        Assert.Equal(expected, string.Join(' ', drawn));
    }

    private static string DrawOneOfEach(XorShiftRandom random) =>
        $"{random.Next()} {random.Next(1000)} {random.Next(-50, 50)} {random.NextSingle()} {random.NextUInt32()}";

    private sealed class FixedBits(params uint[] bits) : NetRandom
    {
        private int _taken;

        public int Left => bits.Length - _taken;

        /// <summary>
        /// Reading past the list throws, so a draw too many fails as well.
        /// </summary>
        public override uint NextUInt32() => bits[_taken++];
    }
}
