namespace Tilewind.Match3.Render;

/// <summary>The things on the board that only its playback knows.</summary>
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
