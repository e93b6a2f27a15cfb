/*
 * Moves an object along a straight line in fixed steps. BoardObjectBase.Tick calls Update, which
 * waits out the anticipation, then accelerates, moves and deletes the markers that are now
 * overlapped or passed. SpawnView fetches the effect whose area decides the overlap; without an
 * effect only Passed counts. When the flight ends, the view is released at once, and AfterDeleted
 * later deletes the markers that are still left.
 */
using System.Numerics;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Playback;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render.BoardObjects;

/// <summary>Flies straight over the board and deletes the markers of the cells that it reaches.</summary>
public sealed class Mover(int id, BoardObjectKind kind, int effectId, MoverCourse course, List<IBoardObject> targets)
    : BoardObjectBase(id, kind, effectId, course.Start)
{
    /// <summary>Seconds after which it has left every board.</summary>
    public const float LifeTime = 4;

    private const float Nearly = 0.00001f;

    private readonly Vector2 _direction = course.Direction;
    private float _speed = course.Speed;
    private float _timer = LifeTime;
    private float _anticipation = course.AnticipationDelay;

    // A booster comes from outside, so it is felt on its first cell too.
    private Coords _currentCoords = kind == BoardObjectKind.DirectionalBooster ? Coords.OutOfGrid : new Coords(course.Start);
    private SceneObject? _view;
    private IMoverEffect? _effect;

    /// <summary>
    /// While this holds, the object neither moves nor hits anything, and its lifetime does not run.
    /// </summary>
    private bool IsWaitingToStart => _anticipation > 0;

    public override void SpawnView(RendererContainers containers)
    {
        _effect = containers.SpawnFx<IMoverEffect>(course.Effect);
        // The scene object can be reached only if the effect is a Component. Otherwise there is no
        // view, and the effect is not initialised.
        _view = (_effect as Component)?.SceneObject;
        if (_view is null)
            return;

        _effect!.Init(_direction, course.Color);
        _view.Transform.LocalScale = Vector3.One;
    }

    public override void UpdateView(PlaySimulationActionProxy proxy, bool isSpawnView)
    {
        if (_view.IsAlive())
            _view.Transform.Position = new Vector3(proxy.GridController.ToDisplacedWorldPosition(Position), 0);
    }

    public override void AfterDeleted(PlaySimulationActionProxy proxy)
    {
        // Markers made without a lifetime would stay on the board for good if the flight ended
        // before reaching them.
        foreach (IBoardObject target in targets)
        {
            if (!target.Deleted)
                target.Delete(proxy);
        }
    }

    public override bool OverlappedOrPassed(Coords coords, PlaySimulationActionProxy proxy) =>
        !IsWaitingToStart && (Overlaps(coords, proxy) || Passed(coords));

    protected override void Update(float deltaTime, PlaySimulationActionProxy proxy)
    {
        if (IsWaitingToStart)
        {
            _anticipation -= deltaTime;
            return;
        }

        // The absolute value makes a negative acceleration speed the object up as well. The speed
        // changes before the move: with speed 10, acceleration -20 and a step of 0.02 it becomes
        // 10.4, and the object moves 0.208 cells.
        _speed += MathF.Abs(course.Acceleration * deltaTime);
        Position += _direction * _speed * deltaTime;
        KnockOnNewCell(proxy);

        _timer -= deltaTime;
        if (_timer <= 0)
        {
            // The markers are not checked in this step; AfterDeleted takes care of the rest.
            Delete(proxy);
            return;
        }

        foreach (IBoardObject target in targets)
        {
            // Passed stays true for the cells behind the object, so without the check for Deleted
            // their markers would be deleted again in each step.
            if (!target.Deleted && OverlappedOrPassed(target.Coords, proxy))
                target.Delete(proxy);
        }
    }

    protected override void ReleaseView(PlaySimulationActionProxy proxy)
    {
        if (_view.IsAlive())
            _view.Release();

        _view = null;
        _effect = null;
    }

    private void KnockOnNewCell(PlaySimulationActionProxy proxy)
    {
        Coords under = new(Position);
        // Places without a cell do not replace the last cell, so a gap in the board gives no
        // impulse.
        if (under == _currentCoords || proxy.GameController.Grid?.GetCell(under) is null)
            return;

        _currentCoords = under;
        proxy.Vibrations.PlayHaptic(ImpactPreset.LightImpact, allowMultiple: false);
    }

    /// <summary>Whether the effect covers the nearest point of the cell's tile.</summary>
    private bool Overlaps(Coords coords, PlaySimulationActionProxy proxy)
    {
        if (_effect is null)
            return false;

        Vector2 center = coords.ToEngineVector2();
        Vector2 way = Position - center;
        float length = way.Length();
        // The probe is the point of the tile's circle nearest to the object: for the centre (3,
        // 3), the object at (5, 3) and a radius of 0.4 it is (3.4, 3). Right on the centre the way
        // has almost no length to divide by, so the centre itself is used.
        Vector2 probe = length < Nearly ? center : center + (way / length * proxy.Settings.TileCollisionRadius);
        return _effect.OverlapPoint(proxy.GridController.ToDisplacedWorldPosition(probe));
    }

    /// <summary>
    /// Catches cells that a long step jumped over. A flight to the right from (3, 0) passes (5, 0)
    /// once X reaches 5, but not (1, 0), which lies behind the start; the start cell counts as
    /// passed at once. Only the distance along the direction is compared, so ask only about cells
    /// on the line of flight.
    /// </summary>
    private bool Passed(Coords coords)
    {
        Vector2 center = coords.ToEngineVector2();
        Vector2 way = center - StartPosition;
        if (way != Vector2.Zero && Vector2.Dot(_direction, way) <= 0)
            return false;

        return Vector2.Dot(Position, _direction) >= Vector2.Dot(center, _direction);
    }
}
