using System.Runtime.CompilerServices;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>One unit of damage on its way to a cell or a tile.</summary>
/// <remarks>A plain hit needs a target and a source. Whoever makes another one names what differs.</remarks>
public abstract class Hit(DamageSource damageSource)
{
    // A later hit must have a larger id: it is applied later.
    private static readonly ProcessValue<StrongBox<ulong>> s_hitCounter =
        ProcessValue<StrongBox<ulong>>.MadeBy(() => new StrongBox<ulong>());

    public ulong HitId { get; } = Interlocked.Increment(ref s_hitCounter.Value.Value) - 1;

    public DamageSource DamageSource { get; } = damageSource;

    /// <summary>The number of sub-turns for which the cell stays busy when the hit removes its tile.</summary>
    public int BusyWait { get; init; } = 1;

    public IBoostInfo? BoostInfo { get; init; }

    /// <summary>Tiles that this hit must not damage.</summary>
    public HashSet<Tile>? ImmuneTiles { get; init; }

    /// <summary>The colour of the tile that caused the hit.</summary>
    public TileKinds SourceKind { get; init; }

    public AdditionalEffect AdditionalEffect { get; init; }

    /// <summary>The place that the hit belongs to: that of the hit cell, or where a flight starts.</summary>
    public Coords Coords { get; init; }

    public Coords SourceCoords { get; init; }

    /// <summary>One cause, such as one booster's effect, damages a tile at most once; -1 stands for no identity.</summary>
    public int HitSourceUid { get; init; } = -1;

    /// <summary>Cells that a rocket has flown since the first line breaker of a chain; 0 for hits of any other kind.</summary>
    public int HitDistance { get; init; }

    /// <summary>The tiles of the match that caused the hit. The list may still grow until the hit lands.</summary>
    public List<int>? MatchIds { get; init; }

    /// <summary>The matched cells of each colour, if a match caused the hit.</summary>
    public Dictionary<TileKinds, CoordsSet>? SameTileMatchSet { get; init; }

    /// <summary>Returns new parameters for what the actions of this hit must wait for.</summary>
    public HitWaitParams GetHitParams() => new HitWaitParams(Coords, DamageSource, SourceCoords)
        .AddBoostInfo(BoostInfo)
        .AddMatchIds(MatchIds?.ToArray())
        .AddHitSourceUid(HitSourceUid)
        .AddHitDistance(HitDistance)
        .AddMatchSet(SameTileMatchSet);

    public bool CanApplyDamageToTile() => AdditionalEffect == AdditionalEffect.None;

    public abstract IGridActor? GetTarget();
}
