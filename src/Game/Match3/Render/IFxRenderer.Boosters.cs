/*
 * Declares the effects of boosters, combinations and swaps that game code can start over the
 * board. Apart from LaunchPreSwapInitiatedEffect the methods return nothing, so a caller learns of
 * progress only through the callbacks it passes. Callbacks for a launch may be null, while those
 * for a hit, a strike or an arrival are required.
 */
using System.Numerics;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Render;

public partial interface IFxRenderer
{
    void SpawnBomb(Grid grid, Coords coords, int radius, TileKinds tileKind, bool withShake, float time);

    void SpawnBombBombCombine(Coords from, Coords to, float time);

    /// <summary>
    /// Either view may be null, so an implementation has to cope with a tile that has no view.
    /// </summary>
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

    /// <summary>
    /// Takes the same groups and callback as the chain above, but starts from coordinates instead
    /// of a cell.
    /// </summary>
    void SpawnLightningBoltsFromFirstPoint(
        Coords source,
        List<(TileKinds Kind, List<CellWithTileKinds> Cells)> groups,
        float duration,
        float lightningsWidth,
        Action<Coords> onStrike);

    /// <summary>
    /// The destination is given twice, as a cell and as a point, so the two have to agree.
    /// </summary>
    void SpawnPropellerFlight(
        int propellerComboIndex,
        TrajectoryMultiplierDeterminer determiner,
        Coords source,
        Coords target,
        Vector2 targetPoint,
        Vector2 cellSize,
        float duration,
        Action? onLaunched,
        Action onReached);

    /// <summary>
    /// Unlike the single flight, this one takes no duration, and it names the target tile by id
    /// besides its cell.
    /// </summary>
    void StartFlightForPropellerCombo(
        Coords propeller,
        Coords other,
        Coords target,
        TrajectoryMultiplierDeterminer determiner,
        Action? onLaunched,
        Action onReached,
        int targetTileId);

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

    /// <summary>Lets a propeller take off with its partner as they are swapped; false when they are no such pair.</summary>
    bool LaunchPreSwapInitiatedEffect(Coords first, Coords second, ITileView? firstView, ITileView? secondView);

    void SpawnDiscoRushCollect(Coords coords, float duration, int count);

    /// <summary>
    /// For callers that hold the two views instead of a cell; both may be null.
    /// </summary>
    void SpawnDiscoRushCollect(ITileView? firstView, ITileView? secondView, float duration, int count);

    /// <summary>
    /// The curve is optional, so null must be accepted.
    /// </summary>
    void SpawnFlyShadow(Transform followed, float duration, Vector3 offset, Curve? scaleCurve);
}
