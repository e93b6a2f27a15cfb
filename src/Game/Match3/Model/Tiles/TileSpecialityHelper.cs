namespace Tilewind.Match3.Model.Tiles;

/// <summary>Groups specialities that behave alike.</summary>
public static class TileSpecialityHelper
{
    private static readonly ulong s_boosts = SetOf(
        TileSpeciality.RowBreaker, TileSpeciality.ColumnBreaker, TileSpeciality.Bomb, TileSpeciality.ColorBomb,
        TileSpeciality.Propeller);

    private static readonly ulong s_regularBoosts = SetOf(
        TileSpeciality.RowBreaker, TileSpeciality.ColumnBreaker, TileSpeciality.Bomb, TileSpeciality.Propeller);

    private static readonly ulong s_dyingRepeatedly = SetOf(
        TileSpeciality.Monkey, TileSpeciality.Skunk, TileSpeciality.Hive, TileSpeciality.Squid, TileSpeciality.Toad,
        TileSpeciality.MagicHat, TileSpeciality.Shelf, TileSpeciality.Gondola, TileSpeciality.TukTuk,
        TileSpeciality.BigMonkey);

    private static readonly ulong s_withoutGrass = SetOf(
        TileSpeciality.Sand, TileSpeciality.Skunk, TileSpeciality.Hive, TileSpeciality.MagicHat, TileSpeciality.Gondola);

    private static readonly ulong s_spawningAtRandomPosition = SetOf(
        TileSpeciality.Egg, TileSpeciality.Monkey, TileSpeciality.Hen, TileSpeciality.Hive, TileSpeciality.GiantPinata,
        TileSpeciality.SlotMachine, TileSpeciality.BigMonkey);

    private static readonly ulong s_withoutDieReaction = SetOf(
        TileSpeciality.Sheep, TileSpeciality.Skunk, TileSpeciality.Bowling, TileSpeciality.Soda, TileSpeciality.Safe,
        TileSpeciality.IceBar, TileSpeciality.DynamiteBox, TileSpeciality.MetalBar, TileSpeciality.Shelf,
        TileSpeciality.JellyFish, TileSpeciality.Gondola);

    private static readonly ulong s_reactingToAdjacentHits = SetOf(
        TileSpeciality.Sheep, TileSpeciality.Skunk, TileSpeciality.Bowling, TileSpeciality.Bush, TileSpeciality.Soda,
        TileSpeciality.Safe, TileSpeciality.IceBar, TileSpeciality.DynamiteBox, TileSpeciality.GiantPinata,
        TileSpeciality.MetalBar, TileSpeciality.Shelf, TileSpeciality.JellyFish, TileSpeciality.Gondola,
        TileSpeciality.SlotMachine);

    private static readonly ulong s_collectingWithReaction = SetOf(
        TileSpeciality.Bush, TileSpeciality.GiantPinata, TileSpeciality.SlotMachine);

    private static readonly ulong s_spawningSquares = SetOf(TileSpeciality.FlowerPot, TileSpeciality.Bush);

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
        if (first.IsLineBreaker() && second.IsLineBreaker())
            return true;

        if (first == TileSpeciality.ColorBomb)
            return true;

        return second != TileSpeciality.ColorBomb && first >= second;
    }

    private static bool IsIn(ulong set, TileSpeciality speciality) =>
        (uint)speciality < 64 && ((set >> (int)speciality) & 1) != 0;

    private static ulong SetOf(params ReadOnlySpan<TileSpeciality> members)
    {
        ulong set = 0;
        foreach (TileSpeciality member in members)
            set |= 1UL << (int)member;

        return set;
    }
}
