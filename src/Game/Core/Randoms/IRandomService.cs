namespace Tilewind.Core.Randoms;

/// <summary>Random integers whose sequence a seed fixes.</summary>
public interface IRandomService
{
    int Next(int min, int max);

    int Next(int max);

    int Next();

    void SetSeed(int seed);
}
