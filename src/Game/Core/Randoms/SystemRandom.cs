namespace Tilewind.Core.Randoms;

/// <summary>The random service of prize wheels and weighted lists: one seed gives one sequence on every device.</summary>
public sealed class SystemRandom : IRandomService
{
    private SubtractiveRandom _generator;

    public SystemRandom()
        : this(RandomSeeds.Next())
    {
    }

    public SystemRandom(int seed) => _generator = new SubtractiveRandom(seed);

    public int Next(int min, int max) => _generator.Next(min, max);

    public int Next(int max) => _generator.Next(max);

    public int Next() => _generator.Next();

    public void SetSeed(int seed) => _generator = new SubtractiveRandom(seed);
}
