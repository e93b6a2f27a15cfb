using System.Runtime.CompilerServices;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>A hit on a cell and whatever it holds, or on a tile wherever it stands.</summary>
/// <remarks>Equal hits are the same damage: a queue takes only one of them for a sub-turn.</remarks>
public sealed class Hit<T> : Hit, IEquatable<Hit<T>>
    where T : class, IGridActor
{
    /// <param name="target">Null if the hit chooses its target when it lands.</param>
    /// <param name="damageSource">What causes the damage.</param>
    public Hit(T? target, DamageSource damageSource)
        : base(damageSource)
    {
        Target = target;
        if (target is Cell cell)
            Coords = cell.Coords;
    }

    public T? Target { get; }

    public override IGridActor? GetTarget() => Target;

    /// <summary>The hits that a matched tile passes on to its neighbours, or null when it passes on none.</summary>
    public List<Hit<T>>? GetAdjacentHits(
        Tile sourceTile,
        Grid grid,
        DamageSource damageSource,
        CardinalDirections adjacentDamageShape,
        int hitSourceUid)
    {
        if (adjacentDamageShape == CardinalDirections.None || !MatchHelper.WillTileDieIfHit(sourceTile))
            return null;

        DamageSource adjacentDamageType = damageSource == DamageSource.RemoveColorTiles
            ? DamageSource.AdjacentFromBoost
            : DamageSource.Adjacent;

        List<Hit<T>> hits = new(4);
        foreach (CardinalDirections direction in adjacentDamageShape.SplitIntoSingleDirections())
            CheckAndAddHit(hits, grid, direction, adjacentDamageType, hitSourceUid);

        return hits;
    }

    /// <summary>Adds a hit on one neighbour, if there is one and the hit is new.</summary>
    public void CheckAndAddHit(
        List<Hit<T>> hits,
        Grid grid,
        CardinalDirections cardinalDirections,
        DamageSource adjacentDamageType,
        int hitSourceUid)
    {
        Coords neighbour = Target!.GetCoords(grid).GoSingleCardinalDirection(cardinalDirections);
        if (!grid.GetGridActor(neighbour, out T? actor))
            return;

        Hit<T> hit = new(actor, adjacentDamageType)
        {
            SourceKind = SourceKind,
            Coords = neighbour,
            HitSourceUid = hitSourceUid,
        };

        if (!hits.Contains(hit))
            hits.Add(hit);
    }

    public bool Equals(Hit<T>? other) => other is not null
        && ReferenceEquals(Target, other.Target)
        && BusyWait == other.BusyWait
        && DamageSource == other.DamageSource
        && (BoostInfo is null ? other.BoostInfo is null : BoostInfo.BoostEquals(other.BoostInfo))
        && ReferenceEquals(ImmuneTiles, other.ImmuneTiles)
        && HitSourceUid == other.HitSourceUid;

    public override bool Equals(object? obj) => Equals(obj as Hit<T>);

    public override int GetHashCode()
    {
        int hash = (Target?.GetHashCode() ?? 7) * 397;
        hash = (hash ^ BusyWait) * 397;
        hash = (hash ^ (int)DamageSource) * 397;
        hash = (hash ^ (ImmuneTiles is null ? 0 : RuntimeHelpers.GetHashCode(ImmuneTiles))) * 397;
        return hash ^ HitSourceUid;
    }

    public override string ToString()
    {
        string immune = ImmuneTiles is null ? "" : $" Immune tiles: {string.Concat(ImmuneTiles.Select(tile => $"{tile} "))}";
        return $"{Target} Busy={BusyWait} DamageType: {GeneralHelper.ToString(DamageSource)}{immune} HitSourceUid={HitSourceUid}";
    }
}
