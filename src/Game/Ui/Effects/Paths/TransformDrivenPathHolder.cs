using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Meta.Hud;

namespace Tilewind.Ui.Effects.Paths;

/// <summary>A flight path through the places of some transforms.</summary>
public class TransformDrivenPathHolder : QzvComponent, ITransformDrivenPathHolder
{
    /// <summary>Blocks the path while the holder is not active in the hierarchy.</summary>
    [Authored]
    internal bool _blockIfDisabled = true;

    [Authored]
    internal string _transformDrivenPathUid = "";

    [Authored]
    internal List<Transform?> _waypointTransforms = [];

    private Func<bool>? _checkBlocked;

    public string PathUid => _transformDrivenPathUid;

    public bool IsBlocked => (_blockIfDisabled && !SceneObject.ActiveInHierarchy) || _checkBlocked?.Invoke() == true;

    /// <summary>The HUD element that contains the holder, or null. Flights are ordered by its slot.</summary>
    public GenericHudComponent? RelatedGenericHudDrivenHudComponent { get; private set; }

    /// <summary>Adds a further condition under which the path is blocked.</summary>
    public void Init(Func<bool>? checkBlocked) => _checkBlocked = checkBlocked;

    public FollowingTransform? GetFollowingTransformFromStartPosition(Vector3? startPosition = null) => null;

    public virtual Vector3[] GetWaypointPositions() =>
        [.. _waypointTransforms.Where(static waypoint => waypoint.IsAlive()).Select(static waypoint => waypoint!.Position)];

    protected override void OnCreated()
    {
        TransformDrivenPathsRegister.Add(this);
        RelatedGenericHudDrivenHudComponent = SceneObject.GetInParents<GenericHudComponent>();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        TransformDrivenPathsRegister.Remove(this);
    }
}
