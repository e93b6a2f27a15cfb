/*
 * Maps an effect's type to the name of its template and to the board layer that it is drawn on.
 * The name comes from the enum member itself, so FxType.Rain gives "Rain_FX", and renaming a
 * member also changes the template name.
 */
using Tilewind.Match3.Model.Settings;

namespace Tilewind.Match3.Render.Containers;

/// <summary>
/// Types without a case of their own in GetContainerType, such as TntDestroy, go to the FX layer,
/// so a new effect needs a case only if it belongs on another one.
/// </summary>
public static class FxTypeExtensions
{
    /// <summary>The prefix of the effects' template names.</summary>
    public const string PrefabFolder = "EffectPrefabs/";

    /// <summary>The name of the effect's template.</summary>
    public static string ToPrefabName(this FxType fxType) => $"{fxType}_FX";

    /// <summary>The layer of the board that the effect shows on.</summary>
    public static ContainerType GetContainerType(this FxType fxType) => fxType switch
    {
        FxType.LineBreaker or FxType.TripleLineBreaker or FxType.DoubleLineBreaker or FxType.TukTukEffect
            or FxType.VerticalBooster or FxType.HorizontalBooster => ContainerType.LineBreakers,
        FxType.WindTrail or FxType.Balloon or FxType.LightningBolt or FxType.LightningBoltPiece or FxType.BombBombCombine
            or FxType.BoltBoosterCombine or FxType.BoltRegularTileCombine or FxType.PropellerFlight
            or FxType.PropellerComboFlight or FxType.BoosterTrail => ContainerType.ParticleFx,
        FxType.CollectEventTile => ContainerType.ScoreFx,
        FxType.Comet or FxType.CometStart or FxType.StarExplosion or FxType.AnimalRelease => ContainerType.OverlayFx0,
        FxType.LightningRainPiece or FxType.LightningHit or FxType.Dim => ContainerType.OverlayFx1,
        FxType.Rain => ContainerType.OverlayFx2,
        FxType.DoFlyResource or FxType.DoFlyStar => ContainerType.UnderFX,
        _ => ContainerType.FX,
    };
}
