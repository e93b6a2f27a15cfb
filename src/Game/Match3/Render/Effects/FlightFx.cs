/*
 * Starts flights over the board and tells the caller when they are launched and when they arrive.
 * If no effect can be spawned, a timer calls onReached instead, so the game's hit does not depend
 * on the picture. A propeller combination takes two steps: LaunchPreSwapInitiatedEffect starts the
 * spin before the swap and stores the effect under its two cells, and StartFlightForPropellerCombo
 * later finds it there and sends it to the target.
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

/// <summary>The flights of propellers and fireworks.</summary>
internal sealed class FlightFx(FxStage stage)
{
    // Releases a combination that keeps spinning because it found no target to fly to.
    private const float LongestComboSeconds = 10;

    /// <summary>
    /// Combinations keyed by the cells of the propeller and its partner before the swap. An entry
    /// stays after its effect has been released, so a reader must check InUse first.
    /// </summary>
    private readonly Dictionary<PreSwapInitialtedEffectId, IPreSwapInitiatedEffect> _preSwapInitialtedEffects = [];

    public void SpawnPropellerFlight(PropellerFlight flight, Action? onLaunched, Action onReached)
    {
        stage.PlayHapticFeedback(ImpactPreset.MediumImpact, allowMultiple: false);
        PropellerEffectSettings settings = stage.Settings.GetSettingsForEffect<PropellerEffectSettings>(FxType.PropellerFlight)!;
        if (stage.Containers.SpawnFx<PropellerFlightEffect>(FxType.PropellerFlight) is { } effect)
        {
            effect.Launch(flight, settings, stage.GridController, stage.TilesResources, onReached);
            SpawnFlyShadow(effect.Transform, flight.Duration, settings.ShadowDistance, settings.ScaleEase);
        }
        else
        {
            // Takes as long as the flight would have taken, so the hit keeps its time.
            Rx.Invoke(flight.Duration, _ => onReached());
        }

        onLaunched?.Invoke();
    }

    public void SpawnFlyShadow(Transform followed, float duration, Vector3 offset, Curve? scaleCurve) =>
        stage.Containers.SpawnFx<PropellerFlightShadowEffect>(FxType.PropellerFlightShadow)
            ?.LaunchFollowTransform(followed, duration, stage.TilesResources.TileLayerSpriteRescale, offset, scaleCurve);

    public void SpawnFireWorksFlight(
        Vector2 start,
        Vector2 end,
        float duration,
        FireWorksEffectSettings settings,
        Action? onLaunched,
        Action onReached)
    {
        if (stage.Containers.SpawnFx<FireWorksFlightEffect>(FxType.FireWorksFlight) is { } effect)
            effect.Launch(start, end, duration, stage.GameController.Grid?.Width ?? 1, stage.GridController, settings, onReached);
        else
            Rx.Invoke(duration, _ => onReached());

        onLaunched?.Invoke();
    }

    /// <summary>
    /// Returns true only if a spin has been started. It is false when either cell has no tile, when
    /// the pair is not a propeller with a line breaker or a bomb, and when no effect can be
    /// spawned.
    /// </summary>
    public bool LaunchPreSwapInitiatedEffect(Coords first, Coords second, ITileView? firstView, ITileView? secondView)
    {
        Grid? grid = stage.GameController.Grid;
        if (grid?.GetCell(first)?.Tile is not { } firstTile || grid.GetCell(second)?.Tile is not { } secondTile)
            return false;

        bool isFirstStronger = TileSpecialityHelper.TileSpecialityComparison(firstTile.Speciality, secondTile.Speciality);
        (Coords Coords, TileSpeciality Speciality, ITileView? View) propeller = (first, firstTile.Speciality, firstView);
        (Coords Coords, TileSpeciality Speciality, ITileView? View) other = (second, secondTile.Speciality, secondView);
        // The check below accepts a pair only if the comparison ranks the propeller above its
        // partner. Ordering them first makes it cover both directions of the swap.
        if (!isFirstStronger)
            (propeller, other) = (other, propeller);

        if (propeller.Speciality != TileSpeciality.Propeller
            || other.Speciality is not (TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker or TileSpeciality.Bomb))
            return false;

        return LaunchPropellerCombo(
            propeller.Coords, other.Coords, other.Speciality, propeller.View as TileView, other.View as TileView);
    }

    /// <summary>
    /// Finds the spin by exchanging the two cells. A propeller at (2,3) and a bomb at (3,3) are
    /// stored as (2,3), (3,3); after the swap the flight names the propeller at (3,3) and the other
    /// at (2,3), so Other followed by Propeller gives the stored key again.
    /// </summary>
    public void StartFlightForPropellerCombo(PropellerComboFlight flight, Action? onLaunched, Action onReached)
    {
        var settings = stage.Settings.GetSettingsForEffect<PropellerComboFlightEffectSettings>(FxType.PropellerComboFlight)!;

        // The simulation names the two as they stand after the swap.
        IPreSwapInitiatedEffect? launched = _preSwapInitialtedEffects.GetValueOrDefault(new(flight.Other, flight.Propeller));
        if (launched is not PropellerComboEffect { Ctrl.InUse: true } combo)
        {
            // The hit at the target must come even if no flight can be shown.
            onLaunched?.Invoke();
            Rx.Invoke(settings.FlightDurationMin, _ => onReached());
            return;
        }

        stage.PlayHapticFeedback(ImpactPreset.MediumImpact, allowMultiple: false);
        stage.SetAutoreleaseComponentTimer(combo.Ctrl.SceneObject, LongestComboSeconds);
        // The effect calls onReached from its release. The task is not awaited, so onLaunched
        // below does not wait for an effect that still circles.
        combo.Ctrl.LaunchFlight(
            flight,
            settings,
            stage.GridController,
            coords => stage.GameController.Grid?.GetCell(coords)?.Tile?.Id,
            onReached).Forget();
        AudioProxy.PlaySound("PropellerComboFly");
        onLaunched?.Invoke();
    }

    private bool LaunchPropellerCombo(
        Coords propeller, Coords other, TileSpeciality otherSpeciality, TileView? propellerView, TileView? otherView)
    {
        if (stage.Containers.SpawnFx<PropellerComboFlightEffect>(FxType.PropellerComboFlight) is not { } effect)
            return false;

        // Centres the effect between the two cells: with local X 100 and 200 it stands at 150. The
        // pieces themselves are placed in world space afterwards.
        effect.Transform.LocalPosition =
            FxStage.Flat((stage.GridController.ToLocalPosition(propeller) + stage.GridController.ToLocalPosition(other)) / 2);
        effect.LaunchRotation(
            MakePiece(TileSpeciality.Propeller, propeller, propellerView),
            MakePiece(otherSpeciality, other, otherView),
            CardinalDirectionsHelper.GetCardinalDirectionFromCoords(propeller, other),
            stage.Settings.GetSettingsForEffect<PropellerComboFlightEffectSettings>(FxType.PropellerComboFlight)!);
        stage.SetAutoreleaseComponentTimer(effect.SceneObject, LongestComboSeconds);
        _preSwapInitialtedEffects[new PreSwapInitialtedEffectId(propeller, other)] = new PropellerComboEffect(effect);
        return true;
    }

    /// <summary>
    /// Takes the scale of the tile's own picture, so that the piece can replace it at the same
    /// size; without a tile view the scale is 1.
    /// </summary>
    private ComboPiece MakePiece(TileSpeciality speciality, Coords coords, TileView? view) => new(
        speciality,
        FxStage.Flat(stage.GridController.ToDisplacedWorldPosition(coords.ToEngineVector2())),
        view?.GetSpecialRendererGlobalScale() ?? Vector3.One);
}
