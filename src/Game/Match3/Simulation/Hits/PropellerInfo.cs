/*
 * Identifies a propeller flight by its id, so that hits can be compared by the flight they belong
 * to.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>One flight of a propeller.</summary>
public sealed class PropellerInfo(int id, TileAsset tileAsset = default, TileSpeciality tileSpeciality = default)
    : IBoostInfo, IEquatable<PropellerInfo>
{
    public int PropellerId { get; } = id;

    /// <summary>The tile that a combined propeller carries.</summary>
    public TileAsset TileAsset { get; } = tileAsset;

    public TileSpeciality TileSpeciality { get; } = tileSpeciality;

    public bool BoostEquals(IBoostInfo? other) => Equals(other as PropellerInfo);

    /// <summary>
    /// The carried tile is ignored: two infos with id 7 are equal whatever their assets, and
    /// GetHashCode uses the id alone to match.
    /// </summary>
    public bool Equals(PropellerInfo? other) => other is not null && PropellerId == other.PropellerId;

    public override bool Equals(object? obj) => Equals(obj as PropellerInfo);

    public override int GetHashCode() => PropellerId * 397;
}
