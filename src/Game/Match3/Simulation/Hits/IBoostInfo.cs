namespace Tilewind.Match3.Simulation.Hits;

/// <summary>Which booster or projectile delivers a hit.</summary>
public interface IBoostInfo
{
    bool BoostEquals(IBoostInfo? other);
}
