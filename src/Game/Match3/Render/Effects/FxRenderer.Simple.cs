/*
 * Spawns short effects from the pools and gives nearly every one a time after which it is
 * released. Effects placed by cell or board position go through Spawn or SpawnAround, which take
 * the release time and an optional setup action. Those that cover many cells, follow a transform
 * or lie in world space are taken from _rendererContainers directly, and their methods set the
 * timer themselves. If nothing is spawned, the effect is skipped without an error.
 */
using System.Numerics;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Effects.Simple;
using Tilewind.Match3.Render.Effects.Waves;
using Tilewind.Match3.Render.Renderers.Litter;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Effects;

namespace Tilewind.Match3.Render.Effects;

// Effects that are one object each.
public sealed partial class FxRenderer
{
    /// <summary>
    /// Shared by the rain and the dimming, so that the board brightens again when the rain ends.
    /// </summary>
    private const float RainSeconds = 15;

    /// <summary>
    /// A kind without data of its own falls back to the material data of the white tile.
    /// </summary>
    public void SpawnRemoveTile(Coords coords, TileKinds kind) => Spawn<TileDestroyEffect>(
        FxType.TileRemove,
        coords,
        releaseTime: 3,
        effect => effect.SetExplosionPieceMaterial(
            _tilesResources.GetKindData(kind) ?? _tilesResources.GetKindData(TileKinds.White)));

    public void SpawnRemoveTileByBombBombEffect(Coords coords) =>
        Spawn<SingleClipEffect>(FxType.DestroyByBombBombCombo, coords, releaseTime: 1);

    /// <summary>
    /// Returns null if nothing was spawned. The object is due for release after 2.2 seconds, so a
    /// caller should not rely on it for longer.
    /// </summary>
    public SceneObject? SpawnTripleLineBreaker(Coords coords, M3Settings settings, TileSpeciality lineBreakerSpeciality)
    {
        var effect = Spawn<TripleLineBreakerFX>(FxType.TripleLineBreaker, coords, releaseTime: 2.2f);
        effect?.Init(settings, lineBreakerSpeciality);
        return effect?.SceneObject;
    }

    public void SpawnWindLeaves(ITileView view)
    {
        if (_rendererContainers.SpawnFx<WindEffect>(FxType.WindTrail) is not { } effect)
            return;

        // A TileView offers its LocalAnchor; another kind of view, or a TileView without an
        // anchor, is represented by its own transform.
        effect.Init((view as TileView)?.LocalAnchor ?? view.Transform);
        SetAutoreleaseComponentTimer(effect.SceneObject, time: 4);
    }

    public void SpawnShovel(Coords coords) => Spawn<SingleClipEffect>(FxType.Shovel, coords, releaseTime: 1.5f);

    public void SpawnBalloon(List<Coords> cells, float totalTime)
    {
        if (_rendererContainers.SpawnFx<BalloonEffect>(FxType.Balloon) is not { } effect)
            return;

        effect.Play(cells, totalTime, CellSize);
        // The extra half second keeps the balloon past the end of its run: a totalTime of 2 gives
        // a release at 2.5.
        SetAutoreleaseComponentTimer(effect.SceneObject, totalTime + 0.5f);
    }

    public void SpawnCircleWave(Vector2 startPoint) =>
        Spawn<SingleClipEffect>(FxType.CircleWave, startPoint, releaseTime: 5);

    /// <summary>Spawns a whirlpool, which releases itself when its clip ends.</summary>
    public void SpawnWhirlpool(Coords coords, FxType fxType) => Spawn<WhirlpoolEffect>(fxType, coords, releaseTime: -1);

    public void SpawnMatch(Grid grid, IReadOnlyList<Match> matches)
    {
        if (_rendererContainers.SpawnFx<MatchEffect>(FxType.Match) is not { } effect)
            return;

        // The effect reads the grid and the matches here, so the call belongs at a moment when the
        // matched tiles can still be looked up.
        effect.Init(grid, _tileController, matches);
        SetAutoreleaseComponentTimer(effect.SceneObject, time: 0.5f);
    }

    // Which of the components plays an effect is its template's business: all of them take parameters.
    public void SpawnSingleAnimatorEffect(Coords coords, FxType fxType, float releaseTime) =>
        Spawn<IConfigurableFx>(fxType, coords, releaseTime);

    public void SpawnSingleAnimatorEffect(Vector2 position, FxType fxType, float releaseTime) =>
        Spawn<IConfigurableFx>(fxType, position, releaseTime);

    /// <summary>Spawns the effect in the colour of a tile.</summary>
    public void SpawnSingleAnimatorEffect(Coords coords, FxType fxType, TileKinds kind, float releaseTime)
    {
        // The result is known only by its interface, so ObjectOf is needed to get the scene object
        // that is to be coloured. The colour is set after the spawn, and skipped if there was
        // none.
        if (Spawn<IConfigurableFx>(fxType, coords, releaseTime) is { } effect)
            SetupEffectColorByKind(ObjectOf(effect), kind);
    }

    public void SpawnSingleAnimationEffect(Coords coords, FxType fxType, float releaseTime) =>
        Spawn<IConfigurableFx>(fxType, coords, releaseTime);

    /// <summary>
    /// Same path as the animator variant below: both end in the overload that takes a position,
    /// where the parameters are applied.
    /// </summary>
    public void SpawnSingleAnimationEffectWithCustomParameters(
        Coords coords, FxType fxType, FxOptionalParameters parameters, float releaseTime) =>
        SpawnConfigurableEffectWithCustomParameters(coords, fxType, parameters, releaseTime);

    public void SpawnSingleAnimatorEffectWithCustomParameters(
        Coords coords, FxType fxType, FxOptionalParameters parameters, float releaseTime) =>
        SpawnConfigurableEffectWithCustomParameters(coords, fxType, parameters, releaseTime);

    /// <summary>
    /// Turns the cell into a position and passes it on, so cells and free points share one
    /// implementation.
    /// </summary>
    public void SpawnConfigurableEffectWithCustomParameters(
        Coords coords, FxType fxType, FxOptionalParameters parameters, float releaseTime) =>
        SpawnConfigurableEffectWithCustomParameters(coords.ToEngineVector2(), fxType, parameters, releaseTime);

    /// <summary>
    /// The parameters are applied in the setup action, which keeps the case of a failed spawn
    /// inside Spawn.
    /// </summary>
    public void SpawnConfigurableEffectWithCustomParameters(
        Vector2 position, FxType fxType, FxOptionalParameters parameters, float releaseTime) =>
        Spawn<IConfigurableFx>(fxType, position, releaseTime, effect => effect.ApplyParameters(parameters));

    public void SpawnSodaBottleColorFx(Vector3 worldPosition, FxType fxType, FxOptionalParameters parameters, float releaseTime)
    {
        if (_rendererContainers.SpawnFx<SingleClipEffect>(fxType) is not { } effect)
            return;

        effect.ApplyParameters(parameters);
        // The position is already in world space, so it must not go through the conversion from
        // cells that Spawn is given elsewhere.
        LocateEffectInWorldSpace(effect.SceneObject, releaseTime, worldPosition);
    }

    public void SpawnStarExplosion(Vector3 worldPosition)
    {
        if (_rendererContainers.SpawnFx<SingleClipEffect>(FxType.StarExplosion) is { } effect)
            LocateEffectInWorldSpace(effect.SceneObject, releaseTime: 1, worldPosition);
    }

    public void SpawnRainCloud()
    {
        if (_rendererContainers.SpawnFx<RainEffect>(FxType.Rain) is { } rain)
        {
            SetAutoreleaseComponentTimer(rain.SceneObject, RainSeconds);
            rain.Play();
        }

        // Spawned apart from the rain, so either of the two can appear when the other is not
        // available.
        if (_rendererContainers.SpawnFx<DimEverythingEffect>(FxType.Dim) is { } dim)
        {
            SetAutoreleaseComponentTimer(dim.SceneObject, RainSeconds);
            dim.Play();
        }
    }

    public void SpawnLitterDestroy(Coords coords) =>
        SpawnAround<SingleClipEffect>(FxType.LitterDestroy, coords.ToEngineVector2(), releaseTime: 2, effect =>
        {
            // Without a selected variant the litter keeps the look that it has. Inactive children
            // are searched too, since the renderer may sit on an object that is switched off.
            if (_tileResourceSelector.SelectedLitterVariant is { } variant)
                effect.SceneObject.GetInChildren<LitterRenderer>(includeInactive: true)?.Setup(variant);
        });

    public void SpawnBoostRevealExplosion(Coords coords) =>
        Spawn<ActivePoolItem>(FxType.BoostRevealExplosion, coords, releaseTime: 3);

    public void SpawnAnticipationEffect(Coords target) =>
        SpawnAround<AutoReleaseEffect>(FxType.Anticipation, target.ToEngineVector2(), releaseTime: 3);

    public void SpawnSpreadAnticipationEffect(Coords target, FxType fxType) =>
        SpawnAround<AutoReleaseEffect>(fxType, target.ToEngineVector2(), releaseTime: 1);

    /// <summary>
    /// The directions are set on the effect in the setup action, so the same pooled object can
    /// serve crosses with different arms.
    /// </summary>
    public void SpawnSmallCrossExplosion(Coords target, CardinalDirections directions) =>
        SpawnAround<SmallCrossExplosionEffect>(
            FxType.SmallCrossExplosion, target.ToEngineVector2(), releaseTime: 3, effect => effect.Setup(directions));

    public void SpawnPropellerDestroy(Vector2 point)
    {
        SpawnAround<SingleClipEffect>(FxType.PropellerDestroy, point, releaseTime: 2);
        // The haptic pulse does not depend on the spawn: the player feels the hit even if no
        // effect is shown.
        PlayHapticFeedback(ImpactPreset.MediumImpact, allowMultiple: false);
    }

    public void SpawnFireWorksDestroy(Vector2 point)
    {
        SpawnAround<SingleClipEffect>(FxType.FireWorksDestroy, point, releaseTime: 2);
        PlayHapticFeedback(ImpactPreset.MediumImpact, allowMultiple: false);
    }

    public void SpawnBoosterTrail(Transform target, float duration)
    {
        if (_rendererContainers.SpawnFx<TransformFollower>(FxType.BoosterTrail) is not { } effect)
            return;

        // Places the trail on the target first and then lets it follow, so it does not begin at
        // the place of its last use. The duration is also the release time, so the trail ends with
        // the movement that it accompanies.
        LocateEffectInWorldSpace(effect.SceneObject, duration, target.Position);
        effect.FollowThis(target, updatePosition: true);
    }
}
