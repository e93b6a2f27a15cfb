/*
 * Gives the simulation one entrance for showing effects over the board. InitializeByContext must
 * run before an effect is requested, because it builds the stage and the three helpers that share
 * it. A plain effect is fetched through the stage's containers, set up, placed and given a release
 * timer here; combinations, flights and lightning are handed to the helpers. A spawn that yields
 * null ends quietly, or returns null where the method has a result. Disabling the component drops
 * the stage's delayed calls, while Complete also releases the effects that the stage tracks.
 */
using System.Collections;
using System.Numerics;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Cells;
using Tilewind.Match3.Render.Effects.Simple;
using Tilewind.Match3.Render.Effects.Waves;
using Tilewind.Match3.Render.Renderers.Litter;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Effects;

namespace Tilewind.Match3.Render.Effects;

/// <summary>
/// Shows every effect over the board. An effect that the level lacks is left out: what waits for it is told at once, so play
/// goes on.
/// </summary>
public sealed class FxRenderer
    : QzvComponent, IFxRenderer, IPreSwapInitialtedEffectRenderer, IContextInitializable, ICoroutineExecutor
{
    /// <summary>
    /// Shared by the rain and the dimming, so that both time out together unless they are stopped
    /// sooner.
    /// </summary>
    private const float RainSeconds = 15;

    // Set by the context, like those that share it.
    private FxStage _stage = null!;
    private CombinedFx _combined = null!;
    private FlightFx _flights = null!;
    private LightningFx _lightning = null!;

    public Component RoutineOwner => this;

    /// <summary>
    /// The stage comes first because the helpers take it in their constructors. They must all get
    /// the same one: Complete and OnDisabled reach only the timers and effects registered with this
    /// stage.
    /// </summary>
    public void InitializeByContext(IContext context)
    {
        _stage = new FxStage(SceneObject, context);
        _combined = new CombinedFx(_stage);
        _flights = new FlightFx(_stage);
        _lightning = new LightningFx(_stage);
    }

    public Routine? StartCoroutine(IEnumerator routine) => StartRoutine(routine);

    public void StopCoroutine(Routine? routine) => StopRoutine(routine);

    /// <summary>Removes all effects that are still playing, when the player skips them.</summary>
    public void Complete() => _stage.Complete();

    /// <summary>
    /// Returns the effect without placing it on a cell, so its position is up to the caller. Null
    /// means that the containers had none to give.
    /// </summary>
    public SceneObject? SpawnFx(FxType fxType)
    {
        SceneObject? effect;
        if (fxType == FxType.SlotMachineColorBombAppear)
        {
            // The disco ball is fetched by its component and not as a bare object, since its type
            // must be set from the settings before it is handed out.
            var ball = _stage.Containers.SpawnFx<SlotMachineDiscoBallEffect>(fxType);
            ball?.SetDiscoBallType(_stage.Settings.IsSuperDiscoBallActive);
            effect = ball?.SceneObject;
        }
        else
        {
            effect = _stage.Containers.SpawnFx(fxType);
        }

        // Accepts a null effect. An object without an AutoReleaseEffect gets no timer either, and
        // then stays until someone releases it, for instance through ReleaseFx.
        _stage.SetAutoreleaseComponentTimer(effect, _stage.Settings.SpawnFxReleaseTime);
        return effect;
    }

    public void ReleaseFx(SceneObject fx) => fx.Release();

    /// <summary>
    /// Null has two meanings here: there is no tile view, and nothing happens, or the overlay
    /// effect is lacking, and the tile shakes without it.
    /// </summary>
    public SceneObject? StartShake(Coords coords, float shakeEffectTime)
    {
        // A cell without a tile view is an accepted case, so the lookup is told not to log an
        // error.
        if (_stage.TileController.GetTileViewByCoord(coords, allowLogError: false) is not { } view)
            return null;

        view.Animator.Shake();
        return _stage.Spawn<ActivePoolItem>(FxType.ShakeOverlayEffect, coords, shakeEffectTime)?.SceneObject;
    }

    public void PlayHapticFeedback(ImpactPreset preset, bool allowMultiple) => _stage.PlayHapticFeedback(preset, allowMultiple);

    public void PlayHapticSequence(ImpactPreset preset, int count, float duration) =>
        _stage.Vibrations.PlayHapticSequence(preset, count, duration);

    public void ShakeBoard(Coords coords, ShakeSettingsType shakeSettings) => _stage.ShakeBoard(coords, shakeSettings);

    /// <summary>
    /// The haptic does not depend on the cell view: without a view the flag animation is skipped,
    /// but the player still feels the impact.
    /// </summary>
    public void PlayGondolaFlagAnimation(Coords coords)
    {
        _stage.CellController.GetCellView(coords)?.Animate(CellAnimation.FlagEndCollect);
        _stage.PlayHapticFeedback(ImpactPreset.HeavyImpact, allowMultiple: false);
    }

    /// <summary>
    /// Works on a TileView alone; an empty cell or another kind of view is passed over without an
    /// error.
    /// </summary>
    public void SetTileHighlight(Coords coords, bool value) =>
        (_stage.TileController.GetTileViewByCoord(coords, allowLogError: false) as TileView)?.SetGlow(value);

    public void ReduceOneTurn() => _stage.ReduceOneTurn();

    /// <summary>
    /// Goes through a static method, so the rain needs no reference kept from SpawnRainCloud, and
    /// the call does not touch the stage.
    /// </summary>
    public void StopRain() => RainEffect.StopRain();

    public void StopDim() => DimEverythingEffect.StopDim();

    /// <summary>Silences the effects, so that the hidden board is not heard behind the success screen.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Stops the calls that wait in InvokeUnlessCompleted; they are dropped, not run early.
        // Spawned effects are not released here, as they are in Complete. The null check covers a
        // component that is disabled before its context has set the stage.
        _stage?.StopTimers();
    }

    /// <summary>
    /// A kind without data of its own takes the pieces' material from white. The material is set
    /// before the stage places the effect and starts its three seconds.
    /// </summary>
    public void SpawnRemoveTile(Coords coords, TileKinds kind) => _stage.Spawn<TileDestroyEffect>(
        FxType.TileRemove,
        coords,
        releaseTime: 3,
        effect => effect.SetExplosionPieceMaterial(
            _stage.TilesResources.GetKindData(kind) ?? _stage.TilesResources.GetKindData(TileKinds.White)));

    public void SpawnRemoveTileByBombBombEffect(Coords coords) =>
        _stage.Spawn<SingleClipEffect>(FxType.DestroyByBombBombCombo, coords, releaseTime: 1);

    /// <summary>
    /// Init runs after the effect has been placed and timed, unlike the set-up callbacks given to
    /// Spawn, which run before. The result is null if the level lacks the effect.
    /// </summary>
    public SceneObject? SpawnTripleLineBreaker(Coords coords, M3Settings settings, TileSpeciality lineBreakerSpeciality)
    {
        var effect = _stage.Spawn<TripleLineBreakerFX>(FxType.TripleLineBreaker, coords, releaseTime: 2.2f);
        effect?.Init(settings, lineBreakerSpeciality);
        return effect?.SceneObject;
    }

    public void SpawnWindLeaves(ITileView view)
    {
        if (_stage.Containers.SpawnFx<WindEffect>(FxType.WindTrail) is not { } effect)
            return;

        // A TileView offers its local anchor for the leaves; for another view, or without an
        // anchor, the view's own transform is used. The stage does not place this effect, so Init
        // has to receive its target here.
        effect.Init((view as TileView)?.LocalAnchor ?? view.Transform);
        _stage.SetAutoreleaseComponentTimer(effect.SceneObject, time: 4);
    }

    public void SpawnShovel(Coords coords) => _stage.Spawn<SingleClipEffect>(FxType.Shovel, coords, releaseTime: 1.5f);

    public void SpawnBalloon(List<Coords> cells, float totalTime)
    {
        if (_stage.Containers.SpawnFx<BalloonEffect>(FxType.Balloon) is not { } effect)
            return;

        // Play gets the cells and their size, so the stage does no placing of its own.
        effect.Play(cells, totalTime, _stage.CellSize);
        // The extra half second keeps the balloon past the end of its run: with a total time of 2
        // it is released after 2.5 seconds.
        _stage.SetAutoreleaseComponentTimer(effect.SceneObject, totalTime + 0.5f);
    }

    /// <summary>
    /// The point is counted in cells and may be fractional. With cells of 100 by 100, the point
    /// (2.5, 3) aligns the effect's rectangle at (250, 300).
    /// </summary>
    public void SpawnCircleWave(Vector2 startPoint) =>
        _stage.Spawn<SingleClipEffect>(FxType.CircleWave, startPoint, releaseTime: 5);

    /// <summary>Spawns a whirlpool, which releases itself when its clip ends.</summary>
    public void SpawnWhirlpool(Coords coords, FxType fxType) => _stage.Spawn<WhirlpoolEffect>(fxType, coords, releaseTime: -1);

    public void SpawnMatch(Grid grid, IReadOnlyList<Match> matches)
    {
        if (_stage.Containers.SpawnFx<MatchEffect>(FxType.Match) is not { } effect)
            return;

        // One effect serves the whole list of matches. It finds its places through the grid and
        // the tile controller, so the stage adds nothing but the release timer.
        effect.Init(grid, _stage.TileController, matches);
        _stage.SetAutoreleaseComponentTimer(effect.SceneObject, time: 0.5f);
    }

    // Which of the components plays an effect is its template's business: all of them take parameters.
    public void SpawnSingleAnimatorEffect(Coords coords, FxType fxType, float releaseTime) =>
        _stage.Spawn<IConfigurableFx>(fxType, coords, releaseTime);

    /// <summary>
    /// Serves places between cells; the overload with Coords ends in the same placement after
    /// converting its cell to a vector.
    /// </summary>
    public void SpawnSingleAnimatorEffect(Vector2 position, FxType fxType, float releaseTime) =>
        _stage.Spawn<IConfigurableFx>(fxType, position, releaseTime);

    /// <summary>Spawns the effect in the colour of a tile.</summary>
    public void SpawnSingleAnimatorEffect(Coords coords, FxType fxType, TileKinds kind, float releaseTime)
    {
        // The effect is already placed and timed when its colour is requested. The lookup is
        // asynchronous, so the tint may arrive later; a kind without a colour gives white. An
        // object without an EffectDisplayStateConfiguratorComponent keeps its own colours.
        if (_stage.Spawn<IConfigurableFx>(fxType, coords, releaseTime) is { } effect)
            _stage.SetupEffectColorByKind(FxStage.ObjectOf(effect), kind);
    }

    public void SpawnSingleAnimationEffect(Coords coords, FxType fxType, float releaseTime) =>
        _stage.Spawn<IConfigurableFx>(fxType, coords, releaseTime);

    /// <summary>
    /// Differs in name alone from the configurable variant below, which converts the cell and
    /// passes on to the Vector2 overload.
    /// </summary>
    public void SpawnSingleAnimationEffectWithCustomParameters(
        Coords coords, FxType fxType, FxOptionalParameters parameters, float releaseTime) =>
        SpawnConfigurableEffectWithCustomParameters(coords, fxType, parameters, releaseTime);

    public void SpawnConfigurableEffectWithCustomParameters(
        Coords coords, FxType fxType, FxOptionalParameters parameters, float releaseTime) =>
        SpawnConfigurableEffectWithCustomParameters(coords.ToEngineVector2(), fxType, parameters, releaseTime);

    /// <summary>
    /// The overloads that take a cell end here. The parameters are applied before Spawn places the
    /// effect and starts its timer, so the stage's alignment has the last word on a UiRect's
    /// position.
    /// </summary>
    public void SpawnConfigurableEffectWithCustomParameters(
        Vector2 position, FxType fxType, FxOptionalParameters parameters, float releaseTime) =>
        _stage.Spawn<IConfigurableFx>(fxType, position, releaseTime, effect => effect.ApplyParameters(parameters));

    /// <summary>
    /// Takes a place in the world, so the effect is neither aligned to a cell nor fitted to its
    /// size. Parameters go in first, then the timer is set and the position assigned.
    /// </summary>
    public void SpawnSodaBottleColorFx(Vector3 worldPosition, FxType fxType, FxOptionalParameters parameters, float releaseTime)
    {
        if (_stage.Containers.SpawnFx<SingleClipEffect>(fxType) is not { } effect)
            return;

        effect.ApplyParameters(parameters);
        _stage.LocateEffectInWorldSpace(effect.SceneObject, releaseTime, worldPosition);
    }

    /// <summary>
    /// Uses the world position as it is, for stars that need not lie on a cell.
    /// </summary>
    public void SpawnStarExplosion(Vector3 worldPosition)
    {
        if (_stage.Containers.SpawnFx<SingleClipEffect>(FxType.StarExplosion) is { } effect)
            _stage.LocateEffectInWorldSpace(effect.SceneObject, releaseTime: 1, worldPosition);
    }

    /// <summary>
    /// Rain and dimming are looked up separately, so a level that has just one of them still shows
    /// that one. Each gets its release timer before it starts to play.
    /// </summary>
    public void SpawnRainCloud()
    {
        if (_stage.Containers.SpawnFx<RainEffect>(FxType.Rain) is { } rain)
        {
            _stage.SetAutoreleaseComponentTimer(rain.SceneObject, RainSeconds);
            rain.Play();
        }

        if (_stage.Containers.SpawnFx<DimEverythingEffect>(FxType.Dim) is { } dim)
        {
            _stage.SetAutoreleaseComponentTimer(dim.SceneObject, RainSeconds);
            dim.Play();
        }
    }

    public void SpawnLitterDestroy(Coords coords) =>
        _stage.SpawnAround<SingleClipEffect>(FxType.LitterDestroy, coords.ToEngineVector2(), releaseTime: 2, effect =>
        {
            // The litter's look follows the variant selected for the level; with none selected,
            // the set-up is skipped. Inactive children are searched too, because the renderer may
            // sit on a hidden child.
            if (_stage.TileResourceSelector.SelectedLitterVariant is { } variant)
                effect.SceneObject.GetInChildren<LitterRenderer>(includeInactive: true)?.Setup(variant);
        });

    public void SpawnBoostRevealExplosion(Coords coords) =>
        _stage.Spawn<ActivePoolItem>(FxType.BoostRevealExplosion, coords, releaseTime: 3);

    /// <summary>
    /// SpawnAround sets the local position and leaves the size alone, whereas Spawn fits the effect
    /// to one cell. Use it for effects that may reach beyond their cell.
    /// </summary>
    public void SpawnAnticipationEffect(Coords target) =>
        _stage.SpawnAround<AutoReleaseEffect>(FxType.Anticipation, target.ToEngineVector2(), releaseTime: 3);

    public void SpawnSpreadAnticipationEffect(Coords target, FxType fxType) =>
        _stage.SpawnAround<AutoReleaseEffect>(fxType, target.ToEngineVector2(), releaseTime: 1);

    /// <summary>
    /// SpawnAround sets the position first, then runs this set-up, then starts the timer. Spawn
    /// does its set-up before placing, so moving an effect from one to the other changes that
    /// order.
    /// </summary>
    public void SpawnSmallCrossExplosion(Coords target, CardinalDirections directions) =>
        _stage.SpawnAround<SmallCrossExplosionEffect>(
            FxType.SmallCrossExplosion, target.ToEngineVector2(), releaseTime: 3, effect => effect.Setup(directions));

    /// <summary>
    /// The haptic follows even if the level lacks the effect. The point is a vector in cells, so
    /// the explosion need not sit on a whole cell.
    /// </summary>
    public void SpawnPropellerDestroy(Vector2 point)
    {
        _stage.SpawnAround<SingleClipEffect>(FxType.PropellerDestroy, point, releaseTime: 2);
        _stage.PlayHapticFeedback(ImpactPreset.MediumImpact, allowMultiple: false);
    }

    public void SpawnFireWorksDestroy(Vector2 point)
    {
        _stage.SpawnAround<SingleClipEffect>(FxType.FireWorksDestroy, point, releaseTime: 2);
        _stage.PlayHapticFeedback(ImpactPreset.MediumImpact, allowMultiple: false);
    }

    public void SpawnBoosterTrail(Transform target, float duration)
    {
        if (_stage.Containers.SpawnFx<TransformFollower>(FxType.BoosterTrail) is not { } effect)
            return;

        // Puts the trail on its target before following begins, so that it does not start from the
        // place where the pool left it. The timer ends the trail after the duration, whether or
        // not the target still moves.
        _stage.LocateEffectInWorldSpace(effect.SceneObject, duration, target.Position);
        effect.FollowThis(target, updatePosition: true);
    }

    /// <summary>
    /// This and the calls down to PlaySquidHit pass their arguments unchanged to the helper for
    /// combined effects, which works on the same stage.
    /// </summary>
    public void SpawnBomb(Grid grid, Coords coords, int radius, TileKinds tileKind, bool withShake, float time) =>
        _combined.SpawnBomb(grid, coords, radius, tileKind, withShake, time);

    public void SpawnPropellerLinebreakerImpact(Grid grid, Coords coords) =>
        _combined.SpawnPropellerLinebreakerImpact(grid, coords);

    public void SpawnStars(Grid grid, Vector2 startPoint, float time) =>
        _combined.SpawnStars(grid, startPoint, time);

    public void SpawnComet(Coords target, float timeForComet) =>
        _combined.SpawnComet(target, timeForComet);

    public void SpawnBombBombCombine(Coords from, Coords to, float time) =>
        _combined.SpawnBombBombCombine(from, to, time);

    public void SpawnBoltBoosterCombine(M3Settings settings, Coords start, TileKinds kind, float duration) =>
        _combined.SpawnBoltBoosterCombine(settings, start, kind, duration);

    public void SpawnBoltRegularTileCombine(M3Settings settings, ITileView firstView, float duration) =>
        _combined.SpawnBoltRegularTileCombine(settings, firstView, duration);

    public void SpawnBoltBoltCombine(M3Settings settings, Coords coords, ITileView? firstView, ITileView? secondView) =>
        _combined.SpawnBoltBoltCombine(settings, coords, firstView, secondView);

    public void SpawnSwapEffect(ITileView? firstView, ITileView? secondView, float duration) =>
        _combined.SpawnSwapEffect(firstView, secondView, duration);

    public void SpawnDiscoRushCollect(ITileView? firstView, ITileView? secondView, float duration, int count) =>
        _combined.SpawnDiscoRushCollect(firstView, secondView, duration, count);

    public void SpawnDiscoRushCollect(Coords coords, float duration, int count) =>
        _combined.SpawnDiscoRushCollect(coords, duration, count);

    public void SpawnSkunkFx(Coords from, Coords target, Action? onDone) =>
        _combined.SpawnSkunkFx(from, target, onDone);

    public void PlaySquidHit(Coords mainCellCoords, Vector2 offsetCoords, float releaseTime) =>
        _combined.PlaySquidHit(mainCellCoords, offsetCoords, releaseTime);

    /// <summary>
    /// The launch callback may be null, but the one for arrival is required, as it is for the other
    /// flights with callbacks.
    /// </summary>
    public void SpawnPropellerFlight(PropellerFlight flight, Action? onLaunched, Action onReached) =>
        _flights.SpawnPropellerFlight(flight, onLaunched, onReached);

    public void SpawnFlyShadow(Transform followed, float duration, Vector3 offset, Curve? scaleCurve) =>
        _flights.SpawnFlyShadow(followed, duration, offset, scaleCurve);

    public void SpawnFireWorksFlight(
        Vector2 start,
        Vector2 end,
        float duration,
        FireWorksEffectSettings settings,
        Action? onLaunched,
        Action onReached) =>
        _flights.SpawnFireWorksFlight(start, end, duration, settings, onLaunched, onReached);

    /// <summary>
    /// Answers for the swap before its result is known. False tells the caller that these two
    /// pieces start no effect; either view may be null.
    /// </summary>
    public bool LaunchPreSwapInitiatedEffect(Coords first, Coords second, ITileView? firstView, ITileView? secondView) =>
        _flights.LaunchPreSwapInitiatedEffect(first, second, firstView, secondView);

    public void StartFlightForPropellerCombo(PropellerComboFlight flight, Action? onLaunched, Action onReached) =>
        _flights.StartFlightForPropellerCombo(flight, onLaunched, onReached);

    /// <summary>
    /// The callback comes at half the given time: with a time of 1, onHit runs after 0.5 seconds.
    /// It does not need the bolt to exist, but it is dropped if the stage's timers are stopped
    /// first.
    /// </summary>
    public void SpawnLightningFromSky(Coords coords, TileKinds kind, float time, Action onHit) =>
        _lightning.SpawnLightningFromSky(coords, kind, time, onHit);

    /// <summary>
    /// The callback runs once per target cell. The first group starts at once, though its colour
    /// lookup may put the strikes after this call returns; later groups wait for their stage delay.
    /// </summary>
    public void SpawnLightningBoltsChain(
        Cell colorBombCell,
        List<(TileKinds Kind, List<CellWithTileKinds> Cells)> groups,
        float duration,
        float lightningsWidth,
        Action<Coords> onStrike) =>
        _lightning.SpawnLightningBoltsChain(colorBombCell, groups, duration, lightningsWidth, onStrike);

    /// <summary>
    /// Looks up no tile colours, so the first group's callbacks have already run when this returns.
    /// Callers must be ready for that.
    /// </summary>
    public void SpawnLightningBoltsFromFirstPoint(
        Coords source,
        List<(TileKinds Kind, List<CellWithTileKinds> Cells)> groups,
        float duration,
        float lightningsWidth,
        Action<Coords> onStrike) =>
        _lightning.SpawnLightningBoltsFromFirstPoint(source, groups, duration, lightningsWidth, onStrike);
}
