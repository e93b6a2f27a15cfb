using Tilewind.Core.Randoms;
using Tilewind.Meta.PrizeWheel;

namespace Tilewind.DevTools.Journeys;

/// <summary>Makes the prize wheels draw a chosen point of their total weight, and deal the least of every amount.</summary>
internal sealed class LoadedDraw : IRandomService
{
    /// <summary>From 1 to 100, as the weights of every wheel add up to 100.</summary>
    public int Point { get; set; } = 1;

    public static LoadedDraw Install(Journey journey, int point)
    {
        var draw = new LoadedDraw { Point = point };
        journey.Resolve<GachaManager>().Init(draw);
        return draw;
    }

    public int Next(int min, int max) => (min, max) == (1, 101) ? Point : min;

    public int Next(int max) => 0;

    public int Next() => 0;

    public void SetSeed(int seed)
    {
    }
}
