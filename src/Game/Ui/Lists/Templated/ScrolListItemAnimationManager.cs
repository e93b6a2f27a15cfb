using System.Numerics;
using Engine.Motion;

namespace Tilewind.Ui.Lists.Templated;

/// <summary>Plays queued animations on the rows of a <see cref="RecyclingScrollListAdvanced"/>.</summary>
/// <remarks>Each row has its own queue. While any queue plays, the layout is off, so that tweens place the rows.</remarks>
public sealed class ScrolListItemAnimationManager(
    ScrolListItemAnimationManager.ScrollListAnimationSettings settings, LisItemsPositions listItemsPositions)
{
    private readonly ScrollListAnimationSettings _settings = settings;
    private readonly LisItemsPositions _listItemsPositions = listItemsPositions;
    private readonly List<ItemAnimationsQueue> _currentAnimatedItems = [];
    private UiFitContent? _contentSizeFitter;
    private UiLayoutGroup? _contentLayoutGroup;

    public bool IsPlayingAnimation => _currentAnimatedItems.Count > 0;

    public void ProvideContentLayoutComponents(UiFitContent? sizeFitter, UiLayoutGroup? layout) =>
        (_contentSizeFitter, _contentLayoutGroup) = (sizeFitter, layout);

    /// <summary>Switches the layout of the content on or off. The rows are laid out once more before it goes off.</summary>
    public void SetActiveLayout(bool active)
    {
        if (!active)
            _contentLayoutGroup.OrNull()?.ArrangeNow();

        _contentLayoutGroup.OrNull()?.Enabled = active;
        _contentSizeFitter.OrNull()?.Enabled = active;
    }

    /// <summary>Queues one action on a row. A removal replaces the pending actions of the row, without their callbacks.</summary>
    public void PlayAnimationForItemInQueue(
        Transform? item, AnimationActionType action, int targetListIndex, float delay = 0, Action? onDone = null)
    {
        if (!item.IsAlive())
        {
            onDone?.Invoke();
            return;
        }

        if (!IsPlayingAnimation)
            SetActiveLayout(false);

        ItemAnimationsQueue? queue = QueueOf(item);
        if (queue is null)
        {
            _currentAnimatedItems.Add(queue = new ItemAnimationsQueue(item));
        }
        else if (action == AnimationActionType.Remove)
        {
            Vector3 position = item.Position;
            Drop(queue);
            item.Position = position;
        }

        queue.ActionsQueue.Enqueue(new(action, targetListIndex, delay, onDone));
        if (queue.ActionsQueue.Count == 1)
            PlayNextActionForItem(queue);
    }

    /// <summary>Stops everything. Unless the callbacks are disposed, the running actions complete first.</summary>
    public void StopAllAnimations(bool disposeCallbacks)
    {
        foreach (ItemAnimationsQueue queue in disposeCallbacks ? [] : _currentAnimatedItems.ToArray())
            queue.CurrentTween?.Finish();

        ResetAnimations();
    }

    /// <summary>Drops all queues and completes their tweens without callbacks. The layout stays as it is.</summary>
    public void ResetAnimations()
    {
        _currentAnimatedItems.ForEach(Drop);
        _currentAnimatedItems.Clear();
    }

    public bool IsPlayingActionForItem(Transform item, AnimationActionType action) =>
        IsPlayingActionForItem(item, action, action);

    /// <summary>Whether the row's queue holds an action of either kind, the playing one included.</summary>
    public bool IsPlayingActionForItem(Transform item, AnimationActionType actionA, AnimationActionType actionB) =>
        QueueOf(item)?.ActionsQueue.Any(queued => queued.Action == actionA || queued.Action == actionB) == true;

    /// <summary>Returns the cached world position of a slot; slots outside the cache are extrapolated.</summary>
    public Vector3 GetWorldPositionOfListItem(int listIndex)
    {
        List<Vector3> positions = _listItemsPositions.positions;
        if (positions.Count == 0)
            return Vector3.Zero;

        int slot = listIndex - _listItemsPositions.startIndex;
        int nearest = Math.Clamp(slot, 0, positions.Count - 1);
        return positions[nearest] + new Vector3(0, _settings.defaultCellSizeY * (nearest - slot), 0);
    }

    private static void Drop(ItemAnimationsQueue queue)
    {
        queue.ActionsQueue.Clear();
        if (queue.TargetListItem.IsAlive())
            queue.CurrentTween?.Finish(runCalls: false);
    }

    private ItemAnimationsQueue? QueueOf(Transform item) => _currentAnimatedItems.Find(queue => queue.TargetListItem == item);

    private void PlayNextActionForItem(ItemAnimationsQueue queue)
    {
        Transform row = queue.TargetListItem;
        queue.CurrentTween = row.SceneObject.ActiveInHierarchy ? ExecuteAnimation(row, queue.ActionsQueue.Peek()) : null;
        if (queue.CurrentTween is { } tween)
            tween.WhenDone(() => CompleteAction(queue));
        else
            CompleteAction(queue);
    }

    private void CompleteAction(ItemAnimationsQueue queue)
    {
        queue.CurrentTween = null;
        ItemAnimationsQueue.AnimationAction action = queue.ActionsQueue.Dequeue();
        action.OnDone?.Invoke();

        // The callback may have queued an action, which then has already started.
        if (queue.CurrentTween is not null)
            return;

        if (queue.TargetListItem.IsAlive() && queue.ActionsQueue.Count > 0)
        {
            PlayNextActionForItem(queue);
            return;
        }

        if (action.Action == AnimationActionType.Remove && queue.TargetListItem.SceneObject.ActiveInHierarchy)
            SimpleGOPool.Instance.ReturnObjectToPool(queue.TargetListItem.SceneObject);

        if (_currentAnimatedItems.Remove(queue) && !IsPlayingAnimation)
            SetActiveLayout(true);
    }

    private Tween? ExecuteAnimation(Transform row, ItemAnimationsQueue.AnimationAction action)
    {
        Vector3 target = GetWorldPositionOfListItem(action.ListIndex);
        float delay = Math.Max(0, action.Delay);
        switch (action.Action)
        {
            case AnimationActionType.Remove:
                return _settings.FlyOut(row);
            case AnimationActionType.Delay:
                return Tweens.Delay(_settings.animatedPausedStepDelay + action.Delay, null, row);
            case AnimationActionType.MoveWithBump:
                return Move(_settings.animatedMoveWithBumpEasingType);
            case AnimationActionType.MoveSmooth:
                return Move(_settings.animatedMoveWithSmoothEasingType);
            case AnimationActionType.Appear:
                row.Position = row.Position with { Y = target.Y };
                return row.SnappedMoveTo(Axis.Horizontal, target.X, _settings.animatedRemovingDuration)
                    .WithEase(_settings.animatedAppearingEasingType, _settings.animatedAppearingEasingValue)
                    .After(delay);
            case AnimationActionType.ScaleUp:
                return _settings.ScaleUp(row, row.LocalScale).After(delay);
            case AnimationActionType.ScaleToNormal:
                return _settings.ScaleToNormal(row).After(delay);
            default:
                EngineLog.Error($"Invalid animation action type '{action.Action}'", row);
                return null;
        }

        Tween Move(Ease ease)
        {
            row.Position = row.Position with { X = target.X };
            return row.SnappedMoveTo(Axis.Vertical, target.Y, _settings.animatedMoveDuration)
                .WithEase(ease, _settings.animatedMoveEasingValue)
                .After(delay);
        }
    }

    /// <summary>The durations and eases of the row animations of a templated list.</summary>
    [AuthoredRecord]
    public sealed class ScrollListAnimationSettings : RowAnimationSettings
    {
        /// <summary>The length of a move, and the time over which the rows that a lifted row passed start to move.</summary>
        [Authored]
        public float animatedMoveDuration { get; set; } = 0.5f;

        /// <summary>Reads settings from JSON; an empty text gives the defaults.</summary>
        public static ScrollListAnimationSettings DeserializeIntoNew(string? json) => Read<ScrollListAnimationSettings>(json);
    }
}
