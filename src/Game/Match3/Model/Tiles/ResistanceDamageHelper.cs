/*
 * Tests damage sources as bit flags and picks the layer animation that belongs to a source.
 */
namespace Tilewind.Match3.Model.Tiles;

public static class ResistanceDamageHelper
{
    /// <summary>
    /// One shared flag is enough, and an empty value on either side gives false.
    /// </summary>
    public static bool CanDamage(this DamageSource damage, DamageSource allowedDamage) => (damage & allowedDamage) != 0;

    public static bool IsAnyOf(this DamageSource damage, DamageSource mask) => (damage & mask) != 0;

    /// <summary>Whether the damage has every one of the flags; never for no flags.</summary>
    public static bool Is(this DamageSource damage, DamageSource flags) => flags != 0 && (damage & flags) == flags;

    /// <summary>
    /// Compares the whole value, so a source combined with a further flag gets None.
    /// </summary>
    public static TileLayerViewAnimParams ToAnimParams(this DamageSource source) => source switch
    {
        DamageSource.Whirlpool => TileLayerViewAnimParams.ByWhirlpool,
        DamageSource.RemoveColorTiles => TileLayerViewAnimParams.ByRemoveColorTiles,
        _ => TileLayerViewAnimParams.None,
    };
}
