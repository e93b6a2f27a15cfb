using System.Numerics;
using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Lists.Templated;

/// <summary>A scroll view for long lists that keeps only the rows in and near the view, each made from a template.</summary>
/// <remarks>
/// Set <see cref="totalCount"/> and <see cref="TemplatesList"/>, then call <see cref="RefillCells"/>. The children of the
/// content are exactly the spawned rows, in list order, and a layout group on the content places them. While a row animation
/// plays, the list takes no input and neither scrolls nor recycles. Its normalized position runs over all items, from 0 at the
/// start to 1 at the end.
/// </remarks>
public abstract class RecyclingScrollListAdvanced : UiScrollView, IScrollableEvents
{
    private const float FallbackElementSize = 115;
    private const float ThresholdPerLineSize = 1.1f;

    /// <summary>The most lines that one move of the content adds or removes at each end.</summary>
    private const int MostFillSteps = 50;

    private RecyclingListAnimations? _animations;
    private UiGrid? _gridLayout;
    private int _contentConstraintCount;

    public event Action<IScrollable, int>? OnNextItemInit;

    [Authored]
    public List<SrollItemData> TemplatesList { get; set; } = [];

    /// <summary>The number of items; a negative count makes the list endless in both directions.</summary>
    [Authored]
    public int totalCount { get; set; }

    /// <summary>The pool size of a template that gives none.</summary>
    [Authored]
    public int poolSize { get; set; } = 5;

    /// <summary>How far beyond the view rows are kept. It grows with the largest line.</summary>
    [Authored]
    public float threshold { get; set; } = 100;

    /// <summary>The content is anchored at its end instead of its start.</summary>
    [Authored]
    public bool reverseDirection { get; set; }

    /// <summary>False ignores input and stops all scrolling.</summary>
    [Authored]
    public bool isEnabledScroll { get; set; } = true;

    [Authored]
    public ScrolListItemAnimationManager.ScrollListAnimationSettings AnimationsSettings { get; private set; } = new();

    /// <summary>The list index of the first spawned row.</summary>
    public int SpawnedItemStartIndex { get; private set; }

    /// <summary>One past the list index of the last spawned row.</summary>
    public int SpawnedItemEndIndex { get; internal set; }

    public int TotalSpawnedItemsCount => SpawnedItemEndIndex - SpawnedItemStartIndex;

    public bool IsPlayingAnimation => _animations?.IsPlaying == true;

    /// <summary>While set, rows at the end are never recycled.</summary>
    internal bool DisableReturnToPoolOnScroll { get; set; }

    /// <summary>The size of a line for index arithmetic: the largest one seen, spacing included.</summary>
    internal float ElementSize { get; private set; }

    internal UiRect Rows => Content ?? throw new InvalidOperationException($"'{Name}' has no content");

    protected abstract Axis Direction { get; }

    protected override float BarShare => totalCount > 0 ? (float)TotalSpawnedItemsCount / totalCount : 1;

    private RecyclingListAnimations Animations => _animations ??= new RecyclingListAnimations(this);

    private bool TakesInput => isEnabledScroll && !IsPlayingAnimation;

    private bool HasEnd => totalCount >= 0;

    private float ViewSize => GetDimension(View.Size);

    private float contentSpacing =>
        _gridLayout is { } grid ? GetDimension(grid.Spacing) : Rows.SceneObject.Get<UiLine>()?.Spacing ?? 0;

    /// <summary>The number of rows in a line, which is more than one in a grid.</summary>
    private int contentConstraintCount => _contentConstraintCount > 0 ? _contentConstraintCount : ReadGrid();

    public int ConvertListIndexToChildIndex(int listIndex) => listIndex - SpawnedItemStartIndex;

    public void PrewarmPools() => TemplatesList.ForEach(Prewarm);

    /// <summary>Rebuilds the rows, starting at the item <paramref name="offset"/>, and fills the view.</summary>
    public void RefillCells(int offset = 0)
    {
        if (TemplatesList.Count == 0)
            return;

        Refill(reverseDirection ? totalCount - offset : offset, atEnd: !reverseDirection);
        SetContentPosition(0);
    }

    /// <summary>Rebuilds the rows so that the end of the list is in view. Does nothing for grids and endless lists.</summary>
    public void RefillCellsFromEnd(int offset = 0)
    {
        if (!HasEnd || contentConstraintCount > 1 || TemplatesList.Count == 0)
            return;

        float filled = Refill(reverseDirection ? offset : totalCount - offset, atEnd: reverseDirection);
        SetContentPosition(Math.Max(0, filled - contentSpacing - ViewSize) * (reverseDirection ? -1 : 1));
    }

    /// <summary>Binds the spawned rows again after the data changed, and gives back those past the last item.</summary>
    public void RefreshCells()
    {
        if (!ActiveAndEnabled)
            return;

        SpawnedItemEndIndex = SpawnedItemStartIndex;
        foreach (Transform row in Rows.Children.ToArray())
        {
            if (!HasEnd || SpawnedItemEndIndex < totalCount)
                Bind(row.SceneObject.Get<IScrollable>()!, SpawnedItemEndIndex++);
            else
                ReturnRow(row);
        }

        // A list that shrank to before its spawned rows has nothing left to scroll back from.
        if (HasEnd && SpawnedItemStartIndex > 0 && SpawnedItemStartIndex >= totalCount)
            RefillCells();
    }

    /// <summary>Stops all animations without their callbacks and empties the list.</summary>
    public void ClearCells()
    {
        Animations.Cancel(callsBack: false);
        ReturnAllRows();
        SpawnedItemStartIndex = SpawnedItemEndIndex = totalCount = 0;
    }

    /// <summary>Puts the start of a row at the middle of the view, or as near to it as the first rows allow.</summary>
    public void InstantFocusOnListItem(int listIndex)
    {
        MakeValidElementSize();
        int line = listIndex / contentConstraintCount;
        int lines = (int)MathF.Ceiling((ViewSize + (2 * threshold)) / ElementSize);
        int firstLine = Math.Max(0, line - ((lines + 1) / 2));
        int first = firstLine * contentConstraintCount;
        int end = first + (lines * contentConstraintCount);
        if (first >= SpawnedItemEndIndex || end <= SpawnedItemStartIndex)
        {
            ReturnAllRows();
            SpawnedItemStartIndex = SpawnedItemEndIndex = HasEnd ? Math.Min(first, totalCount) : first;
        }

        for (bool changed = true; changed;)
        {
            changed = SpawnedItemStartIndex > first
                ? NewItemAtStart() > 0
                : SpawnedItemStartIndex < first && DeleteItemAtStart() > 0;
            changed |= SpawnedItemEndIndex < end ? NewItemAtEnd() > 0 : SpawnedItemEndIndex > end && DeleteItemAtEnd() > 0;
        }

        int linesBefore = line - (SpawnedItemStartIndex / contentConstraintCount);
        SetContentPosition(Math.Max(0, (ElementSize * linesBefore) - (ViewSize / 2)));
    }

    /// <summary>Lets a row fly out and the following rows close the gap. The counts drop at once.</summary>
    public void AnimatedRemoveItem(int listIndex) => Animations.Remove(listIndex);

    /// <summary>Lets a row fly out and in again at another index, while the rows between step aside.</summary>
    public void AnimatedMoveItemToPosition(int listIndex, int targetListIndex) => Animations.Move(listIndex, targetListIndex);

    /// <summary>Lets two rows change places on the screen. Afterwards the caller binds them again.</summary>
    public void AnimatedSwapTwoListItems(int listItemFirst, int listItemSecond) => Animations.Swap(listItemFirst, listItemSecond);

    /// <summary>Lifts a highlighted copy of a row by some places, while the list scrolls along.</summary>
    public void AnimatedMoveItemUpBy(int listIndex, int moveUpBy, LiftCallbacks? callbacks = null, Action? onDone = null) =>
        Animations.Lift(listIndex, moveUpBy, callbacks ?? new LiftCallbacks(), onDone);

    /// <summary>Scrolls from one index to another over time.</summary>
    /// <param name="minDistanceViewRectRatio">A way up that is shorter than this share of the view is not scrolled.</param>
    public void SmoothScrollToListItem(int fromListIndex, int toListIndex, float minDistanceViewRectRatio, Action? onDone) =>
        Animations.SmoothScroll(fromListIndex, toListIndex, minDistanceViewRectRatio, onDone);

    public override void OnDragStarted(PointerEvent e)
    {
        if (TakesInput)
            base.OnDragStarted(e);
    }

    public override void OnDragged(PointerEvent e)
    {
        if (!TakesInput)
            return;

        // The end of the spawned rows resists like an edge. When more rows came, the content catches up with the pointer.
        for (int step = 0; step < MostFillSteps; step++)
        {
            (int start, int end) = (SpawnedItemStartIndex, SpawnedItemEndIndex);
            base.OnDragged(e);
            if (start == SpawnedItemStartIndex && end == SpawnedItemEndIndex)
                return;
        }
    }

    public override void OnScrolled(PointerEvent e)
    {
        if (TakesInput)
            base.OnScrolled(e);
    }

    /// <summary>Adds and recycles lines until the rows cover the view.</summary>
    internal void UpdateBounds()
    {
        for (int step = 0; step < MostFillSteps && UpdateItems(View.Rect, Rows.BoundsIn(View)); step++)
            ArrangeRows();
    }

    /// <summary>Moves the content to a distance from its resting place along the list, and stops it.</summary>
    internal void SetContentPosition(float position)
    {
        ArrangeRows();
        StopMovement();
        Vector2 across = Direction == Axis.Vertical ? Vector2.UnitX : Vector2.UnitY;
        Rows.AnchoredPosition = (Rows.AnchoredPosition * across) + GetVector(position);
    }

    /// <summary>Returns the part of a vector that lies along the list.</summary>
    protected float GetDimension(Vector2 vector) => Direction == Axis.Vertical ? vector.Y : vector.X;

    /// <summary>Returns the move of the content that scrolls on by a distance.</summary>
    protected Vector2 GetVector(float size) => Direction == Axis.Vertical ? new Vector2(0, size) : new Vector2(-size, 0);

    /// <summary>Adds or removes at most one line at each end, and returns whether it did.</summary>
    protected abstract bool UpdateItems(Rect viewBounds, Rect contentBounds);

    /// <summary>Completes the last line or adds a new one. Like the other edge operations, it returns the size, or 0.</summary>
    protected float NewItemAtEnd()
    {
        float size = 0;
        for (int missing = contentConstraintCount - (Rows.Children.Count % contentConstraintCount); missing > 0; missing--)
        {
            if ((HasEnd && SpawnedItemEndIndex >= totalCount) || InstantiateNextItem(SpawnedItemEndIndex) is not { } row)
                break;

            SpawnedItemEndIndex++;
            size = Math.Max(size, GetSize(row));
        }

        NoteLine(size);
        return ShiftIf(reverseDirection, -size);
    }

    protected float NewItemAtStart()
    {
        if (HasEnd && SpawnedItemStartIndex < contentConstraintCount)
            return 0;

        float size = 0;
        for (int i = 0; i < contentConstraintCount && InstantiateNextItem(SpawnedItemStartIndex - 1) is { } row; i++)
        {
            SpawnedItemStartIndex--;
            row.MoveToBack();
            size = Math.Max(size, GetSize(row));
        }

        NoteLine(size);
        return ShiftIf(!reverseDirection, size);
    }

    protected float DeleteItemAtEnd()
    {
        if (DisableReturnToPoolOnScroll || (HasEnd && TotalSpawnedItemsCount < contentConstraintCount))
            return 0;

        float size = 0;
        while (Rows.Children is [.., UiRect row])
        {
            size = Math.Max(size, GetSize(row));
            ReturnRow(row);
            if (--SpawnedItemEndIndex % contentConstraintCount == 0)
                break;
        }

        return ShiftIf(reverseDirection, size);
    }

    protected float DeleteItemAtStart()
    {
        float size = 0;
        for (int i = 0; i < contentConstraintCount && Rows.Children is [UiRect row, ..]; i++)
        {
            size = Math.Max(size, GetSize(row));
            ReturnRow(row);
            SpawnedItemStartIndex++;
        }

        return ShiftIf(!reverseDirection, -size);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _animations?.Cancel(callsBack: true);
    }

    protected override void OnLateFrame()
    {
        if (!TakesInput || !Content.IsAlive())
            return;

        ArrangeRows();
        UpdateBounds();
        base.OnLateFrame();
    }

    protected override void MoveContent(Vector2 anchoredPosition)
    {
        base.MoveContent(anchoredPosition);
        UpdateBounds();
    }

    /// <summary>Moves first and clamps afterwards, when the rows of the new position exist.</summary>
    protected override void Roll(Vector2 notches)
    {
        MoveContent(Rows.AnchoredPosition + (notches * WheelStep));
        base.Roll(Vector2.Zero);
    }

    protected override float PositionAlong(Axis axis)
    {
        if (axis != Direction)
            return base.PositionAlong(axis);

        if (totalCount <= 0 || TotalSpawnedItemsCount == 0)
            return 0.5f;

        float scrolled = ScrolledDistance();
        return HiddenSize() > 0 ? scrolled / HiddenSize() : scrolled > 0 ? 1 : 0;
    }

    protected override void MoveTo(Axis axis, float position)
    {
        if (axis != Direction || IsPlayingAnimation || totalCount <= 0 || TotalSpawnedItemsCount == 0)
            return;

        float wanted = Math.Max(0, HiddenSize()) * position;
        if (MathF.Abs(wanted - ScrolledDistance()) > ViewSize)
            InstantFocusOnListItem(Math.Clamp((int)(wanted / ElementSize) * contentConstraintCount, 0, totalCount - 1));

        StopMovement();
        MoveContent(Rows.AnchoredPosition + GetVector(wanted - ScrolledDistance()));
    }

    private static void ReturnRow(Transform row)
    {
        row.SceneObject.Get<IScrollable>()?.UninitItem();
        SimpleGOPool.Instance.ReturnObjectToPool(row.SceneObject);
    }

    private void ReturnAllRows()
    {
        foreach (Transform row in Rows.Children.Reverse().ToArray())
            ReturnRow(row);
    }

    private void ArrangeRows() => Rows.SceneObject.Get<UiLayoutGroup>()?.ArrangeNow();

    /// <summary>How much longer all items are than the view.</summary>
    private float HiddenSize() =>
        (ElementSize * MathF.Ceiling((float)totalCount / contentConstraintCount)) - contentSpacing - ViewSize;

    /// <summary>How far the start of the view is from where the first item would begin.</summary>
    private float ScrolledDistance()
    {
        Rect content = Rows.BoundsIn(View);
        float withinRows = Direction == Axis.Vertical ? content.YMax - View.Rect.YMax : View.Rect.X - content.X;
        return withinRows + (ElementSize * (SpawnedItemStartIndex / contentConstraintCount));
    }

    private float GetSize(UiRect row)
    {
        if (_gridLayout is { } grid)
            return contentSpacing + GetDimension(grid.CellSize);

        UiLayoutItem? needs = row.SceneObject.Get<UiLayoutItem>();
        float preferred = needs is null ? 0 : GetDimension(new Vector2(needs.PreferredWidth, needs.PreferredHeight));
        return contentSpacing + (preferred > 0 ? preferred : GetDimension(row.Size));
    }

    private int ReadGrid()
    {
        _gridLayout = Rows.SceneObject.Get<UiGrid>();
        GridLimit accepted = Direction == Axis.Vertical ? GridLimit.Columns : GridLimit.Rows;
        if (_gridLayout is { } grid && grid.Limit != accepted)
            EngineLog.Error($"The grid constraint {grid.Limit} is not supported: this list needs {accepted}", this);

        return _contentConstraintCount = Math.Max(1, _gridLayout?.LimitCount ?? 1);
    }

    /// <summary>Restarts the rows at an index and adds lines until they fill the view; returns their size.</summary>
    private float Refill(int index, bool atEnd)
    {
        _animations?.Cancel(callsBack: true);
        ReturnAllRows();
        SpawnedItemStartIndex = SpawnedItemEndIndex = index;
        float filled = 0;
        while (filled - contentSpacing < ViewSize && (atEnd ? NewItemAtEnd() : NewItemAtStart()) is > 0 and var size)
            filled += size;

        return filled;
    }

    private void NoteLine(float size)
    {
        ElementSize = Math.Max(ElementSize, size);
        if (size > threshold)
            threshold = size * ThresholdPerLineSize;
    }

    /// <summary>Makes up for a line at the anchored end, so that the other rows do not jump; returns the line's size.</summary>
    private float ShiftIf(bool isAnchoredEnd, float distance)
    {
        if (isAnchoredEnd)
            ShiftContent(GetVector(distance));

        return MathF.Abs(distance);
    }

    private void MakeValidElementSize()
    {
        if (ElementSize > 0)
            return;

        float size = TemplatesList is [{ Template.Transform: UiRect template }, ..] ? GetSize(template) : 0;
        ElementSize = size > 0 ? size : FallbackElementSize;
    }

    private void Prewarm(SrollItemData item) =>
        SimpleGOPool.Instance.PreWarmPool(item.Template, item.OverridePoolSize >= 0 ? item.OverridePoolSize : poolSize);

    /// <summary>Spawns and binds a row as the last child; null when no template serves the index.</summary>
    private UiRect? InstantiateNextItem(int index)
    {
        SrollItemData? item = TemplatesList.Find(candidate => candidate.IndexsToShow.Contains(index))
            ?? TemplatesList.Find(static candidate => candidate.IndexsToShow.Count == 0);
        if (item is null)
            return null;

        if (item.Template.Get<IScrollable>() is null)
        {
            EngineLog.Error("You need to add IScrollable impementation to your scrollable item script", item.Template);
            return null;
        }

        Prewarm(item);
        SceneObject row = SimpleGOPool.Instance.GetObjectFromPool(item.Template);
        row.Transform.SetParent(Rows, keepWorldPlace: false);
        row.Transform.LocalScale = Vector3.One;
        row.SetActive(true);
        Bind(row.Get<IScrollable>()!, index);
        return (UiRect)row.Transform;
    }

    private void Bind(IScrollable row, int index)
    {
        row.InitItem(index);
        OnNextItemInit?.Invoke(row, index);
    }
}
