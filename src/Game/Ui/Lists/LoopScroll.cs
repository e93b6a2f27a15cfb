using System.Numerics;
using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Lists;

/// <summary>A vertical list that keeps rows only for the entries near its view and takes them from the shared pool.</summary>
/// <remarks>
/// The owner fills <see cref="contentModel"/>, or calls <see cref="SetEntries"/>, and binds the rows in their
/// <see cref="ILoopScrollListItem.OnInit"/> or in <see cref="onItemSpawnedEvent"/>. Late in every frame the list moves its
/// content and then grows or shrinks its visible range at both ends. A row that has been placed is only moved by
/// <see cref="LoopScrollAnimaionController"/>.
/// </remarks>
public sealed class LoopScroll : Component, IDraggedByWheel
{
    private const float AlmostZero = 0.01f;
    private const float SlowestSpeed = 1;

    private static readonly Vector2 s_topLeft = new(0, 1);
    private static readonly Vector2 s_centre = new(0.5f);

    /// <summary>The share of the speed that is left after a second.</summary>
    [Authored]
    internal float _deAccelerationRate = 0.135f;

    [Authored]
    internal bool _inertia = true;

    [Authored]
    internal ScrollRestrictionType _restrictionType = ScrollRestrictionType.Elastic;

    /// <summary>The smoothing time of the elastic pull-back, in seconds.</summary>
    [Authored]
    internal float _elasticity = 0.1f;

    /// <summary>The strength of the resistance when the content is dragged beyond an edge.</summary>
    [Authored]
    internal float _elasticicOffsetMlt = 1;

    /// <summary>A row is given back when it is this many of the tallest rows outside the view.</summary>
    [Authored]
    internal float _spawnDistanceMultiplier = 2.1f;

    private readonly LoopScrollDrag _drag = new();
    private readonly List<ListItemInstanceData> _listInstances = [];

    /// <summary>The distance from the top of the content to the top of each entry, followed by the total height.</summary>
    private readonly List<float> _itemTops = [0];

    private bool _isDragging;
    private float _velocity;
    private float _previousPosition;
    private float _spawnDistance;
    private bool _isListLayoutDirty;
    private int _lastContentSize;

    /// <summary>Raised with the row, its model and its index whenever a row is bound to an entry.</summary>
    public event Action<ILoopScrollListItem, object?, int>? onItemSpawnedEvent;

    /// <summary>Raised when a row has gone back to the pool.</summary>
    public event Action<ILoopScrollListItem>? onItemReleasedEvent;

    /// <summary>Raised with the new height of the content.</summary>
    public event Action<float>? onContentSizeChangedEvent;

    public event Action? onDragStarted;

    /// <summary>Raised in every frame in which the list is at rest, not once for each gesture.</summary>
    public event Action? onScrollEnded;

    [Authored]
    public UiRect content { get; set; } = null!;

    [Authored]
    public UiRect viewRect { get; set; } = null!;

    /// <summary>Shown while more content lies below the view.</summary>
    [Authored]
    public SceneObject? ScrollStateObject { get; set; }

    /// <summary>Whether drags and the wheel move the list.</summary>
    [Authored]
    public bool Interactable { get; set; } = true;

    [Authored]
    public float WheelStep { get; set; } = 140;

    public List<ListItemData> contentModel { get; } = [];

    /// <summary>One record for each entry, after every frame.</summary>
    public IReadOnlyList<ListItemInstanceData> listInstances => _listInstances;

    public int VisibleIndexStart { get; set; }

    public int VisibleItemsCount { get; set; }

    /// <summary>The rectangle of the view in its own space, as of the last <see cref="RefreshBounds"/>.</summary>
    public Rect viewBounds { get; private set; }

    /// <summary>The rectangle of the content in the space of the view.</summary>
    public Rect contentBounds { get; private set; }

    /// <summary>The anchored y of the content: 0 at the top of the list, growing as it scrolls down.</summary>
    public float contentPosition
    {
        get => content.AnchoredPosition.Y;
        set => content.SetAnchoredPosY(value);
    }

    private int VisibleIndexEnd => VisibleIndexStart + VisibleItemsCount;

    private float ItemsSizesSum => _itemTops[^1];

    private float ViewHeight => viewRect.Size.Y;

    public static bool IsAlmostZero(float value) => MathF.Abs(value) < AlmostZero;

    public static bool IsAlmostZero(Vector2 value) => IsAlmostZero(value.X) && IsAlmostZero(value.Y);

    /// <summary>Replaces all entries, scrolls to the top and spawns the first rows at once.</summary>
    public void SetEntries(IEnumerable<ListItemData> entries)
    {
        contentModel.Clear();
        ClearAllVisibleListItems();
        contentModel.AddRange(entries);
        SetVelocity(0);
        RefreshVisibleListItemsAndLayout();
    }

    public bool IsInVisibleRange(int index) => index >= VisibleIndexStart && index < VisibleIndexEnd;

    /// <summary>Gives every row back and scrolls to the top. The entries stay.</summary>
    public void ClearAllVisibleListItems()
    {
        foreach (ListItemInstanceData record in _listInstances.ToArray())
            Release(record);

        _listInstances.Clear();
        VisibleIndexStart = VisibleItemsCount = 0;
        _lastContentSize = -1;
        if (content.Children.Count > 0)
            EngineLog.Error($"Found leaked list items '{content.Children.Count}' in the list", content);

        foreach (Transform leaked in content.Children.ToArray())
        {
            if (leaked.SceneObject.Get<PooledItem>() is null)
                leaked.SceneObject.DestroyNow();
            else
                SimpleGOPool.Instance.ReturnObjectToPool(leaked.SceneObject);
        }

        contentPosition = 0;
    }

    /// <summary>Binds every row of the visible range to its entry again and gives back the rows outside it.</summary>
    public void ReinitializeVisibleListItems()
    {
        RefreshVisibleLayout();
        for (int i = 0; i < _listInstances.Count; i++)
        {
            ListItemInstanceData record = _listInstances[i];
            if (!IsInVisibleRange(i))
                Release(record);
            else if (record.template != contentModel[i].template)
                Respawn(i);
            else
                Bind(record, i);
        }
    }

    /// <summary>Spawns and gives back rows until the visible range fits the position of the content.</summary>
    public void RefreshVisibleListItemsAndLayout()
    {
        RefreshLayoutIfCountChanged();
        RefreshBounds();
        SkipToView();

        // Every entry enters and leaves the range at most once.
        for (int passes = 2 * contentModel.Count; passes >= 0 && RefreshVisibleListItems(); passes--)
            _isListLayoutDirty = true;

        RefreshVisibleLayoutIfNeeded();
        ScrollStateObject.SetActiveSafe(viewBounds.Height < contentBounds.Height && viewBounds.Y - contentBounds.Y > AlmostZero);
    }

    /// <summary>Measures the entries again and resizes the content. Rows that are already placed stay where they are.</summary>
    public void RefreshVisibleLayout()
    {
        _isListLayoutDirty = false;
        _lastContentSize = contentModel.Count;
        AlignRecords();
        MeasureEntries();
        if (IsAlmostZero(content.Size.Y - ItemsSizesSum))
            return;

        content.SetSizeDeltaY(ItemsSizesSum);
        onContentSizeChangedEvent?.Invoke(ItemsSizesSum);
    }

    public void RefreshVisibleLayoutIfNeeded()
    {
        if (_isListLayoutDirty)
            RefreshVisibleLayout();
    }

    public void RefreshBounds()
    {
        viewBounds = viewRect.Rect;
        RefreshContentBounds();
    }

    public void RefreshContentBounds() => contentBounds = content.BoundsIn(viewRect);

    /// <summary>Gives an entry a row, also outside the visible range.</summary>
    /// <param name="respawn">Replaces a row that the entry already has.</param>
    public void ForceSpawnItem(int listIndex, bool respawn)
    {
        if (!HasEntry(listIndex))
        {
            EngineLog.Error($"Assert! isntance index out of range '{listIndex}'", this);
            return;
        }

        RefreshLayoutIfCountChanged();
        if (respawn || _listInstances[listIndex].listItem is null)
            Respawn(listIndex);
    }

    /// <summary>Moves an entry with its record. Its row stays where it is on the screen.</summary>
    public void ChangeModelItemListIndex(int index, int targetIndex)
    {
        if (!HasEntry(index) || !HasEntry(targetIndex))
        {
            int offending = HasEntry(index) ? targetIndex : index;
            EngineLog.Error($"Assert! Model index out of range {offending} (total count={contentModel.Count})", this);
            return;
        }

        AlignRecords();
        (ListItemData entry, ListItemInstanceData record) = (contentModel[index], _listInstances[index]);
        RemoveListItemFromModel(index, releaseRow: false);
        InsertListItemToModel(targetIndex, entry, record);
    }

    /// <summary>Removes an entry; an index outside the entries is ignored.</summary>
    public void RemoveListItemFromModel(int index, bool releaseRow)
    {
        if (!HasEntry(index))
            return;

        AlignRecords();
        contentModel.RemoveAt(index);
        RemoveVisibleListItem(index, releaseRow);
        MeasureEntries();
    }

    /// <summary>Removes the record of an entry and adjusts the visible range.</summary>
    public void RemoveVisibleListItem(int listIndex, bool releaseRow)
    {
        if (listIndex < VisibleIndexStart)
            VisibleIndexStart--;
        else if (listIndex < VisibleIndexEnd)
            VisibleItemsCount--;

        if (releaseRow)
            Release(_listInstances[listIndex]);

        _listInstances.RemoveAt(listIndex);
    }

    /// <summary>Inserts an entry; an index past the end appends it, and a negative one is ignored.</summary>
    public void InsertListItemToModel(int index, ListItemData entry, ListItemInstanceData? record = null)
    {
        if (index < 0)
            return;

        AlignRecords();
        if (index < contentModel.Count && index <= VisibleIndexStart)
            VisibleIndexStart++;
        else if (index <= VisibleIndexEnd)
            VisibleItemsCount++;

        index = Math.Min(index, contentModel.Count);
        contentModel.Insert(index, entry);
        _listInstances.Insert(index, record ?? new ListItemInstanceData());
        MeasureEntries();
    }

    /// <summary>Returns where the row of an entry belongs; the index is clamped into the entries.</summary>
    public Vector2 GetListItemContentTargetAnchoredPosition(int listIndex) =>
        new(0, -TopOf(Math.Min(listIndex, _itemTops.Count - 2)));

    /// <summary>
    /// Returns the content's local y at which an entry's top lies at the given offset below the top of the view.
    /// </summary>
    public float CalcContentLocalPositionWhenListItemAtPosition(int listIndex, float offset) =>
        (listIndex < _itemTops.Count - 1 ? TopOf(listIndex) : 0) - offset + (ViewHeight / 2);

    /// <summary>Returns the scroll position, from 0 at the top to 1 at the bottom, that centres an entry.</summary>
    public float CalcNormalizedItemPosition(int listIndex)
    {
        float hidden = ItemsSizesSum - ViewHeight;
        if (hidden <= 0 || ViewHeight <= 0)
            return 0;

        return Math.Clamp((TopOf(listIndex) + TopOf(listIndex + 1) - ViewHeight) / 2 / hidden, 0, 1);
    }

    public float CalcContentLocalPositionAtNormalizedPosition(float position) =>
        (ViewHeight / 2) + (Math.Max(0, ItemsSizesSum - ViewHeight) * position);

    /// <summary>Moves the content to a position from 0 at the top to 1 at the bottom, and stops it.</summary>
    public void SetContentNormalizedPosition(float position)
    {
        float y = CalcContentLocalPositionAtNormalizedPosition(Math.Clamp(position, 0, 1));
        content.LocalPosition = content.LocalPosition with { Y = y };
        _velocity = 0;
    }

    /// <summary>Sets the speed in units a second; positive values scroll down.</summary>
    public void SetVelocity(float velocity) => _velocity = velocity;

    /// <summary>Returns how far the content is beyond an edge: negative at the top, positive at the bottom.</summary>
    public float CalcContentOutOfBoundsOffset()
    {
        if (contentBounds.YMax < viewBounds.YMax || contentBounds.Height <= viewBounds.Height)
            return contentBounds.YMax - viewBounds.YMax;

        return Math.Max(0, contentBounds.Y - viewBounds.Y);
    }

    public void OnDragStarted(PointerEvent e)
    {
        if (!Interactable)
            return;

        viewRect.TryToLocal(e.Position, out Vector2 pointer);
        _drag.Begin(pointer.Y, contentPosition);
        _isDragging = true;
        onDragStarted?.Invoke();
    }

    public void OnDragged(PointerEvent e)
    {
        if (!Interactable || !_isDragging || !viewRect.TryToLocal(e.Position, out Vector2 pointer))
            return;

        RefreshBounds();
        float stiffness = _elasticicOffsetMlt / ViewHeight;
        contentPosition = _restrictionType == ScrollRestrictionType.Elastic
            ? _drag.FollowElastically(pointer.Y, contentPosition, CalcContentOutOfBoundsOffset(), stiffness)
            : _drag.Follow(pointer.Y);
        for (int i = 0; i < _listInstances.Count; i++)
            _listInstances[i].listItem?.OnDragEvent(e);
    }

    public void OnDragEnded(PointerEvent e) => _isDragging = false;

    /// <summary>Gives the row of a record back to the pool, if it has one.</summary>
    internal void Release(ListItemInstanceData record)
    {
        ILoopScrollListItem? row = record.listItem;
        (record.listItem, record.template, record.model) = (null, null, null);
        record.isInitialized = record.isAnimating = false;
        if (row is null)
            return;

        SimpleGOPool.Instance.ReturnObjectToPool(row.sceneObject);
        onItemReleasedEvent?.Invoke(row);
    }

    protected override void OnStarted()
    {
        RequirePivot(viewRect, s_centre, "Loop Scroll ViewRect' pivot must be (0.5;0.5)");
        RequirePivot(content, s_topLeft, "LoopScroll Content' pivot must be (0, 1)");
        Forbid<UiColumn>("LoopScroll Content should not contain layout group components");
        Forbid<UiFitContent>("LoopScroll Content should not contain size fitter component");
    }

    protected override void OnLateFrame()
    {
        RefreshBounds();
        if (FrameTime.UnscaledDelta > 0)
            Glide(FrameTime.UnscaledDelta);

        RefreshVisibleListItemsAndLayout();
    }

    protected override void OnDisabled() => _isDragging = false;

    private static void RequirePivot(UiRect rect, Vector2 pivot, string message)
    {
        if (rect.Pivot == pivot)
            return;

        EngineLog.Info(message, rect);
        rect.Pivot = pivot;
    }

    private void Forbid<T>(string message)
        where T : Component
    {
        if (content.SceneObject.Get<T>() is not { } found)
            return;

        EngineLog.Error(message, content);
        found.Destroy();
    }

    private bool HasEntry(int index) => index >= 0 && index < contentModel.Count;

    private float TopOf(int index) => _itemTops[Math.Clamp(index, 0, _itemTops.Count - 1)];

    private void Glide(float seconds)
    {
        float offset = CalcContentOutOfBoundsOffset();
        if (!_isDragging && _restrictionType == ScrollRestrictionType.Elastic && !IsAlmostZero(offset))
            contentPosition = Damping.Follow(contentPosition, contentPosition - offset, ref _velocity, _elasticity, seconds);
        else if (!_isDragging)
            Coast(seconds);

        if (_restrictionType == ScrollRestrictionType.Clamped)
            contentPosition -= offset;

        if (_isDragging && _inertia)
            _velocity = float.Lerp(_velocity, (contentPosition - _previousPosition) / seconds, Math.Min(1, seconds * 10));

        _previousPosition = contentPosition;
    }

    private void Coast(float seconds)
    {
        _velocity = _inertia ? _velocity * MathF.Pow(_deAccelerationRate, seconds) : 0;
        if (MathF.Abs(_velocity) < SlowestSpeed)
        {
            _velocity = 0;
            onScrollEnded?.Invoke();
        }
        else if (_restrictionType != ScrollRestrictionType.Clamped)
        {
            contentPosition += _velocity * seconds;
        }
    }

    private void RefreshLayoutIfCountChanged()
    {
        if (contentModel.Count != _lastContentSize)
            RefreshVisibleLayout();
    }

    private void MeasureEntries()
    {
        _itemTops.RemoveRange(1, _itemTops.Count - 1);
        ILoopScrollListItem? measured = null;
        float size = 0;
        foreach (ListItemData entry in contentModel)
        {
            if (entry.template != measured)
                (measured, size) = (entry.template, entry.template?.listItemSize ?? 0);

            _itemTops.Add(ItemsSizesSum + size);
        }
    }

    private void AlignRecords()
    {
        while (_listInstances.Count < contentModel.Count)
            _listInstances.Add(new ListItemInstanceData());

        while (_listInstances.Count > contentModel.Count)
            RemoveVisibleListItem(_listInstances.Count - 1, releaseRow: true);
    }

    /// <summary>After a jump, restarts the visible range at the view instead of spawning every row on the way.</summary>
    private void SkipToView()
    {
        float viewTop = contentBounds.YMax - viewBounds.YMax;
        bool isFarAbove = TopOf(VisibleIndexEnd) < viewTop - _spawnDistance;
        bool isFarBelow = TopOf(VisibleIndexStart) > viewTop + viewBounds.Height + _spawnDistance;
        if (!isFarAbove && !isFarBelow)
            return;

        for (int i = VisibleIndexStart; i < VisibleIndexEnd; i++)
        {
            if (!_listInstances[i].isAnimating)
                Release(_listInstances[i]);
        }

        int found = _itemTops.BinarySearch(viewTop);
        VisibleIndexStart = Math.Clamp(found < 0 ? ~found - 1 : found, 0, contentModel.Count);
        VisibleItemsCount = 0;
    }

    /// <summary>Adds or removes one entry at one end of the visible range; false when the range fits.</summary>
    private bool RefreshVisibleListItems()
    {
        float endEdge = contentBounds.YMax - TopOf(VisibleIndexEnd);
        if (endEdge > viewBounds.Y ? TryAddAtEnd() : endEdge < viewBounds.Y - _spawnDistance && TryRemove(VisibleIndexEnd - 1))
            return true;

        float startEdge = contentBounds.YMax - TopOf(VisibleIndexStart);
        if (startEdge < viewBounds.YMax)
            return TryAddAtStart();

        if (startEdge <= viewBounds.YMax + _spawnDistance || !TryRemove(VisibleIndexStart))
            return false;

        VisibleIndexStart++;
        return true;
    }

    private bool TryAddAtEnd()
    {
        if (!HasEntry(VisibleIndexEnd))
            return false;

        VisibleItemsCount++;
        Enter(VisibleIndexEnd - 1);
        return true;
    }

    private bool TryAddAtStart()
    {
        if (!HasEntry(VisibleIndexStart - 1))
            return false;

        VisibleItemsCount++;
        Enter(--VisibleIndexStart);
        return true;
    }

    private bool TryRemove(int index)
    {
        if (VisibleItemsCount <= 0 || !HasEntry(index) || _listInstances[index].isAnimating)
            return false;

        VisibleItemsCount--;
        Release(_listInstances[index]);
        return true;
    }

    /// <summary>Gives a row to an entry that enters the visible range. A row that is already animating there is kept.</summary>
    private void Enter(int index)
    {
        AlignRecords();
        if (_listInstances[index] is not { isAnimating: true, listItem: not null })
            Respawn(index);
    }

    private void Respawn(int index)
    {
        ListItemInstanceData record = _listInstances[index];
        Release(record);
        record.index = index;
        if (contentModel[index].template is not { } template)
            return;

        ILoopScrollListItem row = SimpleGOPool.Instance.GetObjectFromPool(template.sceneObject).Get<ILoopScrollListItem>()!;
        (record.listItem, record.template, record.size) = (row, template, row.listItemSize);
        if (record.size > _spawnDistance)
            _spawnDistance = record.size * _spawnDistanceMultiplier;

        UiRect rect = row.rectTransform;
        rect.SetParent(content, keepWorldPlace: false);
        rect.LocalScale = Vector3.One;
        rect.LocalRotation = Quaternion.Identity;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = s_topLeft;
        rect.AnchoredPosition = GetListItemContentTargetAnchoredPosition(index);
        rect.SizeDelta = new Vector2(viewRect.Size.X, record.size);
        record.isInitialized = true;
        row.sceneObject.SetActive(true);
        Bind(record, index);
    }

    private void Bind(ListItemInstanceData record, int index)
    {
        if (record.listItem is not { } row)
            return;

        record.model = contentModel[index].model;
        row.OnInit(index, record.model);
        onItemSpawnedEvent?.Invoke(row, record.model, index);
    }
}
