namespace Tilewind.Match3.Model.Tiles;

/// <summary>Sets of hit causes that many tiles and cells share.</summary>
internal static class DamageSources
{
    public const DamageSource PowerUpOrAdjacent = DamageSource.PowerUp | DamageSource.AdjacentGeneral;

    /// <summary>Boosters that the player fires, and what they hit on their way.</summary>
    public const DamageSource BoostOnly = DamageSource.PowerUp
        | DamageSource.Skunk
        | DamageSource.FireWorks
        | DamageSource.Dynamite
        | DamageSource.Whirlpool
        | DamageSource.UsableBoost
        | DamageSource.SuperBoost;

    public const DamageSource BoostOrAdjacent = BoostOnly | DamageSource.AdjacentGeneral;

    /// <summary>Like <see cref="BoostOrAdjacent"/>, but adjacent hits count only in the tile's own colour.</summary>
    public const DamageSource ColorGated = BoostOrAdjacent | DamageSource.SameTileKind;

    public const DamageSource AllBaseAndAdjacent = DamageSource.AllBase | DamageSource.AdjacentGeneral;

    /// <summary>The sources that damage a cell's layers under a colour bomb.</summary>
    public const DamageSource CellUnderColorBomb = DamageSource.PowerUp
        | DamageSource.FireWorks
        | DamageSource.Dynamite
        | DamageSource.Whirlpool;
}
