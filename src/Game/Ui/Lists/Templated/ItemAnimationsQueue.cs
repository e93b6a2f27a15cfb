using Engine.Motion;

namespace Tilewind.Ui.Lists.Templated;

/// <summary>The pending animation steps of one row; the first one is playing.</summary>
internal sealed class ItemAnimationsQueue(Transform targetListItem)
{
    public Transform TargetListItem { get; } = targetListItem;

    public Queue<AnimationAction> ActionsQueue { get; } = [];

    public Tween? CurrentTween { get; set; }

    /// <summary>One step. <paramref name="ListIndex"/> is the slot that the row moves to or appears in.</summary>
    internal readonly record struct AnimationAction(AnimationActionType Action, int ListIndex, float Delay, Action? OnDone);
}
