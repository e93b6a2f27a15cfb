/*
 * Plays removals, moves, swaps, lifts and smooth scrolls on the rows of a recycling list.
 * Removals, moves and swaps cache the resting positions, queue steps with the animation manager
 * and return, while lifts and scrolls run through Run as routines of the list. The manager shares
 * the cached positions, so they are refreshed before steps aim at them. Rows that leave the list
 * and copies of rows sit beside the content and are tracked until they are released, the lift ends
 * or Cancel cleans up.
 */
using System.Collections;
using Tilewind.Core.Pools;

namespace Tilewind.Ui.Lists.Templated;

/// <summary>The animated operations of one <see cref="RecyclingScrollListAdvanced"/>.</summary>
internal sealed class RecyclingListAnimations
{
    private const float SkippedScrollSeconds = 0.05f;
    private const float LiftScrollRatio = 0.5f;
    private const float LiftRestSeconds = 1;

    private readonly RecyclingScrollListAdvanced _list;
    private readonly LisItemsPositions _listItemsCachedPositions = new();
    private readonly ScrolListItemAnimationManager _animationManager;

    /// <summary>Rows that are flying out, and copies of rows.</summary>
    private readonly List<SceneObject> _tempObjectsCache = [];

    /// <summary>The groups that hide rows while their copies move.</summary>
    private readonly List<UiGroup> _tempCanvasGroupObjectsCache = [];

    /// <summary>The callbacks of the routines that have not ended yet.</summary>
    private readonly List<Action> _pendingCallbacks = [];

    public RecyclingListAnimations(RecyclingScrollListAdvanced list)
    {
        _list = list;
        _animationManager = new ScrolListItemAnimationManager(list.AnimationsSettings, _listItemsCachedPositions);
        SceneObject content = list.Rows.SceneObject;
        _animationManager.ProvideContentLayoutComponents(content.Get<UiFitContent>(), content.Get<UiLayoutGroup>());
    }

    public bool IsPlaying => _animationManager.IsPlayingAnimation;

    private ScrolListItemAnimationManager.ScrollListAnimationSettings Settings => _list.AnimationsSettings;

    public void Remove(int listIndex)
    {
        CachePositionsAtRest();
        if (RowAt(listIndex) is not { } row)
            return;

        // Must run before FlyAway, which takes the row out of the content and so shifts the child
        // indexes that RowAt uses. With rows 10 to 14 spawned, removing 12 sends 13 to slot 12 and
        // 14 to slot 13.
        StepAside(listIndex, _list.SpawnedItemEndIndex - 1);
        _list.totalCount--;
        FlyAway(row, listIndex);
    }

    public void Move(int listIndex, int targetListIndex)
    {
        CachePositionsAtRest();
        if (listIndex == targetListIndex || RowAt(listIndex) is not { } row)
            return;

        StepAside(listIndex, targetListIndex);
        // Without a spawned row at the target there is no slot to fly in to, so the row only flies
        // out. The total count stays, because the item was moved and not removed.
        if (RowAt(targetListIndex) is null)
        {
            FlyAway(row, listIndex);
            return;
        }

        FlyOutAndIn(row, listIndex, targetListIndex);
        // Changes at once, while the row is still flying, so that later calls of RowAt see the new
        // order.
        row.SiblingIndex = _list.ConvertListIndexToChildIndex(targetListIndex);
    }

    public void Swap(int first, int second)
    {
        CachePositionsAtRest();
        if (first == second || RowAt(first) is not { } firstRow || RowAt(second) is not { } secondRow)
            return;

        FlyOutAndIn(firstRow, first, second);
        Bump(secondRow, first);
    }

    public void Lift(int listIndex, int moveUpBy, LiftCallbacks callbacks, Action? onDone) =>
        Run(Lifting(listIndex, Math.Max(0, listIndex - moveUpBy), callbacks), onDone);

    public void SmoothScroll(int from, int to, float minDistanceViewRectRatio, Action? onDone) =>
        Run(Scrolling(from, to, minDistanceViewRectRatio), onDone);

    /// <summary>Stops everything and puts the list back in order.</summary>
    /// <param name="callsBack">Tells those who wait for a lift or a scroll that it is over.</param>
    public void Cancel(bool callsBack)
    {
        // Routines stop first, so that none of them queues further steps after the reset.
        _list.StopRoutines();
        _animationManager.ResetAnimations();
        CleanTempObjects();
        _animationManager.SetActiveLayout(true);

        // Copied before the list is cleared, since a callback may start a new lift or scroll whose
        // own callback has to stay pending.
        Action[] pending = callsBack ? [.. _pendingCallbacks] : [];
        _pendingCallbacks.Clear();
        foreach (Action onDone in pending)
            onDone();
    }

    /// <summary>
    /// Gives null for an index that is not spawned, even a negative one, so callers use it as their
    /// bounds check.
    /// </summary>
    private UiRect? RowAt(int listIndex) =>
        _list.Rows.Children.ElementAtOrDefault(_list.ConvertListIndexToChildIndex(listIndex)) as UiRect;

    private void Run(IEnumerator steps, Action? onDone)
    {
        // An inactive list skips the steps altogether, but still calls back so that the caller is
        // not left waiting.
        if (!_list.ActiveAndEnabled)
        {
            onDone?.Invoke();
            return;
        }

        onDone ??= static () => { };
        _pendingCallbacks.Add(onDone);
        _list.StartRoutine(RunToEnd());

        IEnumerator RunToEnd()
        {
            while (steps.MoveNext())
                yield return steps.Current;

            // Removed before the call, so that a Cancel from inside the callback does not run it a
            // second time.
            _pendingCallbacks.Remove(onDone);
            onDone();
        }
    }

    private void CachePositionsAtRest()
    {
        // During an animation rows are between slots, so the earlier positions stay in force.
        if (!IsPlaying)
            UpdateCachedListItemsPositions();
    }

    private void UpdateCachedListItemsPositions()
    {
        _list.Rows.SceneObject.Get<UiLayoutGroup>()?.ArrangeNow();
        _listItemsCachedPositions.startIndex = _list.SpawnedItemStartIndex;
        _listItemsCachedPositions.positions.Clear();
        _listItemsCachedPositions.positions.AddRange(
            _list.Rows.Children.Select(static row => row.Position).OrderByDescending(static position => position.Y));
    }

    private void CleanTempObjects()
    {
        // Loops over a snapshot, because the release handler from FlyAway removes entries from
        // this list. Copies lost their PooledItem in MakeCopy and are therefore destroyed instead
        // of pooled.
        foreach (SceneObject temporary in _tempObjectsCache.ToArray())
        {
            if (temporary.OrNull()?.Get<PooledItem>() is not null)
                SimpleGOPool.Instance.ReturnObjectToPool(temporary);
            else
                temporary.OrNull()?.Destroy();
        }

        _tempCanvasGroupObjectsCache.ForEach(static group => group.OrNull()?.DestroyNow());
        _tempObjectsCache.Clear();
        _tempCanvasGroupObjectsCache.Clear();
        _list.DisableReturnToPoolOnScroll = false;
    }

    /// <summary>Moves each spawned row after <paramref name="gap"/>, up to the last one, one slot towards the gap.</summary>
    private void StepAside(int gap, int last)
    {
        // The sign sets the direction: a gap at 3 with last 6 moves rows 4, 5 and 6 to slots 3, 4
        // and 5, while a gap at 6 with last 3 moves 5, 4 and 3 to 6, 5 and 4. Equal values move
        // nothing.
        int step = Math.Sign(last - gap);
        for (int slot = gap; slot != last && RowAt(slot + step) is { } row; slot += step)
            Bump(row, slot);
    }

    private void Bump(Transform row, int slot)
    {
        // A row that is already pausing or bumping gets no further delay, so the pauses of
        // successive operations do not add up.
        if (!_animationManager.IsPlayingActionForItem(row, AnimationActionType.MoveWithBump, AnimationActionType.Delay))
            _animationManager.PlayAnimationForItemInQueue(row, AnimationActionType.Delay, slot);

        _animationManager.PlayAnimationForItemInQueue(row, AnimationActionType.MoveWithBump, slot);
    }

    private void FlyOutAndIn(Transform row, int from, int to)
    {
        _animationManager.PlayAnimationForItemInQueue(row, AnimationActionType.Remove, from);
        _animationManager.PlayAnimationForItemInQueue(row, AnimationActionType.Appear, to);
    }

    /// <summary>Takes a row out of the content and lets it fly out. The manager returns it to the pool.</summary>
    private void FlyAway(Transform row, int listIndex)
    {
        _animationManager.PlayAnimationForItemInQueue(row, AnimationActionType.Remove, listIndex);
        row.SetParent(_list.Rows.Parent);
        // Keeps the spawned range in step with the children: start 10 and end 15 with five rows
        // become 10 and 14 with four.
        _list.SpawnedItemEndIndex--;
        _tempObjectsCache.Add(row.SceneObject);
        row.SceneObject.Get<PooledItem>()?.onReleasedEvent += () =>
        {
            _tempObjectsCache.Remove(row.SceneObject);
            row.SceneObject.Get<IScrollable>()?.UninitItem();
        };
    }

    private IEnumerator Lifting(int listIndex, int endIndex, LiftCallbacks callbacks)
    {
        if (endIndex >= listIndex)
            yield break;

        _list.InstantFocusOnListItem(listIndex);
        if (RowAt(listIndex) is not { } row)
            yield break;

        yield return null;
        UpdateCachedListItemsPositions();
        // Copied before the group is added, or the copy would be invisible too.
        Transform copy = MakeCopy(row);
        _tempCanvasGroupObjectsCache.Add(row.SceneObject.Add<UiGroup>(static group => group.Alpha = 0));
        callbacks.OnOriginalListItemHidden?.Invoke(row);
        // Scrolling up pushes the last rows out of view; without this flag the hidden row could be
        // recycled although it is still needed below.
        _list.DisableReturnToPoolOnScroll = true;
        callbacks.OnTargetScaleUp?.Invoke(copy);
        yield return Play(copy, AnimationActionType.ScaleUp, listIndex);

        for (IEnumerator scroll = Scrolling(listIndex, endIndex, LiftScrollRatio); scroll.MoveNext();)
            yield return scroll.Current;

        // Scrolling has just refreshed the cached positions, so the passed rows and the copy aim
        // at the slots as they lie now.
        PushDown(listIndex, endIndex, callbacks.OnOtherItemMoveDown);
        yield return Play(copy, AnimationActionType.MoveSmooth, endIndex);

        callbacks.OnTargetScaleDown?.Invoke(copy, endIndex - listIndex);
        // A target before the first spawned row converts to a negative child index, which is
        // raised to 0.
        row.SiblingIndex = Math.Max(0, _list.ConvertListIndexToChildIndex(endIndex));
        yield return Play(copy, AnimationActionType.ScaleToNormal, endIndex);
        yield return Wait.Seconds(LiftRestSeconds);

        CleanTempObjects();
        _list.StopMovement();
    }

    private ConditionWait Play(Transform row, AnimationActionType action, int listIndex)
    {
        bool isDone = false;
        _animationManager.PlayAnimationForItemInQueue(row, action, listIndex, onDone: () => isDone = true);
        return Wait.Until(() => isDone);
    }

    /// <summary>Makes a copy of a row outside the content, where the layout does not move it.</summary>
    private UiRect MakeCopy(UiRect row)
    {
        SceneObject copy = Templates.Copy(row.SceneObject, _list.Rows.Parent);
        copy.Get<PooledItem>()?.DestroyNow();
        copy.Get<PoolItem>()?.DestroyNow();
        var rect = (UiRect)copy.Transform;
        rect.SetSize(row.Size);
        rect.Position = row.Position;
        if (Settings.useSeparateCanvasForAnimatedItem)
            copy.Add<UiCanvas>(canvas => (canvas.OverridesOrder, canvas.Order) = (true, Settings.animatedOverrideSorting));

        _tempObjectsCache.Add(copy);
        return rect;
    }

    /// <summary>Moves the rows that a lifted row passes down by one slot, one after the other.</summary>
    private void PushDown(int listIndex, int endIndex, Action<Transform>? onMoveDown)
    {
        // Lifting 7 to 4 passes 6, 5 and 4, which go to slots 7, 6 and 5. A move duration of 0.6
        // gives a stagger of 0.2, so they start after 0, 0.2 and 0.4 seconds.
        int[] passed = [.. Enumerable.Range(endIndex, listIndex - endIndex).Reverse().Where(index => RowAt(index) is not null)];
        float stagger = Settings.animatedMoveDuration / Math.Max(1, passed.Length);
        var rows = new List<Transform>();
        foreach (int index in passed)
        {
            Transform row = RowAt(index)!;
            _animationManager.PlayAnimationForItemInQueue(row, AnimationActionType.MoveWithBump, index + 1, stagger * rows.Count);
            rows.Add(row);
        }

        if (onMoveDown is not null)
            _list.StartRoutine(RowTweens.DelayedCallbacksForMovedItems(rows, stagger, onMoveDown));
    }

    private IEnumerator Scrolling(int from, int to, float minDistanceViewRectRatio)
    {
        _list.InstantFocusOnListItem(from);
        float viewHeight = _list.View.Size.Y;
        // Adding the height of the recycled rows gives an offset from the first item, which stays
        // comparable while rows come and go. The loop subtracts the height of that moment again.
        float start = _list.Rows.AnchoredPosition.Y + RecycledHeight();
        float target = Math.Max(0, (_list.ElementSize * to) - (viewHeight / 2));
        // With a view of 600 and a ratio of 0.5, a way up of 200 is under 300 and is skipped: the
        // content rests at the start for the short duration. A way down is not skipped.
        bool isSkipped = start > target && start - target < viewHeight * minDistanceViewRectRatio;
        float duration = isSkipped ? SkippedScrollSeconds : Settings.smoothFocusMotionDuration;
        for (float time = 0; time <= duration; time += FrameTime.Delta)
        {
            // The test for time 0 also avoids dividing zero by zero when the duration is 0.
            float progress = isSkipped || time == 0 ? 0 : time / duration;
            _list.SetContentPosition(float.Lerp(start, target, progress) - RecycledHeight());
            _list.UpdateBounds();
            yield return null;
        }

        // The last frame can fall short of the full duration, so this sets the exact end.
        if (!isSkipped)
            _list.InstantFocusOnListItem(to);

        UpdateCachedListItemsPositions();
    }

    private float RecycledHeight() => _list.ElementSize * _list.SpawnedItemStartIndex;
}
