using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Renderers.Specials;

namespace Tilewind.Match3.Render.Effects.Flights;

/// <summary>A propeller on its way to the tile that it hits.</summary>
public sealed class PropellerFlightEffect : ActivePoolItem
{
    private const string FlightIntro = "FlightIntro";
    private const string DestroyTrigger = "DestroyTrigger";
    private const int StraightColumns = 2;
    private const int LastOfThree = 2;

    // The side to which the last flight from each cell bent. Flights from the same cell alternate.
    private static readonly ProcessValue<Dictionary<Coords, int>> s_coordToMultiplierMap =
        ProcessValue<Dictionary<Coords, int>>.MadeBy(static () => []);

    [Authored]
    internal Animator? _animator;

    [Authored]
    internal PropellerLayerRenderer? _propellerRenderer;

    private Tween? _tweener;
    private Action? _callback;

    /// <summary>Returns the path as points in the board's local space.</summary>
    /// <param name="source">The cell that it leaves.</param>
    /// <param name="target">The cell that it hits.</param>
    /// <param name="comboIndex">Which of three it is; -1 for a single one.</param>
    /// <param name="sourcePosition">The place of the cell that it leaves.</param>
    /// <param name="targetPosition">The place that it hits.</param>
    /// <param name="cellSize">The size of a cell.</param>
    /// <param name="determiner">Keeps the way over the board.</param>
    /// <param name="settings">How far the way bends.</param>
    /// <param name="map">To which side the last flight of each cell bent.</param>
    public static Vector3[] GetPropellerEffectPath(
        Coords source,
        Coords target,
        int comboIndex,
        Vector2 sourcePosition,
        Vector2 targetPosition,
        Vector2 cellSize,
        TrajectoryMultiplierDeterminer determiner,
        PropellerEffectSettings settings,
        Dictionary<Coords, int>? map = null)
    {
        float bend = settings.PerpPercent * GetPerpPercentDeterminer(source, target, determiner, map);
        if (comboIndex != -1)
            bend *= comboIndex / 3f;

        Vector3[] path = PathFactory.GetCircPath(sourcePosition, targetPosition, bend);

        // The region is in cells and the way in units of the board, so all but the shortest ways bend by one cell.
        if (!Array.Exists(path, point => determiner.IsPointOutsideBoardRegion(point.ToXY(), marginX: 2, marginY: 0)))
            return path;

        float oneCell = cellSize.X / (0.5f * Vector2.Distance(sourcePosition, targetPosition));
        return PathFactory.GetCircPath(sourcePosition, targetPosition, bend >= 0 ? oneCell : -oneCell);
    }

    /// <summary>Returns the side to which the path bends: 1 or -1.</summary>
    public static int GetPerpPercentDeterminer(
        Coords source,
        Coords target,
        TrajectoryMultiplierDeterminer determiner,
        Dictionary<Coords, int>? map = null)
    {
        int multiplier = Math.Abs(source.X - target.X) <= StraightColumns ? determiner.GetTrajectoryMultiplier(source.X) : 0;
        if (multiplier != 0)
            return target.Y < source.Y ? -multiplier : multiplier;

        map ??= [];
        return map[source] = -map.GetValueOrDefault(source, -1);
    }

    public void Launch(
        Coords source,
        Coords target,
        int comboIndex,
        TrajectoryMultiplierDeterminer determiner,
        PropellerEffectSettings settings,
        Action callback,
        Vector2 sourcePosition,
        Vector2 targetPosition,
        Vector2 cellSize,
        float duration,
        Vector3 spriteRescale)
    {
        _callback = callback;
        if (_propellerRenderer is not null)
            _propellerRenderer.Transform.LocalScale = spriteRescale;

        _animator?.Play(FlightIntro);
        _propellerRenderer?.PlayFlight();
        Transform.LocalPosition = new Vector3(sourcePosition, 0);
        if (comboIndex == LastOfThree)
            duration += settings.ThirdPropellerDelay;

        Transform.ScaleTo(settings.TargetScale, duration).WithEase(settings.ScaleEase).OwnedBy(this);
        Vector3[] path = GetPropellerEffectPath(
            source,
            target,
            comboIndex,
            sourcePosition,
            targetPosition,
            cellSize,
            determiner,
            settings,
            s_coordToMultiplierMap.Value);
        _tweener = Transform.LocalMoveAlong(path, duration, PathKind.Smooth).WithEase(settings.Ease).WhenDone(CompleteAction);
    }

    public override void OnRelease()
    {
        if (Destroyed)
            return;

        _tweener?.Stop();
        this.StopTweens();
        _callback = null;
        Transform.LocalScale = Vector3.One;
        _animator?.PlayMain();
        _propellerRenderer?.ResetSkeleton();
        base.OnRelease();
    }

    private void CompleteAction()
    {
        Action? callback = _callback;
        _callback = null;
        callback?.Invoke();
        _propellerRenderer?.PlayDestroy();
        _animator?.SetTrigger(DestroyTrigger);
        SceneObject.Release();
    }
}
