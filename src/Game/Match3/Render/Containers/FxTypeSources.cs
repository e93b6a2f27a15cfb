using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;

namespace Tilewind.Match3.Render.Containers;

/// <summary>Lists the effects that levels need whatever their tiles are.</summary>
internal static class FxTypeSources
{
    /// <summary>The effects that every level needs, whatever stands on its board.</summary>
    public static IReadOnlyList<FxType> UsedInAnyLevel { get; } =
    [
        FxType.LineBreaker, FxType.DoubleBomb, FxType.PropellerDestroy, FxType.TileRemove, FxType.BoltTileDestroy,
        FxType.ShakeOverlayEffect, FxType.DestroyByBombBombCombo, FxType.TripleLineBreaker, FxType.Whirlpool,
        FxType.WhirlpoolSecondWave, FxType.DoubleLineBreaker, FxType.Match, FxType.LightningBolt, FxType.CircleWave,
        FxType.TileStar, FxType.Comet, FxType.CometStart, FxType.CometExplosion, FxType.LightningBoltPiece,
        FxType.LightningRainPiece, FxType.LightningHit, FxType.DoFlyStar, FxType.Dim, FxType.StarExplosion,
        FxType.BoostRevealExplosion, FxType.BombBombCombine, FxType.BoltBoosterCombine,
        FxType.DiscoBallDiscoBallCombine, FxType.SuperDiscoBallSuperDiscoBallCombine, FxType.Anticipation,
        FxType.BoosterSpawnFromBoltCombo, FxType.BoltRegularTileCombine, FxType.PropellerFlight,
        FxType.PropellerFlightShadow, FxType.PropellerComboFlight, FxType.SmallCrossExplosion,
        FxType.GrassAnticipation, FxType.PetalRemove, FxType.PetalAnticipation, FxType.Swap,
        FxType.DestructibleWallTripleRemove, FxType.DestructibleWallDoubleRemove, FxType.DestructibleWallSingleRemove,
        FxType.BoosterTrail, FxType.CollectEventTile, FxType.DiscoRushCollect,
    ];

    /// <summary>Returns the booster's effect, or null if it has none of its own.</summary>
    public static FxType? Of(BoosterItem booster) => booster switch
    {
        BoosterItem.Shovel => FxType.Shovel,
        BoosterItem.Balloon => FxType.Balloon,
        BoosterItem.Wind => FxType.WindTrail,
        BoosterItem.Vertical => FxType.VerticalBooster,
        BoosterItem.Horizontal => FxType.HorizontalBooster,
        _ => null,
    };
}
