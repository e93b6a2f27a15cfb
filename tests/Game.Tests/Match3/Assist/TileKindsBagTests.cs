/*
 * Checks how the bag of tile colours draws: by density, by weight, and when it runs empty. The
 * random system's seed text serves as a probe, since it changes with a draw and stays the same
 * without one.
 */
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;

namespace Tilewind.Tests.Match3.Assist;

public class TileKindsBagTests
{
    [Fact]
    public void Rare_colors_come_more_often()
    {
        RandomSystem.Reset(1);
        TileKindsBag bag = BagOf(TileKinds.Red, TileKinds.Blue, TileKinds.Green);
        // Indexed by kind; green stays at 0. The weights equal 4 minus the density, and their sum
        // is 8, so 8000 draws should give about 1000 reds and 3000 blues.
        int[] density = new int[(int)TileKinds.COUNT];
        (density[(int)TileKinds.Red], density[(int)TileKinds.Blue]) = (3, 1);

        const int Draws = 8000;
        int[] counts = new int[(int)TileKinds.COUNT];
        for (int i = 0; i < Draws; i++)
            counts[(int)bag.GetRandomKindByDensity(density)]++;

        // The weights are 1, 3 and 4.
        Assert.InRange(counts[(int)TileKinds.Red], 900, 1100);
        Assert.InRange(counts[(int)TileKinds.Blue], 2850, 3150);
    }

    [Fact]
    public void An_empty_bag_falls_back_on_the_levels_colors_unless_weights_decide()
    {
        TileKindsBag bag = BagOf(TileKinds.Red, TileKinds.Blue);
        // With all weights at zero the first colour is returned.
        Assert.Equal(TileKinds.Red, bag.WeightedRandomKind([0, 0]));

        string seed = RandomSystem.SeedToString();
        bag.Remove(TileKinds.Red);
        Assert.Equal(TileKinds.Blue, bag.GetRandomKind());
        bag.Remove(TileKinds.Blue);
        Assert.Equal(TileKinds.Error, bag.GetWeightedRandomKind(new() { [TileKinds.Red] = 1 }));
        // Neither the draw from a single colour nor the weighted one from an empty bag may use up
        // a random number.
        Assert.Equal(seed, RandomSystem.SeedToString());

        Assert.NotEqual(TileKinds.None, bag.GetRandomKind());
        Assert.NotEqual(seed, RandomSystem.SeedToString());
    }

    private static TileKindsBag BagOf(params TileKinds[] kinds)
    {
        TileKindsBag bag = new();
        bag.SetupUsed(kinds);
        return bag;
    }
}
