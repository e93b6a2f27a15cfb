using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render;

/// <summary>Spawns the effects over the board. Times are in seconds.</summary>
public interface IFxRenderer
{
    /// <summary>The component that per-frame routines of actions run on.</summary>
    Component RoutineOwner { get; }

    /// <summary>Spawns an effect for the caller to position; null if it has no template.</summary>
    SceneObject? SpawnFx(FxType fxType);

    /// <summary>Returns a spawned effect to its pool.</summary>
    void ReleaseFx(SceneObject fx);

    void SpawnSingleAnimationEffect(Coords coords, FxType fxType, float releaseTime);

    void SpawnConfigurableEffectWithCustomParameters(
        Coords coords,
        FxType fxType,
        FxOptionalParameters parameters,
        float releaseTime);

    void SpawnConfigurableEffectWithCustomParameters(
        Vector2 position,
        FxType fxType,
        FxOptionalParameters parameters,
        float releaseTime);

    void SpawnAnticipationEffect(Coords target);

    void SpawnSpreadAnticipationEffect(Coords target, FxType fxType);

    void SpawnSmallCrossExplosion(Coords target, CardinalDirections directions);

    void SpawnWhirlpool(Coords coords, FxType fxType);

    SceneObject? SpawnTripleLineBreaker(Coords coords, M3Settings settings, TileSpeciality lineBreakerSpeciality);

    /// <summary>Shakes a tile's view under an effect of its own, and returns that effect.</summary>
    SceneObject? StartShake(Coords coords, float shakeEffectTime);

    void ShakeBoard(Coords coords, ShakeSettingsType shakeSettings);

    void PlayHapticFeedback(ImpactPreset preset, bool allowMultiple);

    void SpawnWindLeaves(ITileView view);

    void SpawnShovel(Coords coords);

    void SpawnBalloon(List<Coords> cells, float totalTime);

    void SpawnRainCloud();

    void SpawnCircleWave(Vector2 startPoint);

    void SpawnStars(Grid grid, Vector2 startPoint, float time);

    /// <summary>Takes one move off the counter and flies a comet from there to a cell.</summary>
    void SpawnComet(Coords target, float timeForComet);

    /// <summary>Takes one move off the counter.</summary>
    void ReduceOneTurn();

    void PlayGondolaFlagAnimation(Coords coords);

    /// <summary>Ends the rain that plays, if any.</summary>
    void StopRain();

    /// <summary>Ends the dimming of the board, if any.</summary>
    void StopDim();

    void SpawnBomb(Grid grid, Coords coords, int radius, TileKinds tileKind, bool withShake, float time);

    void SpawnBombBombCombine(Coords from, Coords to, float time);

    void SpawnBoltBoltCombine(M3Settings settings, Coords coords, ITileView? firstView, ITileView? secondView);

    void SpawnBoltRegularTileCombine(M3Settings settings, ITileView firstView, float duration);

    void SpawnBoltBoosterCombine(M3Settings settings, Coords start, TileKinds kind, float duration);

    void SpawnLightningFromSky(Coords coords, TileKinds kind, float time, Action onHit);

    /// <summary>Strikes all cells of one colour after the other from the colour bomb.</summary>
    void SpawnLightningBoltsChain(
        Cell colorBombCell,
        List<(TileKinds Kind, List<CellWithTileKinds> Cells)> groups,
        float duration,
        float lightningsWidth,
        Action<Coords> onStrike);

    void SpawnLightningBoltsFromFirstPoint(
        Coords source,
        List<(TileKinds Kind, List<CellWithTileKinds> Cells)> groups,
        float duration,
        float lightningsWidth,
        Action<Coords> onStrike);

    void SpawnPropellerFlight(PropellerFlight flight, Action? onLaunched, Action onReached);

    void StartFlightForPropellerCombo(PropellerComboFlight flight, Action? onLaunched, Action onReached);

    void SpawnPropellerLinebreakerImpact(Grid grid, Coords coords);

    void SpawnPropellerDestroy(Vector2 point);

    void SpawnFireWorksFlight(
        Vector2 start,
        Vector2 end,
        float duration,
        FireWorksEffectSettings settings,
        Action? onLaunched,
        Action onReached);

    void SpawnFireWorksDestroy(Vector2 point);

    void SpawnSwapEffect(ITileView? firstView, ITileView? secondView, float duration);

    /// <summary>
    /// Launches a propeller with its partner as they are swapped. Returns false if the tiles are not such a pair.
    /// </summary>
    bool LaunchPreSwapInitiatedEffect(Coords first, Coords second, ITileView? firstView, ITileView? secondView);

    void SpawnDiscoRushCollect(Coords coords, float duration, int count);

    void SpawnDiscoRushCollect(ITileView? firstView, ITileView? secondView, float duration, int count);

    void SpawnFlyShadow(Transform followed, float duration, Vector3 offset, Curve? scaleCurve);

    void SpawnRemoveTile(Coords coords, TileKinds kind);

    void SpawnRemoveTileByBombBombEffect(Coords coords);

    void SpawnLitterDestroy(Coords coords);

    void SpawnSingleAnimatorEffect(Coords coords, FxType fxType, float releaseTime);

    /// <param name="position">The middle of the effect, in cells.</param>
    /// <param name="fxType">The effect.</param>
    /// <param name="releaseTime">How long it lasts, in seconds.</param>
    void SpawnSingleAnimatorEffect(Vector2 position, FxType fxType, float releaseTime);

    void SpawnSingleAnimationEffectWithCustomParameters(
        Coords coords,
        FxType fxType,
        FxOptionalParameters parameters,
        float releaseTime);

    void SpawnSodaBottleColorFx(Vector3 worldPosition, FxType fxType, FxOptionalParameters parameters, float releaseTime);

    /// <summary>Lets a squid's goal icon fly from a place beside its first cell.</summary>
    void PlaySquidHit(Coords mainCellCoords, Vector2 offsetCoords, float releaseTime);

    /// <summary>Plays the same vibration several times within a duration.</summary>
    void PlayHapticSequence(ImpactPreset preset, int count, float duration);

    /// <summary>Sprays from a skunk to a cell.</summary>
    void SpawnSkunkFx(Coords from, Coords target, Action? onDone);

    /// <summary>Draws a trail behind an object that flies.</summary>
    void SpawnBoosterTrail(Transform target, float duration);

    void SpawnBoostRevealExplosion(Coords coords);
}
