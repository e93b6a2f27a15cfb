namespace Tilewind.Match3.Render;

/// <summary>The kinds of objects that exist only during playback.</summary>
public enum BoardObjectKind
{
    /// <summary>Keeps falling tiles out of a cell.</summary>
    StaticInvisibleOccupier,
    Rocket,
    RocketTarget,
    TukTuk,
    TukTukTarget,
    DirectionalBooster,
    DirectionalBoosterTarget,
    PropellerTarget,
    SkunkTarget,
    FireWorksTarget,
    BoltTarget,
    WhirlpoolTarget,
    BombTarget,
}
