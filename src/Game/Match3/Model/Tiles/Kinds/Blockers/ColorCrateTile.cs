/*
 * Crate that reports AdjacentHp for its goal and filters hits by colour.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class ColorCrateTile(TileSeed seed) : Tile(seed, TileSpeciality.ColorCrate)
{
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.ColorCrate, GetParam(TileParamEnum.AdjacentHp)));

    /// <summary>
    /// For same-kind damage the hitting kind must equal the crate's own; other damage skips that
    /// test. The base class must agree in both cases.
    /// </summary>
    public override bool CanBeDamagedBy(
        DamageSource damageSource,
        TileKinds damageTileKind,
        DamageSource totalAllowedDamageSource) =>
        (damageTileKind == Kind || !IsSameTileKindDamage(damageSource, totalAllowedDamageSource))
        && base.CanBeDamagedBy(damageSource, damageTileKind, totalAllowedDamageSource);
}
