using Tilewind.Match3.Model;

namespace Tilewind.Match3.Render;

// What the layers of tiles ask for.
public partial interface IFxRenderer
{
    void SpawnRemoveTile(Coords coords, TileKinds kind);

    void SpawnRemoveTileByBombBombEffect(Coords coords);

    void SpawnLitterDestroy(Coords coords);

    void SpawnSingleAnimatorEffect(Coords coords, FxType fxType, float releaseTime);

    /// <summary>Sprays from a skunk to a cell.</summary>
    void SpawnSkunkFx(Coords from, Coords target, Action? onDone);

    /// <summary>Draws a trail behind an object that flies.</summary>
    void SpawnBoosterTrail(Transform target, float duration);

    void SpawnBoostRevealExplosion(Coords coords);
}
