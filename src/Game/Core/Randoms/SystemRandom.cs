namespace Tilewind.Core.Randoms;

/// <summary>The random service of prize wheels and weighted lists: one seed gives one sequence on every device.</summary>
public sealed class SystemRandom : IRandomService
{
    private SubtractiveRandom randomGen;

    public SystemRandom()
        : this(Random.Shared.Next())
    {
    }

    public SystemRandom(int seed) => randomGen = new SubtractiveRandom(seed);

    public int Next(int min, int max) => randomGen.Next(min, max);

    public int Next(int max) => randomGen.Next(max);

    public int Next() => randomGen.Next();

    public void SetSeed(int seed) => randomGen = new SubtractiveRandom(seed);
}
