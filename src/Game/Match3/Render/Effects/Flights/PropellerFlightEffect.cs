using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Renderers.Specials;
using Tilewind.Match3.Render.Resources;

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
    /// <param name="flight">What flies where.</param>
    /// <param name="start">The place of the cell that it leaves.</param>
    /// <param name="end">The place that it hits.</param>
    /// <param name="cellSize">The size of a cell.</param>
    /// <param name="settings">How far the way bends.</param>
    /// <param name="map">To which side the last flight of each cell bent.</param>
    public static Vector3[] GetPropellerEffectPath(
        PropellerFlight flight,
        Vector2 start,
        Vector2 end,
        Vector2 cellSize,
        PropellerEffectSettings settings,
        Dictionary<Coords, int>? map = null)
    {
        TrajectoryMultiplierDeterminer determiner = flight.Determiner;
        float bend = settings.PerpPercent * GetPerpPercentDeterminer(flight.Source, flight.Target, determiner, map);
        if (flight.ComboIndex != -1)
            bend *= flight.ComboIndex / 3f;

        Vector3[] path = PathFactory.GetCircPath(start, end, bend);

        // The region is in cells and the way in units of the board, so all but the shortest ways bend by one cell.
        if (!Array.Exists(path, point => determiner.IsPointOutsideBoardRegion(point.ToXY(), marginX: 2, marginY: 0)))
            return path;

        float oneCell = cellSize.X / (0.5f * Vector2.Distance(start, end));
        return PathFactory.GetCircPath(start, end, bend >= 0 ? oneCell : -oneCell);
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
        PropellerFlight flight,
        PropellerEffectSettings settings,
        IGridController gridController,
        TilesResources tilesResources,
        Action callback)
    {
        _callback = callback;
        if (_propellerRenderer is not null)
            _propellerRenderer.Transform.LocalScale = tilesResources.TileLayerSpriteRescale;

        _animator?.Play(FlightIntro);
        _propellerRenderer?.PlayFlight();
        Vector2 start = gridController.ToLocalPosition(flight.Source);
        Vector2 end = gridController.ToLocalPosition(flight.TargetPoint);
        Transform.LocalPosition = new Vector3(start, 0);
        float duration = flight.Duration;
        if (flight.ComboIndex == LastOfThree)
            duration += settings.ThirdPropellerDelay;

        Transform.ScaleTo(settings.TargetScale, duration).WithEase(settings.ScaleEase).OwnedBy(this);
        Vector3[] path =
            GetPropellerEffectPath(flight, start, end, tilesResources.CellSize, settings, s_coordToMultiplierMap.Value);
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
