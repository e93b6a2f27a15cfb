/*
 * Starts the flights of propellers and fireworks and links the two halves of a propeller
 * combination. LaunchPreSwapInitiatedEffect spawns the spinning pair and stores it in
 * _preSwapInitialtedEffects; StartFlightForPropellerCombo later looks it up there and sends it to
 * its target. Callers wait for onReached, so where no effect can be spawned or found, a timer
 * calls it instead. onLaunched is called in either case.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Core.Routines;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Effects.Flights;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render.Effects;

// Propeller and firework flights.
public sealed partial class FxRenderer
{
    // Releases a combination that keeps spinning because it found no target to fly to.
    private const float LongestComboSeconds = 10;

    public void SpawnPropellerFlight(
        int propellerComboIndex,
        TrajectoryMultiplierDeterminer determiner,
        Coords source,
        Coords target,
        Vector2 targetPoint,
        Vector2 cellSize,
        float duration,
        Action? onLaunched,
        Action onReached)
    {
        PlayHapticFeedback(ImpactPreset.MediumImpact, allowMultiple: false);
        PropellerEffectSettings settings = _settings.GetSettingsForEffect<PropellerEffectSettings>(FxType.PropellerFlight)!;
        // A null effect means that nothing could be spawned; the else branch then still reports
        // the hit after the same duration.
        if (_rendererContainers.SpawnFx<PropellerFlightEffect>(FxType.PropellerFlight) is { } effect)
        {
            effect.Launch(
                source,
                target,
                propellerComboIndex,
                determiner,
                settings,
                onReached,
                _gridController.ToLocalPosition(source),
                _gridController.ToLocalPosition(targetPoint),
                cellSize,
                duration,
                _tilesResources.TileLayerSpriteRescale);
            // The shadow gets the same duration as the flight, so both movements end together.
            SpawnFlyShadow(effect.Transform, duration, settings.ShadowDistance, settings.ScaleEase);
        }
        else
        {
            Rx.Invoke(duration, _ => onReached());
        }

        onLaunched?.Invoke();
    }

    public void SpawnFlyShadow(Transform followed, float duration, Vector3 offset, Curve? scaleCurve) =>
        _rendererContainers.SpawnFx<PropellerFlightShadowEffect>(FxType.PropellerFlightShadow)
            ?.LaunchFollowTransform(followed, duration, _tilesResources.TileLayerSpriteRescale, offset, scaleCurve);

    public void SpawnFireWorksFlight(
        Vector2 start,
        Vector2 end,
        float duration,
        FireWorksEffectSettings settings,
        Action? onLaunched,
        Action onReached)
    {
        // Without a grid the width passed on is 1. As with propellers, onReached comes after the
        // duration even if nothing was spawned.
        if (_rendererContainers.SpawnFx<FireWorksFlightEffect>(FxType.FireWorksFlight) is { } effect)
            effect.Launch(start, end, duration, _gameController.Grid?.Width ?? 1, _gridController, settings, onReached);
        else
            Rx.Invoke(duration, _ => onReached());

        onLaunched?.Invoke();
    }

    /// <summary>
    /// Returns true if a combination effect was spawned for this swap. An absent cell or tile, an
    /// unsuitable pair or a failed spawn gives false, and nothing is stored.
    /// </summary>
    public bool LaunchPreSwapInitiatedEffect(Coords first, Coords second, ITileView? firstView, ITileView? secondView)
    {
        Grid? grid = _gameController.Grid;
        if (grid?.GetCell(first)?.Tile is not { } firstTile || grid.GetCell(second)?.Tile is not { } secondTile)
            return false;

        bool isFirstStronger = TileSpecialityHelper.TileSpecialityComparison(firstTile.Speciality, secondTile.Speciality);
        (Coords Coords, TileSpeciality Speciality, ITileView? View) propeller = (first, firstTile.Speciality, firstView);
        (Coords Coords, TileSpeciality Speciality, ITileView? View) other = (second, secondTile.Speciality, secondView);
        // The stronger tile goes into the propeller slot, whichever cell was named first. Swapping
        // a bomb at first with a propeller at second therefore gives the same result as the
        // reverse, provided that the comparison ranks the propeller higher.
        if (!isFirstStronger)
            (propeller, other) = (other, propeller);

        // Two propellers, or a propeller with a plain tile, are turned down here because the
        // partner must be a line breaker or a bomb.
        if (propeller.Speciality != TileSpeciality.Propeller
            || other.Speciality is not (TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker or TileSpeciality.Bomb))
            return false;

        // The views are cast with as, so a view that is not a TileView arrives as null and its
        // scale falls back to one.
        return LaunchPropellerCombo(
            propeller.Coords, other.Coords, other.Speciality, propeller.View as TileView, other.View as TileView);
    }

    public void StartFlightForPropellerCombo(
        Coords propeller,
        Coords other,
        Coords target,
        TrajectoryMultiplierDeterminer determiner,
        Action? onLaunched,
        Action onReached,
        int targetTileId)
    {
        var settings = _settings.GetSettingsForEffect<PropellerComboFlightEffectSettings>(FxType.PropellerComboFlight)!;

        // The simulation names the two as they stand after the swap.
        IPreSwapInitiatedEffect? launched = _preSwapInitialtedEffects.GetValueOrDefault(new(other, propeller));
        // The key was stored with the places before the swap. With the propeller at (2,3) and the
        // bomb at (3,3), it is ((2,3),(3,3)); the simulation then passes propeller (3,3) and other
        // (2,3), and turning them round gives the same key. InUse rejects an entry whose effect
        // has gone out of use in the meantime.
        if (launched is not PropellerComboEffect { Ctrl.InUse: true } combo)
        {
            // The hit at the target must come even if no flight can be shown.
            onLaunched?.Invoke();
            // Uses the shortest flight duration from the settings as the waiting time.
            Rx.Invoke(settings.FlightDurationMin, _ => onReached());
            return;
        }

        PlayHapticFeedback(ImpactPreset.MediumImpact, allowMultiple: false);
        SetAutoreleaseComponentTimer(combo.Ctrl.SceneObject, LongestComboSeconds);
        // Forget lets the flight run on without being awaited, so the code below runs before the
        // target is reached. The tile id is passed as a function, so the flight can ask which tile
        // is in a cell at that moment and compare it with targetTileId.
        combo.Ctrl.LaunchFlight(
            propeller,
            other,
            determiner,
            target,
            settings,
            onReached,
            _gridController,
            coords => _gameController.Grid?.GetCell(coords)?.Tile?.Id,
            targetTileId).Forget();
        AudioProxy.PlaySound("PropellerComboFly");
        onLaunched?.Invoke();
    }

    private bool LaunchPropellerCombo(
        Coords propeller, Coords other, TileSpeciality otherSpeciality, TileView? propellerView, TileView? otherView)
    {
        if (_rendererContainers.SpawnFx<PropellerComboFlightEffect>(FxType.PropellerComboFlight) is not { } effect)
            return false;

        // The effect sits halfway between the two cells, so that both pieces can turn round a
        // common centre.
        effect.Transform.LocalPosition =
            Flat((_gridController.ToLocalPosition(propeller) + _gridController.ToLocalPosition(other)) / 2);
        effect.LaunchRotation(
            TileSpeciality.Propeller,
            otherSpeciality,
            CardinalDirectionsHelper.GetCardinalDirectionFromCoords(propeller, other),
            _settings.GetSettingsForEffect<PropellerComboFlightEffectSettings>(FxType.PropellerComboFlight)!,
            Flat(_gridController.ToDisplacedWorldPosition(propeller.ToEngineVector2())),
            Flat(_gridController.ToDisplacedWorldPosition(other.ToEngineVector2())),
            propellerView?.GetSpecialRendererGlobalScale() ?? Vector3.One,
            otherView?.GetSpecialRendererGlobalScale() ?? Vector3.One);
        SetAutoreleaseComponentTimer(effect.SceneObject, LongestComboSeconds);
        // Keyed by the places before the swap, propeller first. The indexer overwrites an older
        // entry for the same pair, which Add would refuse with an exception.
        _preSwapInitialtedEffects[new PreSwapInitialtedEffectId(propeller, other)] = new PropellerComboEffect(effect);
        return true;
    }
}
