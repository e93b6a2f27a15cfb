/*
 * Keeps the layout of one game loop up to date. Layout parts and canvases register here, Mark
 * collects objects whose layout is stale, and Run turns these into their outermost governing
 * objects and arranges each of those. Arranging measures from the inside out and places from the
 * outside in, for all widths first and then for all heights. Run repeats this until FindChanges
 * sees no part whose size differs from the one noted at its last placement. While _arranging is
 * set, Mark, Run and ArrangeNow do nothing, so the changes that layout makes itself do not
 * schedule more work.
 */
using Engine.Loop;
using Engine.Scene;

namespace Engine.Ui.Layout;

/// <summary>Places what layouts govern, once a frame and only where something changed.</summary>
public sealed class LayoutRunner
{
    /// <summary>An inner layout may change again after the outer one. If they take more rounds than this, they never
    /// settle.</summary>
    private const int MaxRounds = 8;

    private static readonly ProcessValue<LayoutRunner?> s_current = new(null);

    private readonly GameLoop _loop;
    private readonly List<UiCanvas> _canvases = [];
    private readonly List<LayoutPart> _parts = [];
    /// <summary>
    /// Holds the objects as they were reported; ArrangeMarked maps them to their roots, so several
    /// marks in one branch cost one layout.
    /// </summary>
    private readonly HashSet<UiRect> _marked = [];
    private readonly List<UiRect> _roots = [];
    private readonly List<UiRect> _scratch = [];
    /// <summary>
    /// The loop's tree version at the last FindChanges. Children are compared only when it has
    /// moved on.
    /// </summary>
    private int _treeVersion;
    private bool _arranging;

    private LayoutRunner(GameLoop loop)
    {
        _loop = loop;
        loop.Layout.Add(0, (_, _) => Run());
    }

    public static LayoutRunner Current
    {
        get
        {
            GameLoop loop = GameLoop.Current;
            // A runner belongs to one loop. When the current loop is another one, a new runner
            // with empty lists takes over and hooks itself into that loop's layout step.
            if (s_current.Value is not { } runner || runner._loop != loop)
                s_current.Value = runner = new LayoutRunner(loop);

            return runner;
        }
    }

    /// <summary>Brings everything up to date now, for code that needs final sizes before the frame ends.</summary>
    public void Run()
    {
        if (_arranging)
            return;

        // Canvases come first, because the layouts below them work with the sizes set here.
        for (int i = 0; i < _canvases.Count; i++)
            _canvases[i].MatchScreen();

        for (int round = 0; round < MaxRounds; round++)
        {
            FindChanges();
            if (_marked.Count == 0)
                return;

            ArrangeMarked();
        }
    }

    /// <summary>Schedules the layout that governs this object, after its size or content has changed.</summary>
    public void Mark(UiRect rect)
    {
        // Placing items changes their sizes. Marks from that are dropped here, and FindChanges
        // finds what is really out of date by comparing sizes.
        if (!_arranging)
            _marked.Add(rect);
    }

    internal void Add(UiCanvas canvas) => _canvases.Add(canvas);

    internal void Remove(UiCanvas canvas) => _canvases.Remove(canvas);

    internal void Add(LayoutPart part) => _parts.Add(part);

    internal void Remove(LayoutPart part) => _parts.Remove(part);

    internal void ArrangeNow(UiRect rect)
    {
        // Arranges only from this object down, without looking for an outer layout. An existing
        // mark stays, so the next Run still handles it.
        if (_arranging || !rect.SceneObject.ActiveInHierarchy)
            return;

        Arrange(rect);
    }

    /// <summary>
    /// A group that is not running counts as absent, which also ends the branch for RootOf and
    /// Measure.
    /// </summary>
    private static UiLayoutGroup? GroupOf(UiRect rect) =>
        rect.SceneObject.Get<UiLayoutGroup>() is { Running: true } group ? group : null;

    /// <summary>The outermost object whose layout depends on the given one.</summary>
    private static UiRect RootOf(UiRect rect)
    {
        // For a row inside a column inside a plain panel, a mark on a child of the row climbs to
        // the column and stops there, because the panel has no group.
        while (rect.Parent is UiRect parent && GroupOf(parent) is not null)
            rect = parent;

        return rect;
    }

    private static int DepthOf(Transform place)
    {
        int depth = 0;
        for (Transform? above = place.Parent; above is not null; above = above.Parent)
            depth++;

        return depth;
    }

    private void FindChanges()
    {
        bool treeChanged = _treeVersion != _loop.TreeVersion;
        _treeVersion = _loop.TreeVersion;
        foreach (LayoutPart part in _parts)
        {
            bool hasOtherItems = treeChanged && part is UiLayoutGroup group && group.HasOtherItems(_scratch);
            // SizeAtArrange starts as NaN, which equals nothing, so a part that was never placed
            // is found here even without a mark.
            if (hasOtherItems || part.Rect.Size != part.SizeAtArrange)
                _marked.Add(part.Rect);
        }
    }

    private void ArrangeMarked()
    {
        _roots.Clear();
        foreach (UiRect rect in _marked)
        {
            UiRect root = RootOf(rect);
            if (root.SceneObject.ActiveInHierarchy && !_roots.Contains(root))
                _roots.Add(root);
        }

        _marked.Clear();
        // Outer roots go first, since arranging them can change the room that a root further down
        // works with.
        _roots.Sort(static (a, b) => DepthOf(a).CompareTo(DepthOf(b)));
        foreach (UiRect root in _roots)
            Arrange(root);
    }

    private void Arrange(UiRect root)
    {
        _arranging = true;
        try
        {
            // The whole branch gets its final widths before any height is measured, because a
            // height can depend on the width, as the row count of a grid does.
            Arrange(root, Axis.Horizontal);
            Arrange(root, Axis.Vertical);
        }
        finally
        {
            // Reset even when a component throws; otherwise every later Run and Mark would return
            // without doing anything.
            _arranging = false;
        }
    }

    private static void Arrange(UiRect root, Axis axis)
    {
        Measure(root, axis);
        Place(root, axis);
    }

    /// <summary>Measures children before their parent, because a layout needs its children's preferred sizes.</summary>
    private static void Measure(UiRect rect, Axis axis)
    {
        if (GroupOf(rect) is not { } group)
            return;

        foreach (Transform child in rect.ChildList)
        {
            if (child is UiRect inner && child.SceneObject.ActiveSelf)
                Measure(inner, axis);
        }

        // The children's groups have stored their needs by now, and this group reads them through
        // NeedsAlong.
        group.MeasureNow(axis);
    }

    /// <summary>Places a parent before its children, because a layout needs to know how much room it got.</summary>
    private static void Place(UiRect rect, Axis axis)
    {
        UiLayoutGroup? group = null;
        foreach (Component component in rect.SceneObject.ComponentList)
        {
            if (component is not LayoutPart { Running: true } part)
                continue;

            // Parts size their own object before the group arranges its items, so that the items
            // are spread over the final size.
            part.SizeSelf(axis);
            group ??= part as UiLayoutGroup;
        }

        if (group is not null)
        {
            // Items get their size here before the loop below enters them. A child without a group
            // still runs its own parts, but its children are not visited.
            group.ArrangeItems(axis);
            foreach (Transform child in rect.ChildList)
            {
                if (child is UiRect inner && child.SceneObject.ActiveSelf)
                    Place(inner, axis);
            }
        }

        // Both sides are final only after the vertical pass. Noting the size earlier would make
        // the part look changed in the next round.
        if (axis == Axis.Vertical)
            NoteSizes(rect);
    }

    private static void NoteSizes(UiRect rect)
    {
        foreach (Component component in rect.SceneObject.ComponentList)
        {
            if (component is LayoutPart part)
                part.SizeAtArrange = rect.Size;
        }
    }
}
