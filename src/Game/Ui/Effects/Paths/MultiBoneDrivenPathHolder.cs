using System.Collections;
using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Effects.Paths;

/// <summary>A path for several flights at once: each gets a pooled <see cref="BoneDrivenPathHolder"/> of its own.</summary>
public sealed class MultiBoneDrivenPathHolder : QzvComponent, ITransformDrivenPathHolder
{
    [Authored]
    internal string _pathUid = "";

    [Authored]
    internal Transform _poolRoot = null!;

    [Authored]
    internal BoneDrivenPathHolder _boneDrivenPathHolderTemplate = null!;

    /// <summary>The end point shared by all flights.</summary>
    [Authored]
    internal Transform _sharedEndTarget = null!;

    private readonly Queue<BoneDrivenPathHolder> _pool = [];
    private BoneDrivenPathHolder? _lastHolder;

    public string PathUid => _pathUid;

    public FollowingTransform GetFollowingTransformFromStartPosition(Vector3? startPosition = null)
    {
        if (!_pool.TryDequeue(out BoneDrivenPathHolder? holder))
        {
            holder = Templates.Copy(_boneDrivenPathHolderTemplate, _poolRoot);
            holder.Init();
            holder.Finished += _pool.Enqueue;
        }

        _lastHolder = holder;
        holder.SetPositions(startPosition ?? Transform.Position, _sharedEndTarget.Position);
        if (ActiveAndEnabled)
            StartRoutine(AimAgain(holder));

        return holder.GetFollowingTransformFromStartPosition();
    }

    /// <summary>The waypoints of the flight that was handed out last.</summary>
    public Vector3[] GetWaypointPositions() => _lastHolder?.GetWaypointPositions() ?? [];

    protected override void OnCreated() => TransformDrivenPathsRegister.Add(this);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        TransformDrivenPathsRegister.Remove(this);
        while (_pool.TryDequeue(out BoneDrivenPathHolder? holder))
            holder.Finished -= _pool.Enqueue;
    }

    /// <summary>A target that appears with the flight has its place only after the next layout.</summary>
    private IEnumerator AimAgain(BoneDrivenPathHolder holder)
    {
        yield return null;
        holder.SetEndPosition(_sharedEndTarget.Position);
    }
}
