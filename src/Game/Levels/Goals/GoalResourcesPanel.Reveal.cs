/*
 * Hides the goal items when the level reveal starts and, once the board reveal starts, lets them
 * grow to full size one after another.
 */
using System.Collections;
using System.Numerics;
using Engine.Motion;

namespace Tilewind.Levels.Goals;

public sealed partial class GoalResourcesPanel
{
    // The pictures of some goals may come after the reveal has begun.
    private bool _awaitsReveal;

    public void OnLevelRevealStart()
    {
        _awaitsReveal = true;
        foreach (GoalResourceItem item in _allItems)
            ContentOf(item).LocalScale = Vector3.Zero;
    }

    public void OnBoardRevealStart()
    {
        _awaitsReveal = false;
        StartRoutine(RevealItems());
    }

    private static Transform ContentOf(GoalResourceItem item) => item.Transform.Children[0];

    private IEnumerator RevealItems()
    {
        // The routine pauses between items, so it walks over a copy: the list may change
        // meanwhile, which would break the loop, and an item may be destroyed before its turn.
        foreach (GoalResourceItem item in _allItems.ToArray())
        {
            yield return Wait.Seconds(_goalRevealDelay);
            if (item.IsAlive())
                Reveal(item);
        }
    }

    private void Reveal(GoalResourceItem item)
    {
        Transform content = ContentOf(item);
        content.LocalScale = Vector3.Zero;
        content.ScaleTo(_itemScale, _goalRevealTime).WithEase(_goalRevealEase).WhenDone(item.PlayParticleAnimation);
    }
}
