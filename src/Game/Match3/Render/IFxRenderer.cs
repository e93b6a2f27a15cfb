using System.Numerics;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render;

/// <summary>The effects over the board; times are in seconds.</summary>
public partial interface IFxRenderer
{
    /// <summary>The component that per-frame routines of actions run on.</summary>
    Component RoutineOwner { get; }

    /// <summary>An effect of a kind, for the caller to place.</summary>
    SceneObject? SpawnFx(FxType fxType);

    /// <summary>Takes such an effect back.</summary>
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

    /// <summary>Shakes the tile's view under an effect of its own, which is given back.</summary>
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
}
