/*
 * Maps the damage source of a hit to the condition that holds its action back. Apart from auto
 * matches, a cause counts only if the hit also carries the info for it; otherwise the later causes
 * are tried, and a plain wait on the tile is the last resort.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Render.Waiting;

/// <summary>Chooses what an action waits for by the cause of its hit.</summary>
public static class ActionWaitConditionFactory
{
    /// <summary>
    /// The inner call binds to the private overload, which needs no default for coords. Without
    /// that overload, this method would call itself without end.
    /// </summary>
    public static WaitConditionBase Create(HitWaitParams? hitWaitParams, int tileId = -1, Coords? coords = null) =>
        hitWaitParams is null ? new NotFrozenWaitCondition(tileId) : Create(hitWaitParams, tileId);

    // A hit may have several causes, and the first in this order decides.
    private static WaitConditionBase Create(HitWaitParams hit, int tileId)
    {
        DamageSource source = hit.DamageSource;

        // Needs no info object, so it decides even when MatchIds is null; the condition then does
        // not wait.
        if (source.IsAnyOf(DamageSource.AutoMatch))
            return new AutoMatchWaitCondition(hit.MatchIds);

        // A bomb source without BombInfo falls through to the checks below, as there is no bomb id
        // to wait for.
        if (source.IsAnyOf(DamageSource.AnyBomb) && hit.BombInfo is { } bomb)
            return new BombWaitCondition(hit.Coords, bomb);

        if (source.IsAnyOf(DamageSource.LineBreakerArrow) && hit.LinebreakerInfo is { } lineBreaker)
            return new LinebreakerWaitCondition(lineBreaker.Id, hit.Coords);

        if (source.IsAnyOf(DamageSource.PropellerOrPropellerCombo) && hit.PropellerInfo is { } propeller)
            return new PropellerWaitCondition(propeller.PropellerId);

        if (source.IsAnyOf(DamageSource.Skunk) && hit.SkunkHitInfo is { } skunk)
            return new SkunkWaitCondition(skunk.SkunkHitId);

        if (source.IsAnyOf(DamageSource.RemoveColorTiles) && hit.BoltInfo is { } bolt)
            return new BoltWaitCondition(bolt.BoltId, hit.Coords);

        if (source.IsAnyOf(DamageSource.Dynamite | DamageSource.Whirlpool) && hit.WhirlpoolInfo is { } whirlpool)
            return new WhirlpoolWaitCondition(whirlpool.WhirlpoolId, hit.Coords);

        if (source.IsAnyOf(DamageSource.TukTuk) && hit.TukTukInfo is { } tukTuk)
            return new TukTukWaitCondition(tukTuk.Id, hit.Coords);

        if (source.IsAnyOf(DamageSource.UsableBoost) && hit.DirectionalBoosterInfo is { } booster)
            return new DirectionalBoostersWaitCondition(booster.Id, hit.Coords);

        if (source.IsAnyOf(DamageSource.FireWorks) && hit.FireWorksInfo is { } fireWorks)
            return new FireWorksWaitCondition(fireWorks.FireWorksId);

        // Reached when no cause matched together with its info. The tile id may be the default -1.
        return new NotFrozenWaitCondition(tileId);
    }
}
