/*
 * Sends the spinning pair to its target and releases the effect on arrival. LaunchFlight first
 * compares the tile at the target with the expected one; if they differ, HoverOver circles the
 * board while WaitForTile polls the cell. The flight then starts from wherever the effect is by
 * that time. Its tweens are kept in _tweens so that they can be stopped together.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;
using Tilewind.Core.Routines;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;

namespace Tilewind.Match3.Render.Effects.Flights;

public sealed partial class PropellerComboFlightEffect
{
    private const float LongestHoverSeconds = 3;
    private const float LapSeconds = 5;

    /// <summary>
    /// Flies to the target; where the tile that it is meant for has not arrived yet, it circles over the board for a while.
    /// </summary>
    public async Task LaunchFlight(
        Coords propeller,
        Coords other,
        TrajectoryMultiplierDeterminer determiner,
        Coords target,
        PropellerComboFlightEffectSettings settings,
        Action reached,
        IGridController gridController,
        Func<Coords, int?> tileIdAt,
        int targetTileId)
    {
        _callback = reached;
        // Waits only for a known tile: an id of 0 or an empty cell starts the flight at once,
        // while an expected 42 with 17 still in the cell makes it circle.
        bool hasHovered = targetTileId != 0 && tileIdAt(target) is { } shown && shown != targetTileId;
        if (hasHovered)
        {
            Tween hover = HoverOver(gridController);
            await WaitForTile(target, tileIdAt, targetTileId);
            hover.Stop();
            if (Destroyed || _callback is null)
                return;
        }

        _tweens.Add(Rx.Invoke(settings.IntroTime / 2, _ =>
        {
            _leftRenderer?.PlayFlight();
            _rightRenderer?.PlayFlight();
        }));

        int side = determiner.GetTrajectoryMultiplier(propeller.X, other.X);
        // The side limits the random bend. With a PerpPercent of 0.3, a positive side gives 0 to
        // 0.3, a negative one -0.3 to 0, and zero the full range from -0.3 to 0.3.
        float bend = ShowRandom.Between(side > 0 ? 0 : -settings.PerpPercent, side < 0 ? 0 : settings.PerpPercent);
        float duration = settings.GetFlightDuration(Vector2.Distance(propeller.ToEngineVector2(), target.ToEngineVector2()));
        _tweens.Add(Rx.Invoke(duration, _ => Array.ForEach(AllTransforms, Hide)));

        Vector2 start = Transform.LocalPosition.ToXY();
        // A target outside the grid has no place to fly to, so the path ends where it starts.
        Vector2 end = target == Coords.OutOfGrid ? start : gridController.ToLocalPosition(target);
        Tween flight = Transform.LocalMoveAlong(PathFactory.GetCircPath(start, end, bend), duration).WhenDone(CompleteAction);
        _tweens.Add(hasHovered ? flight.WithEase(Ease.Linear) : flight.WithEase(settings.Ease));
    }

    private void CompleteAction() => SceneObject.Release();

    private Tween HoverOver(IGridController gridController)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        if (gridController.Transform is UiRect board)
            board.GetWorldCorners(corners);

        foreach (ref Vector3 corner in corners)
            corner.Z = Transform.Position.Z;

        Tween hover = Transform.MoveAlong(corners.ToArray(), LapSeconds).WithEase(Ease.Linear).Repeat(-1);
        _tweens.Add(hover);
        return hover;
    }

    private async Task WaitForTile(Coords target, Func<Coords, int?> tileIdAt, int targetTileId)
    {
        double end = GameLoop.Current.Now + LongestHoverSeconds;
        try
        {
            // Also ends when the cell becomes empty or the time is up, so a tile that does not
            // arrive cannot hold the flight back for good.
            await Frames.Until(
                () => tileIdAt(target) is not { } shown || shown == targetTileId || GameLoop.Current.Now >= end,
                ActiveToken);
        }
        catch (OperationCanceledException)
        {
            // It was taken back while it hovered.
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.Match3, failure.ToString());
        }
    }
}
