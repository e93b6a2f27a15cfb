namespace Tilewind.Match3.Model.Tiles;

/// <summary>How a kind of tile behaves where several kinds behave alike.</summary>
[Flags]
public enum TileTraits
{
    None = 0,
    Booster = 1 << 0,

    /// <summary>A booster whose effect waits for its turn, which a colour bomb's does not.</summary>
    RegularBooster = 1 << 1,

    /// <summary>A fatal hit may leave the tile on the board.</summary>
    DiesRepeatedly = 1 << 2,

    /// <summary>No grass or petals grow under the tile.</summary>
    KeepsGrassOff = 1 << 3,

    /// <summary>The tile's death puts other tiles on the board.</summary>
    ProducesTiles = 1 << 4,

    /// <summary>The tile's death lets grass or petals grow around it.</summary>
    GrowsGround = 1 << 5,

    /// <summary>The whole tile counts for its goal.</summary>
    CountsAsWhole = 1 << 6,

    /// <summary>Each hit counts for the goal.</summary>
    CollectsOnHit = 1 << 7,

    /// <summary>The tile's death does not count for the goal.</summary>
    CollectsNothingOnDeath = 1 << 8,

    /// <summary>The tile's death counts for the goal besides what else it does.</summary>
    CollectsWithReaction = 1 << 9,

    /// <summary>The kind's modifier does not bring the kind's whole state to another tile.</summary>
    BareModifier = 1 << 10,
}
