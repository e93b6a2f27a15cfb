/*
 * Selects the animator; settings that don't set it get GoalFlyAnimator.
 */
namespace Tilewind.Match3.Render.Goals;

public enum GoalFlyMode
{
    GoalFlyAnimator = 0,
    DoFlyAnimator = 1,
    WaypointAnimator = 2,
}
