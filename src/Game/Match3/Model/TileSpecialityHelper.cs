/*
 * Groups specialities into fixed sets and ranks boosters for spawning and combining. Each set is a
 * 64-bit mask built once by SetOf, with one bit per speciality number, and the extension
 * predicates test that bit through IsIn. To change how a speciality behaves, edit the mask;
 * several predicates share one, so an edit can reach more than one question.
 */
namespace Tilewind.Match3.Model;

/// <summary>Which specialities behave alike.</summary>
public static class TileSpecialityHelper
{
    private static readonly ulong Boosts = SetOf(
        TileSpeciality.RowBreaker, TileSpeciality.ColumnBreaker, TileSpeciality.Bomb, TileSpeciality.ColorBomb,
        TileSpeciality.Propeller);

    /// <summary>
    /// Boosts without the colour bomb. The two lists are written out separately, so a new booster
    /// has to be added to each where it belongs.
    /// </summary>
    private static readonly ulong RegularBoosts = SetOf(
        TileSpeciality.RowBreaker, TileSpeciality.ColumnBreaker, TileSpeciality.Bomb, TileSpeciality.Propeller);

    private static readonly ulong DyingRepeatedly = SetOf(
        TileSpeciality.Monkey, TileSpeciality.Skunk, TileSpeciality.Hive, TileSpeciality.Squid, TileSpeciality.Toad,
        TileSpeciality.MagicHat, TileSpeciality.Shelf, TileSpeciality.Gondola, TileSpeciality.TukTuk,
        TileSpeciality.BigMonkey);

    private static readonly ulong WithoutGrass = SetOf(
        TileSpeciality.Sand, TileSpeciality.Skunk, TileSpeciality.Hive, TileSpeciality.MagicHat, TileSpeciality.Gondola);

    private static readonly ulong SpawningAtRandomPosition = SetOf(
        TileSpeciality.Egg, TileSpeciality.Monkey, TileSpeciality.Hen, TileSpeciality.Hive, TileSpeciality.GiantPinata,
        TileSpeciality.SlotMachine, TileSpeciality.BigMonkey);

    private static readonly ulong WithoutDieReaction = SetOf(
        TileSpeciality.Sheep, TileSpeciality.Skunk, TileSpeciality.Bowling, TileSpeciality.Soda, TileSpeciality.Safe,
        TileSpeciality.IceBar, TileSpeciality.DynamiteBox, TileSpeciality.MetalBar, TileSpeciality.Shelf,
        TileSpeciality.JellyFish, TileSpeciality.Gondola);

    /// <summary>
    /// Holds all of WithoutDieReaction plus the three members of CollectingWithReaction, so a
    /// change to one of these sets may call for a change to the others.
    /// </summary>
    private static readonly ulong ReactingToAdjacentHits = SetOf(
        TileSpeciality.Sheep, TileSpeciality.Skunk, TileSpeciality.Bowling, TileSpeciality.Bush, TileSpeciality.Soda,
        TileSpeciality.Safe, TileSpeciality.IceBar, TileSpeciality.DynamiteBox, TileSpeciality.GiantPinata,
        TileSpeciality.MetalBar, TileSpeciality.Shelf, TileSpeciality.JellyFish, TileSpeciality.Gondola,
        TileSpeciality.SlotMachine);

    private static readonly ulong CollectingWithReaction = SetOf(
        TileSpeciality.Bush, TileSpeciality.GiantPinata, TileSpeciality.SlotMachine);

    private static readonly ulong SpawningSquares = SetOf(TileSpeciality.FlowerPot, TileSpeciality.Bush);

    public static bool IsBoost(this TileSpeciality speciality) => IsIn(Boosts, speciality);

    /// <summary>
    /// Reads the same mask as IsBoost, so the two answers change together.
    /// </summary>
    public static bool IsFinilizable(this TileSpeciality speciality) => IsIn(Boosts, speciality);

    public static bool IsRegularBoost(this TileSpeciality speciality) => IsIn(RegularBoosts, speciality);

    /// <summary>
    /// Shares its mask with IsRegularBoost; the colour bomb is therefore not a neighbour breaker.
    /// </summary>
    public static bool IsNeighbourBreaker(this TileSpeciality speciality) => IsIn(RegularBoosts, speciality);

    public static bool IsLineBreaker(this TileSpeciality speciality) =>
        speciality is TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker;

    /// <summary>Whether a fatal hit may leave the tile on the board.</summary>
    public static bool CanDieRepeatedlyMod(this TileSpeciality speciality) => IsIn(DyingRepeatedly, speciality);

    public static bool GrassSpawnDisallowedAMod(this TileSpeciality speciality) => IsIn(WithoutGrass, speciality);

    public static bool ShouldSpawnTileAtRandomPositionMod(this TileSpeciality speciality) =>
        IsIn(SpawningAtRandomPosition, speciality);

    public static bool NoDieReactionMod(this TileSpeciality speciality) => IsIn(WithoutDieReaction, speciality);

    public static bool AdjacentHitReactionMod(this TileSpeciality speciality) => IsIn(ReactingToAdjacentHits, speciality);

    public static bool CollectGoalWithAdditionalReaction(this TileSpeciality speciality) =>
        IsIn(CollectingWithReaction, speciality);

    public static bool ShouldSpawnSquareTiles(this TileSpeciality speciality) => IsIn(SpawningSquares, speciality);

    /// <summary>
    /// Higher numbers rank first among boosters, from 10 down to 6; whatever is not a booster gets
    /// 0.
    /// </summary>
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
        // Row and column breakers count as equals in either order. Without this check the numeric
        // comparison below would favour one of them.
        if (first.IsLineBreaker() && second.IsLineBreaker())
            return true;

        // Tested before the second tile, so two colour bombs also give true.
        if (first == TileSpeciality.ColorBomb)
            return true;

        // A colour bomb in second place always leads. Otherwise the higher enum number wins and
        // equal specialities give true, so renumbering the enum changes which booster leads.
        return second != TileSpeciality.ColorBomb && first >= second;
    }

    /// <summary>
    /// The range check is needed because C# uses only the low six bits of the shift count: 64 would
    /// otherwise be read as 0. Negative numbers become large when cast and also give false.
    /// </summary>
    private static bool IsIn(ulong set, TileSpeciality speciality) =>
        (uint)speciality < 64 && ((set >> (int)speciality) & 1) != 0;

    /// <summary>
    /// Members must be numbered 0 to 63. Numbers 1 and 3, for example, give 2 | 8 = 10, and IsIn
    /// finds 3 because 10 &gt;&gt; 3 is 1.
    /// </summary>
    private static ulong SetOf(params ReadOnlySpan<TileSpeciality> members)
    {
        ulong set = 0;
        foreach (TileSpeciality member in members)
            set |= 1UL << (int)member;

        return set;
    }
}
