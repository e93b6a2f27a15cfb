/*
 * Carries the facts about a hit that an action needs to recognise its cause. The place, source and
 * origin are fixed by the constructor, and the rest is filled in through Add methods that change
 * this object and return it for chaining, as Hit.GetHitParams does. A single boost info is stored,
 * and the typed properties are views of it.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>Describes the hit that caused an action, so that the action can wait until its cause has arrived.</summary>
public sealed class HitWaitParams
{
    private IBoostInfo? _boostInfo;

    public HitWaitParams()
    {
    }

    public HitWaitParams(Coords coords, DamageSource damageSource, Coords sourceCoords)
    {
        Coords = coords;
        DamageSource = damageSource;
        SourceCoords = sourceCoords;
    }

    /// <summary>The cell that the hit lands on.</summary>
    public Coords Coords { get; }

    /// <summary>The cell that the hit comes from.</summary>
    public Coords SourceCoords { get; }

    public DamageSource DamageSource { get; }

    /// <summary>The tiles of the match that caused the hit.</summary>
    public int[]? MatchIds { get; set; }

    /// <summary>
    /// Stays 0 until it is set; GetHitParams passes on -1 for a hit without identity.
    /// </summary>
    public int HitSourceUid { get; set; }

    public int HitDistance { get; set; }

    /// <summary>The matched cells of each colour.</summary>
    public Dictionary<TileKinds, CoordsSet>? SameTileMatchSet { get; set; }

    /// <summary>
    /// Like the other typed views, null when there is no boost info or it is of another type.
    /// </summary>
    public PropellerInfo? PropellerInfo => _boostInfo as PropellerInfo;

    public SkunkHitInfo? SkunkHitInfo => _boostInfo as SkunkHitInfo;

    public FireWorksInfo? FireWorksInfo => _boostInfo as FireWorksInfo;

    public LineBreakerInfo? LinebreakerInfo => _boostInfo as LineBreakerInfo;

    public BombInfo? BombInfo => _boostInfo as BombInfo;

    public BoltInfo? BoltInfo => _boostInfo as BoltInfo;

    public WhirlpoolInfo? WhirlpoolInfo => _boostInfo as WhirlpoolInfo;

    public TukTukInfo? TukTukInfo => _boostInfo as TukTukInfo;

    public DirectionalBoosterInfo? DirectionalBoosterInfo => _boostInfo as DirectionalBoosterInfo;

    /// <summary>
    /// Replaces any earlier info, so after a second call the view of the first type may turn null.
    /// </summary>
    public HitWaitParams AddBoostInfo(IBoostInfo? boostInfo)
    {
        _boostInfo = boostInfo;
        return this;
    }

    /// <summary>
    /// Keeps the given array. Hit passes a snapshot of its list, so matches that join later do not
    /// show up here.
    /// </summary>
    public HitWaitParams AddMatchIds(int[]? matchIds)
    {
        MatchIds = matchIds;
        return this;
    }

    public HitWaitParams AddHitSourceUid(int hitSourceUid)
    {
        HitSourceUid = hitSourceUid;
        return this;
    }

    public HitWaitParams AddHitDistance(int hitDistance)
    {
        HitDistance = hitDistance;
        return this;
    }

    /// <summary>
    /// Keeps the dictionary itself, which is therefore shared with the hit.
    /// </summary>
    public HitWaitParams AddMatchSet(Dictionary<TileKinds, CoordsSet>? matchSet)
    {
        SameTileMatchSet = matchSet;
        return this;
    }

    /// <summary>
    /// Gives 0 unless a line breaker caused the hit. For an origin of (3, 5), the source
    /// LineBreakerArrowHor gives 3 and any other source gives 5.
    /// </summary>
    public int GetAdditionalSaltValue()
    {
        if (LinebreakerInfo is not { } info)
            return 0;

        return DamageSource == DamageSource.LineBreakerArrowHor ? info.OriginCoords.X : info.OriginCoords.Y;
    }
}
