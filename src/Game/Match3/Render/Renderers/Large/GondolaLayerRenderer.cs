using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Logging;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>A boat of two cells that is rowed along its canal. It faces 0 right, 90 up, 180 left or 270 down.</summary>
public sealed class GondolaLayerRenderer : DelayedAppearLayerRenderer
{
    private const float CellsToMiddle = 0.5f;
    private const double TurnSeconds = 0.2;

    // In steps of a quarter turn.
    private static readonly string[] s_directions = ["right", "up", "left", "down"];

    private readonly AwaitedEnd _destroyEnd = new();

    [Authored]
    internal SkeletonView? _skeleton;

    [Authored]
    internal SceneObject? _waterFx;

    /// <summary>Seconds from the start of a stroke until the next animation.</summary>
    [Authored]
    internal float _idleDelay = 1;

    /// <summary>Seconds until the boat is gone after it has arrived.</summary>
    [Authored]
    internal float _celebrationDelay = 0.3f;

    /// <summary>The duration of a fast trip, in seconds.</summary>
    [Authored]
    internal float _gondolaSpeedNormal = 1;

    /// <summary>The duration of any other trip, in seconds for each point of its path.</summary>
    [Authored]
    internal float _gondolaBaseSpeedMultiplier = 0.25f;

    /// <summary>The maximum duration of a trip, in seconds.</summary>
    [Authored]
    internal float _gondolaMaxSpeedLimit = 3;

    [Authored]
    internal string _preview = "board/board-right-idle";

    private int _currentOrientation;

    public void SetupGondola(int orientation)
    {
        Show(isThere: true);
        _currentOrientation = orientation;
        if (Content is { } content)
            content.AnchoredPosition = MiddleOf(orientation);

        _skeleton?.Play(ClipOf(orientation, "idle"), loops: true);
    }

    /// <summary>Moves the boat along the path, and calls back at the end.</summary>
    public void MoveGondola(
        Transform rectangle,
        List<Vector3> path,
        GondolaRide ride,
        IFxRenderer fxRenderer,
        Action? callback)
    {
        float seconds = ride.IsFast
            ? _gondolaSpeedNormal
            : Math.Min(_gondolaBaseSpeedMultiplier * path.Count, _gondolaMaxSpeedLimit);
        var end = new AwaitedEnd();
        end.Begin(() => Report(callback));
        path[0] = rectangle.LocalPosition;
        rectangle
            .LocalMoveAlong(path, seconds, PathKind.Straight, point =>
            {
                Row(ride.Orientations[Math.Min(point, ride.Orientations.Count - 1)], ride.IsGoalCollected);
                if (ride.IsGoalCollected && point == path.Count - 2)
                    fxRenderer.PlayGondolaFlagAnimation(ride.Goal);
            })
            .WhenStopped(end.Come);
        fxRenderer.PlayHapticSequence(ImpactPreset.LightImpact, path.Count - 1, seconds);
    }

    public void PlayDestroy(Action? onDone)
    {
        _destroyEnd.Begin(onDone);
        InvokeWhileShown(_celebrationDelay, () =>
        {
            Show(isThere: false);
            _destroyEnd.Come();
        });
    }

    public override void PlayPreview()
    {
        if (Content is { } content)
            content.AnchoredPosition = Vector2.Zero;

        _skeleton?.Play(_preview, loops: true);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _destroyEnd.Come();
    }

    private static string ClipOf(int orientation, string deed) => $"charAnim/{NameOf(orientation)}-{deed}";

    private static string NameOf(int orientation) => s_directions[((orientation / 90 % 4) + 4) % 4];

    /// <summary>Returns the boat's centre, which lies between its cell and the one behind it.</summary>
    private static Vector2 MiddleOf(int orientation)
    {
        (float sin, float cos) = MathF.SinCos(orientation * MathF.PI / 180);
        return new Vector2(cos, sin) * CellsToMiddle * TileArt.Cell;
    }

    private static void Report(Action? callback)
    {
        try
        {
            callback?.Invoke();
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.General, $"Exception in Move Gondola {failure.Message} Stack: {failure.StackTrace}");
        }
    }

    private void Row(int orientation, bool won)
    {
        int before = _currentOrientation;
        _currentOrientation = orientation;
        AudioProxy.PlaySound("GondolaPaddle");

        // A boat that goes back has no clip for it, and simply rows the other way.
        bool isQuarterTurn = before != orientation && (before - orientation) % 180 != 0;
        _skeleton?.Play(isQuarterTurn ? $"{NameOf(before)}-{NameOf(orientation)}" : ClipOf(orientation, "rowing"), loops: false);
        _skeleton?.Queue(ClipOf(orientation, won ? "victory" : "idle"), loops: !won, _idleDelay);
        if (before != orientation && Content is { } content)
            content.AnchoredMoveTo(MiddleOf(orientation), TurnSeconds);
    }

    private void Show(bool isThere)
    {
        _skeleton?.SceneObject.SetActive(isThere);
        _waterFx?.SetActive(isThere);
    }
}
