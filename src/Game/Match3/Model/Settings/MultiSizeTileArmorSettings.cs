using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Settings;

/// <summary>How much a hit takes from tiles that cover several cells.</summary>
public sealed class MultiSizeTileArmorSettings
{
    public List<SpecialityToDamageSourcesPair>? TileSettings { get; set; }

    /// <summary>Returns the hit limit and the damage per hit. A tile without an entry has no limit and loses 1 per hit.</summary>
    public (int Limit, int DamagePerHit) GetLimitAndDamageValueForSpecAndDamageSource(
        string speciality,
        DamageSource damageSource)
    {
        if (TileSettings?.Find(entry => entry.TileSpeciality == speciality) is not { } tile)
            return (int.MaxValue, 1);

        DamageSourceCountPair? source = tile.DamageSources?.Find(entry => entry.DamageSource == damageSource);
        return source is null ? (tile.DefaultLimit, tile.DefaultDamagePerHit) : (source.Limit, source.DamagePerHit);
    }
}
