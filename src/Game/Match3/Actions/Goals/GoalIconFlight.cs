/*
 * Prepares icon flights and hands them to the shared animator. `Launch` looks up the authored
 * flight for a tile asset, converts both ends to world positions, and lets `Describe` build the
 * settings with durations scaled by distance. It then adds the callbacks that create the flying
 * object and report its arrival. `LoadIcon` supplies the icon, which may be null.
 */
using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Goals;
using Tilewind.Match3.Render.Playback;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Effects;

namespace Tilewind.Match3.Actions.Goals;

/// <summary>Flies icons over the board, to a tile that spawns them or counts them.</summary>
internal static class GoalIconFlight
{
    /// <summary>The distance for which the authored durations are meant, in screen units.</summary>
    private const float NormalDistance = 250;

    /// <summary>Loads the icon of a TNT's or tuk-tuk's target. The count continues if there is none.</summary>
    public static async Task<Sprite?> LoadIcon(PlaySimulationActionProxy proxy, TntTargetType target, TileKinds kind)
    {
        try
        {
            // The await must stay inside the try: returning the task itself would let a later
            // failure bypass the catch.
            return await proxy.TileResourceSelector.GetTntTargetGoalSpriteAsync(target, kind, proxy.TilesResources);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            // A failed load is logged and becomes a null icon, whereas cancellation passes through
            // to the caller.
            QzvDebug.LogError(LogCat.Match3, $"No goal icon for {target} {kind}: {failure}");
            return null;
        }
    }

    /// <summary>Flies an icon from a cell to a point on the board. The duration depends on the distance.</summary>
    public static void Launch(
        PlaySimulationActionProxy proxy,
        TileAsset asset,
        Sprite? icon,
        Coords source,
        Vector2 target,
        Action onArrived)
    {
        (FxType fxType, GoalIconFlySettingsAsset? flight) = proxy.TileResourceSelector.GetAppearFlySettings(asset);
        if (flight is null)
        {
            // Without an authored flight the arrival is reported before `Launch` returns, so
            // callers must be ready for an immediate callback.
            onArrived();
            return;
        }

        // The source is a cell and is first turned into a local position; the target already is
        // one.
        Vector2 from = ToWorld(proxy, proxy.GridController.ToDisplacedLocalPosition(source));
        Vector2 to = ToWorld(proxy, target);
        // This is a factor, not a length: 500 units give 2 and double both segment durations,
        // while 125 units give 0.5 and halve them.
        float distance = Vector2.Distance(from, to) / NormalDistance;

        GoalIconFlySettings settings = Describe(proxy, flight, from, to, distance);
        // The start delay is not scaled. With a delay of 0.2, authored parts of 0.3 and 0.5 and a
        // factor of 2, the total is 0.2 + 0.6 + 1.0 = 1.8 seconds.
        float total = flight.StartDelay + settings.flightDurationFirstSegment + settings.flightDurationSecondSegment;
        // `Describe` leaves this and the arrival callback unset, so both must be assigned before
        // the launch.
        settings.factoryMethod = () =>
        {
            SceneObject? fx = proxy.FXRenderer.SpawnFx(fxType);
            // The object may fail to spawn or may have no icon component; the icon is then
            // skipped. Inactive children are searched too.
            fx?.GetInChildren<IIconFx>(includeInactive: true)?.SetData(icon, proxy.TilesResources.CellSize);
            ScaleAndShade(proxy, fx, flight, total);
            return fx;
        };
        settings.onTargetReachedCallback = _ =>
        {
            if (flight.HapticPreset != ImpactPreset.None)
                proxy.FXRenderer.PlayHapticFeedback(flight.HapticPreset, allowMultiple: true);

            // The caller's callback runs whether or not the flight has a haptic preset.
            onArrived();
        };

        GoalIconFlyAnimator.Instance.Launch(settings);
    }

    /// <summary>Returns the authored flight, with its duration scaled by the length.</summary>
    public static GoalIconFlySettings Describe(
        PlaySimulationActionProxy proxy,
        GoalIconFlySettingsAsset flight,
        Vector2 from,
        Vector2 to,
        float length = 1) => new()
    {
        fromPos = from,
        midPos = flight.IsMiddlePointInCenterOfScreen
            ? proxy.GridController.GetCenterPosition()
            : from + flight.OffsetOn(proxy.GridController),
        toPos = to,
        startDelay = flight.StartDelay,
        flightDuration = length * flight.DurationFirstPart,
        flightDurationFirstSegment = length * flight.DurationFirstPart,
        flightDurationSecondSegment = length * flight.DurationSecondPart,
        motionFirstSegment = flight.StartAnimCurve,
        motionSecondSegment = flight.EndAnimCurve,
        motionSecondaryX = flight.ParalelMotionXCurve,
        motionSecondaryY = flight.ParalelMotionYCurve,
        motionSecondSecondaryX = flight.ParalelSecondMotionXCurve,
        motionSecondSecondaryY = flight.ParalelSecondMotionYCurve,
        startSoundDelay = flight.SoundDelay,
        startSoundUid = flight.StartSoundUid,
        releaseMethod = proxy.FXRenderer.ReleaseFx,
    };

    /// <summary>Animates the scale of the flying object, and of its shadow if it has one.</summary>
    public static void ScaleAndShade(
        PlaySimulationActionProxy proxy,
        SceneObject? fx,
        GoalIconFlySettingsAsset flight,
        float seconds)
    {
        if (fx is null)
            return;

        // The scale and the shadow run over the same time, which `Launch` sets to the whole flight
        // including its start delay.
        flight.TweenScale(fx.Transform, seconds);
        if (flight.UseShadow)
            proxy.FXRenderer.SpawnFlyShadow(fx.Transform, seconds, flight.ShadowOffset, flight.ScaleCurve);
    }

    private static Vector2 ToWorld(PlaySimulationActionProxy proxy, Vector2 local)
    {
        // The board lies at depth 0 in local space, and the world depth is dropped because flights
        // are planned in two dimensions.
        Vector3 world = proxy.GridController.Transform.ToWorld(new Vector3(local, 0));
        return new Vector2(world.X, world.Y);
    }
}
