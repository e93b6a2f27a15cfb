/*
 * Answers questions about a speciality from bit sets that are built once from the traits in the
 * tile catalog. When the class is initialised, SetOf walks TileCatalog.All for each trait and sets
 * the bit whose number is the speciality's value. The queries then test that bit through IsIn, so
 * a kind joins a group by its traits in the catalog, not by an edit here. Line breakers, spawn
 * priorities and the comparison of two boosters name their specialities directly instead.
 */
namespace Tilewind.Match3.Model.Tiles;

/// <summary>Groups specialities that behave alike.</summary>
public static class TileSpecialityHelper
{
    // One bit for each speciality: hits ask for them all the time.
    private static readonly ulong s_boosts = SetOf(TileTraits.Booster);
    private static readonly ulong s_regularBoosts = SetOf(TileTraits.RegularBooster);
    private static readonly ulong s_dyingRepeatedly = SetOf(TileTraits.DiesRepeatedly);
    private static readonly ulong s_withoutGrass = SetOf(TileTraits.KeepsGrassOff);
    private static readonly ulong s_spawningAtRandomPosition = SetOf(TileTraits.ProducesTiles);
    private static readonly ulong s_withoutDieReaction = SetOf(TileTraits.CollectsNothingOnDeath);
    private static readonly ulong s_reactingToAdjacentHits = SetOf(TileTraits.CollectsOnHit);
    private static readonly ulong s_collectingWithReaction = SetOf(TileTraits.CollectsWithReaction);
    private static readonly ulong s_spawningSquares = SetOf(TileTraits.GrowsGround);

    public static bool IsBoost(this TileSpeciality speciality) => IsIn(s_boosts, speciality);

    public static bool IsFinilizable(this TileSpeciality speciality) => IsIn(s_boosts, speciality);

    public static bool IsRegularBoost(this TileSpeciality speciality) => IsIn(s_regularBoosts, speciality);

    public static bool IsNeighbourBreaker(this TileSpeciality speciality) => IsIn(s_regularBoosts, speciality);

    public static bool IsLineBreaker(this TileSpeciality speciality) =>
        speciality is TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker;

    /// <summary>Whether a fatal hit may leave the tile on the board.</summary>
    public static bool CanDieRepeatedlyMod(this TileSpeciality speciality) => IsIn(s_dyingRepeatedly, speciality);

    public static bool GrassSpawnDisallowedAMod(this TileSpeciality speciality) => IsIn(s_withoutGrass, speciality);

    public static bool ShouldSpawnTileAtRandomPositionMod(this TileSpeciality speciality) =>
        IsIn(s_spawningAtRandomPosition, speciality);

    public static bool NoDieReactionMod(this TileSpeciality speciality) => IsIn(s_withoutDieReaction, speciality);

    public static bool AdjacentHitReactionMod(this TileSpeciality speciality) => IsIn(s_reactingToAdjacentHits, speciality);

    public static bool CollectGoalWithAdditionalReaction(this TileSpeciality speciality) =>
        IsIn(s_collectingWithReaction, speciality);

    public static bool ShouldSpawnSquareTiles(this TileSpeciality speciality) => IsIn(s_spawningSquares, speciality);

    public static int GetSpawnPriority(this TileSpeciality speciality) => speciality switch
    {
        TileSpeciality.ColorBomb => 10,
        TileSpeciality.Propeller => 9,
        TileSpeciality.Bomb => 8,
        TileSpeciality.RowBreaker => 7,
        TileSpeciality.ColumnBreaker => 6,
        _ => 0,
    };

    /// <summary>Whether the first of two combined boosters leads, or both are equals.</summary>
    public static bool TileSpecialityComparison(TileSpeciality first, TileSpeciality second)
    {
        // Row and column breakers are equals, so the pair gives true in either order; the numeric
        // comparison below would favour one order.
        if (first.IsLineBreaker() && second.IsLineBreaker())
            return true;

        if (first == TileSpeciality.ColorBomb)
            return true;

        // A colour bomb in second place beats any other first; otherwise the higher enum value
        // leads, and equal values give true.
        return second != TileSpeciality.ColorBomb && first >= second;
    }

    /// <summary>
    /// The cast turns negative values into large ones, so one comparison rejects both ends. Without
    /// it the shift count would wrap modulo 64, and value 65 would read bit 1.
    /// </summary>
    private static bool IsIn(ulong set, TileSpeciality speciality) =>
        (uint)speciality < 64 && ((set >> (int)speciality) & 1) != 0;

    private static ulong SetOf(TileTraits trait)
    {
        ulong set = 0;
        foreach (TileDefinition definition in TileCatalog.All)
        {
            // One definition with the trait is enough to set its speciality's bit. The value must
            // lie in 0 to 63, because this shift wraps too.
            if (definition.Has(trait))
                set |= 1UL << (int)definition.Speciality;
        }

        return set;
    }
}
