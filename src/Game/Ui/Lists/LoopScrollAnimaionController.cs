using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Lists;

/// <summary>Animates the rows of the <see cref="LoopScroll"/> on the same object when entries are removed or moved.</summary>
/// <remarks>
/// Every row has a queue of actions that play one after the other. A row that is inactive or back in the pool completes its
/// actions at once, so no queue waits forever.
/// </remarks>
public sealed class LoopScrollAnimaionController : QzvComponent
{
    private readonly Dictionary<ILoopScrollListItem, Queue<AnimationAction>> _currentAnimations = new(10);
    private readonly Dictionary<ILoopScrollListItem, Tween> _currentTweens = new(10);
    private Tween? _currentContentTween;
    private LoopScroll? _scroll;

    [Authored]
    public ScrollListAnimationSettings Settings { get; set; } = new();

    private LoopScroll Scroll =>
        _scroll ??= SceneObject.Get<LoopScroll>() ?? throw new InvalidOperationException($"'{Name}' has no list");

    public static Vector3 AnchoredPositionToLocalPosition(UiRect rect, Vector2 anchored) =>
        new(AnchoredPositionToLocalPositionX(rect, anchored.X), AnchoredPositionToLocalPositionY(rect, anchored.Y), 0);

    public static float AnchoredPositionToLocalPositionX(UiRect rect, float x) =>
        rect.LocalPosition.X - rect.AnchoredPosition.X + x;

    public static float AnchoredPositionToLocalPositionY(UiRect rect, float y) =>
        rect.LocalPosition.Y - rect.AnchoredPosition.Y + y;

    /// <summary>Removes an entry: its row flies out and the rows below slide up.</summary>
    public void AnimatedRemoveItem(int listIndex)
    {
        int count = Scroll.listInstances.Count;
        if (listIndex < 0 || listIndex >= count)
        {
            EngineLog.Error($"Remove item index out of range: '{listIndex}', total items count={count}", this);
            return;
        }

        if (RowAt(listIndex) is { } row)
        {
            // The row no longer belongs to the list, which may be cleared while it is flying.
            row.rectTransform.SetParent(Scroll.viewRect);
            PlayAnimationForItemInQueue(row, ScrollAnimatedMotionType.Remove, listIndex, 0, () =>
                SimpleGOPool.Instance.ReturnObjectToPool(row.sceneObject));
        }

        Scroll.RemoveListItemFromModel(listIndex, releaseRow: false);
        SlideRows(listIndex, Scroll.contentModel.Count);
        Scroll.RefreshVisibleLayout();
    }

    /// <summary>Moves an entry: its row flies out and back in at the target, and the rows between slide by one.</summary>
    public void AnimatedMoveItemToPosition(int listIndex, int targetListIndex)
    {
        int count = Scroll.contentModel.Count;
        if (listIndex == targetListIndex
            || !IsEntry(listIndex, "Trying to animate move scroll index that is out of range")
            || !IsEntry(targetListIndex, "Trying to animate move scroll item to the index that is out of range"))
        {
            return;
        }

        int firstHidden = Scroll.VisibleIndexStart + Scroll.VisibleItemsCount;
        if (firstHidden < count)
            Scroll.ForceSpawnItem(firstHidden, respawn: false);

        Scroll.ChangeModelItemListIndex(listIndex, targetListIndex);
        SlideRows(listIndex, targetListIndex);
        ListItemInstanceData record = Scroll.listInstances[targetListIndex];
        if (record.listItem is null)
        {
            Scroll.ForceSpawnItem(targetListIndex, respawn: false);
            PlayAnimationForItemInQueue(record.listItem, ScrollAnimatedMotionType.Appear, targetListIndex, 0, null);
            return;
        }

        record.isAnimating = true;
        PlayAnimationForItemInQueue(record.listItem, ScrollAnimatedMotionType.Remove, listIndex, 0, () => BringBack(record));
    }

    /// <summary>
    /// Moves an entry with a highlight: its row grows, travels to the target while the content scrolls along, and shrinks back
    /// while the rows that it passed slide one after the other.
    /// </summary>
    /// <param name="onOtherItemMoved">Gets each passed row as it starts to slide; null for an entry without a row.</param>
    /// <param name="onDone">Always runs, also when there is nothing to move or the list is hidden meanwhile.</param>
    public void AnimatedMoveItemHighlightedWithAutofocus(
        int listIndex,
        int targetListIndex,
        Action<ILoopScrollListItem>? onBeforeScaleUp = null,
        Action<ILoopScrollListItem>? onBeforeScaleBack = null,
        Action<ILoopScrollListItem?>? onOtherItemMoved = null,
        Action? onDone = null)
    {
        int totalCount = Scroll.contentModel.Count;
        if (listIndex == targetListIndex || Math.Min(listIndex, targetListIndex) < 0 || listIndex >= totalCount
            || FocusOn(listIndex) is not { listItem: { } row } record)
        {
            onDone?.Invoke();
            return;
        }

        float endPosition =
            Scroll.CalcContentLocalPositionAtNormalizedPosition(Scroll.CalcNormalizedItemPosition(targetListIndex));
        record.isAnimating = true;
        onBeforeScaleUp?.Invoke(row);
        row.rectTransform.MoveToFront();
        Scroll.onItemSpawnedEvent += KeepOnTop;
        Scroll.ChangeModelItemListIndex(listIndex, targetListIndex);
        PlayAnimationForItemInQueue(row, ScrollAnimatedMotionType.ScaleUp, listIndex, 0, Travel);

        void KeepOnTop(ILoopScrollListItem spawned, object? model, int index) => record.listItem?.rectTransform.MoveToFront();

        void Travel()
        {
            PlayAnimationForItemInQueue(
                row, ScrollAnimatedMotionType.MoveFarSmooth, targetListIndex, 0, () => onBeforeScaleBack?.Invoke(row));
            AnimateScrollMotionToLocalPosition(
                endPosition, Settings.animatedMoveFarSmoothDuration, Settings.animatedMoveFarSmoothEasingType, Land);
        }

        void Land()
        {
            Scroll.onItemSpawnedEvent -= KeepOnTop;
            if (!ActiveAndEnabled || record.listItem != row)
            {
                PlaceAtOnce(record);
                End();
                return;
            }

            PlayAnimationForItemInQueue(row, ScrollAnimatedMotionType.ScaleToNormal, targetListIndex, 0, End);
            if (Scroll.contentModel.Count != totalCount)
            {
                EngineLog.Error(
                    $"Scroll list count changed during animation. Prev count={totalCount}, current={Scroll.contentModel.Count}");
            }

            SlideRowsInTurn(listIndex, targetListIndex, onOtherItemMoved);
        }

        void End()
        {
            record.isAnimating = false;
            onDone?.Invoke();
        }
    }

    /// <summary>Tweens the local y of the content.</summary>
    public void AnimateScrollMotionToLocalPosition(float y, float duration, Ease ease, Action? onDone)
    {
        _currentContentTween = Scroll.content.SnappedLocalMoveTo(Axis.Vertical, y, duration).WithEase(ease).WhenDone(() =>
        {
            _currentContentTween = null;
            onDone?.Invoke();
        });
    }

    /// <summary>Queues one action on a row. Without a living row, <paramref name="onDone"/> runs at once.</summary>
    public void PlayAnimationForItemInQueue(
        ILoopScrollListItem? row, ScrollAnimatedMotionType motion, int targetListIndex, float delay, Action? onDone)
    {
        if (row is not { isAlive: true })
        {
            onDone?.Invoke();
            return;
        }

        var action = new AnimationAction(motion, delay, Scroll.GetListItemContentTargetAnchoredPosition(targetListIndex), onDone);
        if (_currentAnimations.TryGetValue(row, out Queue<AnimationAction>? queue))
        {
            queue.Enqueue(action);
            return;
        }

        _currentAnimations[row] = queue = new Queue<AnimationAction>([action]);
        row.pooledItem?.onReleasedEvent += () => Abandon(row, queue);
        PlayNextAction(row, queue);
    }

    /// <summary>Completes every running tween at once, and those that their ends start.</summary>
    public void StopAllAnimations()
    {
        const int longestChain = 16;
        for (int round = 0; round < longestChain && (_currentTweens.Count > 0 || _currentContentTween is not null); round++)
        {
            foreach (Tween tween in _currentTweens.Values.ToArray())
                tween.Finish();

            _currentContentTween?.Finish();
        }
    }

    /// <summary>A row that is not animating yet waits a moment before it slides.</summary>
    public float GetRegularMoveStartDelayForItem(ILoopScrollListItem row) =>
        _currentAnimations.ContainsKey(row) ? 0 : Settings.animatedPausedStepDelay;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopAllAnimations();
    }

    private bool IsEntry(int index, string error)
    {
        if (index >= 0 && index < Scroll.contentModel.Count)
            return true;

        EngineLog.Error($"{error} [{index}] (total count={Scroll.contentModel.Count})", this);
        return false;
    }

    private ILoopScrollListItem? RowAt(int index) => Scroll.listInstances.ElementAtOrDefault(index)?.listItem;

    private int IndexOf(ListItemInstanceData record) => Scroll.listInstances.TakeWhile(other => other != record).Count();

    private ListItemInstanceData FocusOn(int listIndex)
    {
        Scroll.RefreshVisibleLayout();
        Scroll.SetContentNormalizedPosition(Scroll.CalcNormalizedItemPosition(listIndex));
        Scroll.RefreshVisibleListItemsAndLayout();
        return Scroll.listInstances[listIndex];
    }

    private void PlaceAtOnce(ListItemInstanceData record) =>
        record.listItem?.rectTransform.AnchoredPosition = Scroll.GetListItemContentTargetAnchoredPosition(IndexOf(record));

    /// <summary>A row that has flown out flies in again, or goes back to the pool when its new place is out of sight.</summary>
    private void BringBack(ListItemInstanceData record)
    {
        int index = IndexOf(record);
        record.isAnimating = false;
        if (Scroll.IsInVisibleRange(index))
            PlayAnimationForItemInQueue(record.listItem, ScrollAnimatedMotionType.Appear, index, 0, null);
        else
            Scroll.Release(record);
    }

    /// <summary>Slides the rows from one index towards another, which is excluded, to their places.</summary>
    private void SlideRows(int from, int towards)
    {
        for (int index = from; index != towards; index += Math.Sign(towards - from))
        {
            if (RowAt(index) is { } row)
            {
                float delay = GetRegularMoveStartDelayForItem(row);
                PlayAnimationForItemInQueue(row, ScrollAnimatedMotionType.MoveWithBump, index, delay, null);
            }
        }
    }

    private void SlideRowsInTurn(int from, int towards, Action<ILoopScrollListItem?>? onMoved)
    {
        float stepDelay = Settings.animatedMoveWithBumpDuration / Math.Abs(towards - from);
        var rows = new List<ILoopScrollListItem?>();
        for (int index = from; index != towards; index += Math.Sign(towards - from))
        {
            if (index >= Scroll.contentModel.Count)
                continue;

            PlayAnimationForItemInQueue(RowAt(index), ScrollAnimatedMotionType.MoveWithBump, index, stepDelay * rows.Count, null);
            rows.Add(RowAt(index));
        }

        if (onMoved is not null && ActiveAndEnabled)
            StartRoutine(RowTweens.DelayedCallbacksForMovedItems(rows, stepDelay, onMoved));
    }

    private void PlayNextAction(ILoopScrollListItem row, Queue<AnimationAction> queue)
    {
        AnimationAction action = queue.Peek();
        if (row.pooledItem is { isPooled: true } || Execute(row, action, Complete) is not { } tween)
        {
            Complete();
            return;
        }

        // A hidden row jumps to the end of its action, so that it is in its place when the list is shown again.
        _currentTweens[row] = tween;
        if (!row.sceneObject.ActiveInHierarchy)
            tween.Finish();

        void Complete()
        {
            _currentTweens.Remove(row);
            queue.TryDequeue(out _);
            action.OnDone?.Invoke();
            if (row.isAlive && queue.Count > 0)
                PlayNextAction(row, queue);
            else if (_currentAnimations.GetValueOrDefault(row) == queue)
                _currentAnimations.Remove(row);
        }
    }

    /// <summary>The row went back to the pool: its running action ends at once, and the waiting ones are dropped.</summary>
    private void Abandon(ILoopScrollListItem row, Queue<AnimationAction> queue)
    {
        if (_currentAnimations.GetValueOrDefault(row) != queue)
            return;

        queue.Clear();
        _currentAnimations.Remove(row);
        _currentTweens.GetValueOrDefault(row)?.Finish();
    }

    /// <summary>Starts the tween of an action; null, after logging an error, when there is none.</summary>
    private Tween? Execute(ILoopScrollListItem row, AnimationAction action, Action onDone)
    {
        ScrollListAnimationSettings settings = Settings;
        UiRect rect = row.rectTransform;
        Vector2 target = action.CachedTargetItemPosition;
        switch (action.Action)
        {
            case ScrollAnimatedMotionType.Remove:
                return settings.FlyOut(rect).WhenDone(onDone);
            case ScrollAnimatedMotionType.MoveWithBump:
                return Move(
                    settings.animatedMoveWithBumpDuration,
                    settings.animatedMoveWithBumpEasingType,
                    settings.animatedMoveEasingValue);
            case ScrollAnimatedMotionType.MoveSmooth:
                return Move(
                    settings.animatedMoveSmoothDuration,
                    settings.animatedMoveWithSmoothEasingType,
                    settings.animatedMoveEasingValue);
            case ScrollAnimatedMotionType.MoveFarWithBump:
                return Move(
                    settings.animatedMoveFarWithBumpDuration,
                    settings.animatedMoveFarWithBumpEasingType,
                    settings.animatedMoveFarEasingValue);
            case ScrollAnimatedMotionType.MoveFarSmooth:
                return Move(
                    settings.animatedMoveFarSmoothDuration,
                    settings.animatedMoveFarSmoothEasingType,
                    settings.animatedMoveFarEasingValue);
            case ScrollAnimatedMotionType.Appear:
                rect.AnchoredPosition = target with { X = settings.animatedRemovingEndPositionX };
                float x = AnchoredPositionToLocalPositionX(rect, target.X);
                return Timed(rect.SnappedLocalMoveTo(Axis.Horizontal, x, settings.animatedRemovingDuration)
                    .WithEase(settings.animatedAppearingEasingType, settings.animatedAppearingEasingValue));
            case ScrollAnimatedMotionType.ScaleUp:
                return Scale(LoopScrollListItemAnimationType.ScaleUp);
            case ScrollAnimatedMotionType.ScaleToNormal:
                return Scale(LoopScrollListItemAnimationType.ScaleToNormal);
            default:
                EngineLog.Error($"Invalid animation action type '{action.Action}'", this);
                return null;
        }

        Tween Timed(Tween tween) => tween.After(Math.Max(0, action.Delay)).WhenDone(onDone);

        Tween Move(float seconds, Ease ease, float overshoot)
        {
            rect.AnchoredPosition = rect.AnchoredPosition with { X = target.X };
            float y = AnchoredPositionToLocalPositionY(rect, target.Y);
            return Timed(rect.SnappedLocalMoveTo(Axis.Vertical, y, seconds).WithEase(ease, overshoot));
        }

        Tween? Scale(LoopScrollListItemAnimationType type)
        {
            Tween? tween = row.PlayAnimation(type, settings, action.Delay, onDone);
            if (tween is null)
                EngineLog.Error("Item didn't return tween", row);

            return tween;
        }
    }

    /// <summary>One queued step. The target is the row's anchored position at the time the step was queued.</summary>
    private readonly record struct AnimationAction(
        ScrollAnimatedMotionType Action, float Delay, Vector2 CachedTargetItemPosition, Action? OnDone);
}
