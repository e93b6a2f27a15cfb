using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits.Popping;

/// <summary>Identifies a hit that was already applied, so that one cause damages a tile at most once.</summary>
public readonly struct HitIdentifier(DamageSource damageSource, int hitSourceUid, int tileId, Coords? targetCoords)
    : IEquatable<HitIdentifier>
{
    public DamageSource DamageSource { get; } = damageSource;

    public int HitSourceUid { get; } = hitSourceUid;

    /// <summary>The id of the tile that was hit, or -1 for an empty cell.</summary>
    public int TileId { get; } = tileId;

    public Coords? TargetCoords { get; } = targetCoords;

    /// <summary>Compares two identifiers. Positions are compared only if both have one.</summary>
    public bool Equals(HitIdentifier other) => DamageSource == other.DamageSource
        && HitSourceUid == other.HitSourceUid
        && TileId == other.TileId
        && (TargetCoords is null || other.TargetCoords is null || TargetCoords == other.TargetCoords);

    public override bool Equals(object? obj) => obj is HitIdentifier other && Equals(other);

    public override int GetHashCode() => TileId ^ ((((int)DamageSource * 397) ^ HitSourceUid) * 397);
}
