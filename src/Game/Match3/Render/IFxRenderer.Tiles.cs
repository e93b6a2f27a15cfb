using System.Numerics;
using Tilewind.Match3.Model;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render;

// What the layers of tiles ask for.
public partial interface IFxRenderer
{
    void SpawnRemoveTile(Coords coords, TileKinds kind);

    void SpawnRemoveTileByBombBombEffect(Coords coords);

    void SpawnLitterDestroy(Coords coords);

    void SpawnSingleAnimatorEffect(Coords coords, FxType fxType, float releaseTime);

    void SpawnSingleAnimationEffectWithCustomParameters(
        Coords coords,
        FxType fxType,
        FxOptionalParameters parameters,
        float releaseTime);

    void SpawnSingleAnimatorEffectWithCustomParameters(
        Coords coords,
        FxType fxType,
        FxOptionalParameters parameters,
        float releaseTime);

    void SpawnSodaBottleColorFx(Vector3 worldPosition, FxType fxType, FxOptionalParameters parameters, float releaseTime);

    /// <summary>Lets a squid's goal icon fly from a place beside its first cell.</summary>
    void PlaySquidHit(Coords mainCellCoords, Vector2 offsetCoords, float releaseTime);

    /// <summary>The same pulse several times within a time.</summary>
    void PlayHapticSequence(ImpactPreset preset, int count, float duration);

    /// <summary>Sprays from a skunk to a cell.</summary>
    void SpawnSkunkFx(Coords from, Coords target, Action? onDone);

    /// <summary>Draws a trail behind an object that flies.</summary>
    void SpawnBoosterTrail(Transform target, float duration);

    void SpawnBoostRevealExplosion(Coords coords);
}
