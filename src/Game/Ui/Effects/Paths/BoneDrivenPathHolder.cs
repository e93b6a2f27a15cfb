using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Effects.Paths;

/// <summary>
/// A path that a clip draws: its moving part goes from (0, 0) to (1, 0) by any detour, and the holder lays that way between two
/// points of the world.
/// </summary>
public sealed class BoneDrivenPathHolder : QzvComponent, ITransformDrivenPathHolder
{
    /// <summary>Empty for a path that only its owner uses.</summary>
    [Authored]
    internal string _transformDrivenPathUid = "";

    /// <summary>The holder registers under its uid when it is created. Pooled holders do not.</summary>
    [Authored]
    internal bool _standalone = true;

    /// <summary>Whether each flight uses the ends of the first one, unless it has a start of its own.</summary>
    [Authored]
    internal bool _resetToDefaultPosition;

    /// <summary>The default start of the path. It must not be a child of the holder.</summary>
    [Authored]
    internal Transform? _startPosition;

    /// <summary>The default end of the path. It must not be a child of the holder.</summary>
    [Authored]
    internal Transform? _endPosition;

    [Authored]
    internal Animator _path = null!;

    [Authored]
    internal string _animationName = "Path";

    /// <summary>The moving part.</summary>
    [Authored]
    internal Transform _targetBone = null!;

    private Tween? _flight;
    private Vector3? _start;
    private Vector3? _end;
    private (Vector3 Start, Vector3 End)? _defaultPositions;

    /// <summary>Raised once when this flight ends.</summary>
    public event Action? Completed;

    public event Action<BoneDrivenPathHolder>? Finished;

    public string PathUid => _transformDrivenPathUid;

    private Vector3 StartPosition => _start ?? (_startPosition.OrNull() ?? Transform).Position;

    private Vector3 EndPosition => _end ?? (_endPosition.OrNull() ?? Transform).Position;

    /// <summary>Puts the moving part back at the start of the path.</summary>
    public void Init()
    {
        _path.Rebind();
        _targetBone.LocalPosition = Vector3.Zero;
    }

    public void SetPositions(Vector3 start, Vector3 end)
    {
        Init();
        Lay(start, end);
    }

    public void SetStartPosition(Vector3 start) => Lay(start, EndPosition);

    public void SetEndPosition(Vector3 end) => Lay(StartPosition, end);

    public FollowingTransform GetFollowingTransformFromStartPosition(Vector3? startPosition = null)
    {
        (Vector3 start, Vector3 end) = (StartPosition, EndPosition);
        if (_resetToDefaultPosition)
            (start, end) = _defaultPositions ??= (start, end);

        Lay(startPosition ?? start, end);
        return new FollowingTransform(_targetBone, Begin, End);
    }

    public Vector3[] GetWaypointPositions() => [StartPosition, _targetBone.Position, EndPosition];

    protected override void OnCreated()
    {
        if (_standalone && PathUid.Length > 0)
            TransformDrivenPathsRegister.Add(this);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        TransformDrivenPathsRegister.Remove(this);
    }

    private void Lay(Vector3 start, Vector3 end)
    {
        (_start, _end) = (start, end);
        Vector3 way = end - start;
        Transform.Position = start;
        Transform.Angle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
        float parentScale = Transform.Parent?.WorldScale.X ?? 1;
        Transform.LocalScale = new Vector3(way.Length() / parentScale);
    }

    private void Begin(float duration)
    {
        SceneObject.SetActive(true);
        Init();

        // A switch holds the last pose of its clip, so the moving part stays at the end until the flight is finished.
        _path.SetSwitch(_animationName, on: true);
        _path.Speed = _path.LengthOf(_animationName) / duration;
        _path.Advance(0);
        _flight?.Stop();
        _flight = Tweens.Delay(duration, Complete);
    }

    private void Complete()
    {
        Action? completed = Completed;
        Completed = null;
        completed?.Invoke();
    }

    private void End()
    {
        _flight?.Stop();
        SceneObject.SetActive(false);
        Finished?.Invoke(this);
    }
}
