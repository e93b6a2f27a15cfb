namespace Tilewind.Ui.Effects.Paths;

/// <summary>A flight path whose end is chosen at run time.</summary>
public sealed class StoryModalTransformDrivenPathHolder : TransformDrivenPathHolder
{
    public void SetAsLastWayPoint(Transform waypoint) => _waypointTransforms[^1] = waypoint;
}
