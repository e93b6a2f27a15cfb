namespace Tilewind.Match3.Simulation.Hits;

/// <summary>Identifies the booster or projectile that delivers a hit.</summary>
public interface IBoostInfo
{
    bool BoostEquals(IBoostInfo? other);
}
