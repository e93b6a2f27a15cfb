using System.Runtime.CompilerServices;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>One unit of damage on its way to a cell or a tile.</summary>
public abstract class Hit
{
    // A later hit must have a larger id: it is applied later.
    private static readonly ProcessValue<StrongBox<ulong>> s_hitCounter =
        ProcessValue<StrongBox<ulong>>.MadeBy(() => new StrongBox<ulong>());

    private readonly List<int>? _matchIds;
    private readonly Dictionary<TileKinds, CoordsSet>? _sameTileMatchSet;

    protected Hit(
        HashSet<Tile>? immuneTiles,
        int busyWait,
        DamageSource damageSource,
        AdditionalEffect additionalEffect,
        IBoostInfo? boostInfo,
        TileKinds sourceKind,
        List<int>? automatchIds,
        Coords coords,
        Coords sourceCoords,
        int hitSourceUid,
        int hitDistance,
        Dictionary<TileKinds, CoordsSet>? sameTileMatchSet,
        DamageSource previousDamageSource)
    {
        ImmuneTiles = immuneTiles;
        BusyWait = busyWait;
        DamageSource = damageSource;
        AdditionalEffect = additionalEffect;
        BoostInfo = boostInfo;
        SourceKind = sourceKind;
        _matchIds = automatchIds;
        Coords = coords;
        SourceCoords = sourceCoords;
        HitSourceUid = hitSourceUid;
        HitDistance = hitDistance;
        _sameTileMatchSet = sameTileMatchSet;
        PreviousDamageSource = previousDamageSource;
        HitId = Interlocked.Increment(ref s_hitCounter.Value.Value) - 1;
    }

    public ulong HitId { get; }

    /// <summary>The number of sub-turns for which the cell stays busy when the hit removes its tile.</summary>
    public int BusyWait { get; }

    public DamageSource DamageSource { get; }

    public IBoostInfo? BoostInfo { get; }

    /// <summary>Tiles that this hit must not damage.</summary>
    public HashSet<Tile>? ImmuneTiles { get; }

    /// <summary>The colour of the tile that caused the hit.</summary>
    public TileKinds SourceKind { get; }

    public AdditionalEffect AdditionalEffect { get; }

    public Coords Coords { get; }

    public Coords SourceCoords { get; }

    /// <summary>One cause, such as one booster's effect, damages a tile at most once; -1 stands for no identity.</summary>
    public int HitSourceUid { get; }

    /// <summary>Cells that a rocket has flown since the first line breaker of a chain; 0 for hits of any other kind.</summary>
    public int HitDistance { get; }

    /// <summary>The source of the hit on the gondola that passed this hit on.</summary>
    public DamageSource PreviousDamageSource { get; }

    /// <summary>Returns new parameters for what the actions of this hit must wait for.</summary>
    public HitWaitParams GetHitParams() => new HitWaitParams(Coords, DamageSource, SourceCoords)
        .AddBoostInfo(BoostInfo)
        .AddMatchIds(_matchIds?.ToArray())
        .AddHitSourceUid(HitSourceUid)
        .AddHitDistance(HitDistance)
        .AddMatchSet(_sameTileMatchSet);

    public bool CanApplyDamageToTile() => AdditionalEffect == AdditionalEffect.None;

    public abstract IGridActor? GetTarget();
}
