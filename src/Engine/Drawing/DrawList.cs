/*
 * Flattens the object tree into one sorted list of drawables, which Paint walks forwards and the
 * hit tests backwards. Refresh rebuilds the list only when the tree version or the order version
 * has moved on: Add descends from each root and hands a Place with scope, view and rank down to
 * the children. Items point to their scope and view by index into _scopes and _views, so the three
 * lists are filled together and every reader calls Refresh first. Alphas are measured anew for
 * each Paint.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Loop;
using Engine.Scene;
using Engine.Ui;

namespace Engine.Drawing;

/// <summary>
/// All visible drawables, sorted by camera, layer, order and hierarchy. Drawing walks the list forwards and hit tests walk it
/// backwards. It is cached until the hierarchy or an order changes.
/// </summary>
public sealed class DrawList
{
    /// <summary>
    /// Equals what IndexOf returns in ViewOf for a camera that is not in _views.
    /// </summary>
    private const int Unseen = -1;

    private readonly List<DrawItem> _items = [];
    private readonly List<ScopeNode> _scopes = [];
    private readonly List<ViewCamera?> _views = [];
    private int _treeVersion = -1;
    /// <summary>
    /// Counted up by NoteOrderChanged. _builtOrder keeps its value at the last build and starts at
    /// -1, so the first Refresh builds.
    /// </summary>
    private int _orderVersion;
    private int _builtOrder = -1;

    private readonly List<float> _alphas = [];
    private int _openScope = -1;

    /// <summary>The visible drawables, from back to front.</summary>
    public IEnumerable<Drawable> Drawables
    {
        get
        {
            Refresh();
            // The query is lazy and reads _items itself, so finish walking it before anything
            // causes a rebuild.
            return _items.Select(static item => item.Drawable);
        }
    }

    /// <summary>Makes the running game's draw list sort again, after an order, a canvas or a camera changed.</summary>
    public static void NoteOrderChanged() => GameLoop.Current.DrawList._orderVersion++;

    /// <summary>Returns the camera of the outermost draw root above an object; null for screen space.</summary>
    public static ViewCamera? CameraOf(Transform place)
    {
        // Overwritten at each running root on the way up, so the last one found is the outermost.
        DrawRoot? outermost = null;
        for (Transform? above = place; above is not null; above = above.Parent)
        {
            IReadOnlyList<Component> components = above.SceneObject.Components;
            for (int i = 0; i < components.Count; i++)
            {
                if (components[i] is DrawRoot { Running: true } root)
                    outermost = root;
            }
        }

        return outermost is null ? ViewCamera.Main : outermost.Camera;
    }

    private void Refresh()
    {
        int treeVersion = GameLoop.Current.TreeVersion;
        if (treeVersion == _treeVersion && _orderVersion == _builtOrder)
            return;

        // Both versions are stored before building, so an order change noted during the build
        // causes another one at the next call.
        _treeVersion = treeVersion;
        _builtOrder = _orderVersion;
        _items.Clear();
        _scopes.Clear();
        _views.Clear();
        _views.AddRange(ViewCamera.All);
        // Null stands for the screen. As the last entry it has the highest view number, so it is
        // painted after all cameras.
        _views.Add(null);
        var outside = new Place(Scope: -1, ViewOfWorld(), Rank: 0, HasRoot: false);
        IReadOnlyList<Transform> roots = GameLoop.Current.Roots;
        for (int i = 0; i < roots.Count; i++)
            Add(roots[i], outside);

        // This sort is not stable. Sequence differs for each item and settles equal ranks in tree
        // order.
        CollectionsMarshal.AsSpan(_items).Sort(static (a, b) => DrawItem.Compare(a, b));
    }

    /// <summary>
    /// Adds an object's drawables, then its children, depth first. Place is passed by value, so
    /// scopes and canvases entered here affect this subtree but not its siblings.
    /// </summary>
    private void Add(Transform transform, Place place)
    {
        SceneObject sceneObject = transform.SceneObject;
        if (!sceneObject.ActiveInHierarchy)
            return;

        IReadOnlyList<Component> components = sceneObject.Components;
        // The first pass enters every scope and canvas of the object, so they also apply to
        // drawables that stand before them among the components.
        int drawables = 0;
        for (int i = 0; i < components.Count; i++)
        {
            Component component = components[i];

            // A canvas that is switched off hides what it holds.
            if (component is DrawRoot { Enabled: false })
                return;

            if (!component.Running)
                continue;

            if (component is Drawable)
                drawables++;
            else if (component is DrawScope scope)
                place = place with { Scope = Enter(scope, place.Scope) };
            else if (component is DrawRoot root)
                place = Enter(root, place);
        }

        // Ends by the count from the first pass instead of an index limit, so no component may
        // start or stop running in between.
        for (int i = 0; drawables > 0; i++)
        {
            if (components[i] is not Drawable { Running: true } drawable)
                continue;

            drawables--;
            if (place.View != Unseen)
                _items.Add(new DrawItem(drawable, place.Scope, place.View, RankOf(drawable, place), _items.Count));
        }

        IReadOnlyList<Transform> children = transform.Children;
        for (int i = 0; i < children.Count; i++)
            Add(children[i], place);
    }

    /// <summary>
    /// Adds the drawable's rank to its canvas's if it follows it: with both layers 0, canvas order
    /// 10 and own order 3 give 13. Two int orders sum to less than 2^32 in size, so with layers
    /// 2^33 apart they can't reach into the next layer.
    /// </summary>
    private static long RankOf(Drawable drawable, Place place)
    {
        long own = DrawItem.RankOf(drawable.Layer, drawable.Order);
        return drawable.FollowsCanvasOrder ? place.Rank + own : own;
    }

    /// <summary>
    /// A scope is added after its parent and so has the higher number, on which MeasureAlphas
    /// relies. Depth is 0 for an outermost scope and 1 for one inside it.
    /// </summary>
    private int Enter(DrawScope scope, int parent)
    {
        int depth = parent < 0 ? 0 : _scopes[parent].Depth + 1;
        _scopes.Add(new ScopeNode(scope, parent, depth));
        return _scopes.Count - 1;
    }

    /// <summary>
    /// Only the outermost canvas picks the view, as in CameraOf; those inside inherit it, even if
    /// it is Unseen. An inner canvas also keeps the inherited rank unless it overrides the order.
    /// </summary>
    private Place Enter(DrawRoot root, Place place)
    {
        int view = place.HasRoot ? place.View : ViewOf(root.Camera);
        bool keepsOrder = place.HasRoot && !root.OverridesOrder;
        long rank = keepsOrder ? place.Rank : DrawItem.RankOf(root.Layer, root.Order);
        return place with { View = view, Rank = rank, HasRoot = true };
    }

    /// <summary>A canvas whose camera is switched off is not seen.</summary>
    private int ViewOf(ViewCamera? camera) => camera is null ? _views.Count - 1 : _views.IndexOf(camera);

    /// <summary>
    /// For objects outside any canvas. View 0 relies on the main camera being first in
    /// ViewCamera.All.
    /// </summary>
    private int ViewOfWorld() => ViewCamera.Main is null ? _views.Count - 1 : 0;

    /// <summary>Draws the list from back to front.</summary>
    public void Paint(IPainter painter)
    {
        Refresh();
        MeasureAlphas();
        _openScope = -1;
        int view = -1;
        foreach (DrawItem item in _items)
        {
            float alpha = item.Scope < 0 ? 1 : _alphas[item.Scope];
            if (alpha <= 0)
                continue;

            // Items are sorted by view, so the painter gets each matrix at most once per Paint.
            if (item.View != view)
            {
                MoveTo(-1, painter);
                view = item.View;
                painter.Use(_views[view]?.WorldToView ?? ScreenToView());
            }

            MoveTo(item.Scope, painter);
            // A drawable that throws is logged and the rest are still painted, with the scopes
            // still in step.
            try
            {
                item.Drawable.Draw(painter, alpha);
            }
            catch (Exception failure)
            {
                EngineLog.Exception(failure, item.Drawable);
            }
        }

        MoveTo(-1, painter);
    }

    /// <summary>The topmost graphic under a point that catches touches.</summary>
    public UiGraphic? HitTest(Vector2 screenPoint)
    {
        Refresh();
        for (int i = _items.Count - 1; i >= 0; i--)
        {
            // The cast holds because IsHit is true only for a UiGraphic.
            if (IsHit(_items[i], screenPoint))
                return (UiGraphic)_items[i].Drawable;
        }

        return null;
    }

    /// <summary>Collects the touchable graphics under a point, topmost first.</summary>
    public void HitTest(Vector2 screenPoint, List<UiGraphic> hits)
    {
        Refresh();
        for (int i = _items.Count - 1; i >= 0; i--)
        {
            // Hits are appended; the list is not cleared first.
            if (IsHit(_items[i], screenPoint))
                hits.Add((UiGraphic)_items[i].Drawable);
        }
    }

    internal static Matrix4x4 ScreenToView() =>
        Matrix4x4.CreateScale(2 / GameScreen.Width, 2 / GameScreen.Height, 0) * Matrix4x4.CreateTranslation(-1, -1, 0.5f);

    /// <summary>
    /// Each scope around the graphic must let the point through, up to the outermost. The graphic's
    /// own test comes last, after its rectangle has matched.
    /// </summary>
    private bool IsHit(in DrawItem item, Vector2 screenPoint)
    {
        if (item.Drawable is not UiGraphic { CatchesPointer: true } graphic)
            return false;

        if (!ScreenPoints.TryToLocal(graphic.Transform, _views[item.View], screenPoint, out Vector2 local))
            return false;

        if (!graphic.Rect.Rect.Contains(local))
            return false;

        for (int scope = item.Scope; scope >= 0; scope = _scopes[scope].Parent)
        {
            if (!_scopes[scope].Scope.LetsThrough(screenPoint))
                return false;
        }

        return graphic.IsHit(screenPoint);
    }

    /// <summary>
    /// Fills _alphas with one product per scope, under the same index as in _scopes: 0.5 inside 0.5
    /// gives 0.25.
    /// </summary>
    private void MeasureAlphas()
    {
        // Outer scopes come first in the list, so that their sums are there.
        _alphas.Clear();
        foreach (ScopeNode node in _scopes)
            _alphas.Add(node.Scope.ContentAlpha * (node.Parent < 0 ? 1 : _alphas[node.Parent]));
    }

    private void MoveTo(int scope, IPainter painter)
    {
        if (scope == _openScope)
            return;

        int common = scope;
        while (!IsOpen(common))
            common = _scopes[common].Parent;

        for (; _openScope != common; _openScope = _scopes[_openScope].Parent)
            _scopes[_openScope].Scope.End(painter);

        Open(scope, common, painter);
        _openScope = scope;
    }

    /// <summary>
    /// Climbs from the open scope to the depth of the asked one and compares the two there. -1
    /// counts as open, which ends the search in MoveTo.
    /// </summary>
    private bool IsOpen(int scope)
    {
        if (scope < 0)
            return true;

        int open = _openScope;
        while (open >= 0 && _scopes[open].Depth > _scopes[scope].Depth)
            open = _scopes[open].Parent;

        return open == scope;
    }

    /// <summary>
    /// Recurses to the parent first, so that outer scopes begin before inner ones. The second
    /// number must be the scope itself, one of its ancestors or -1, or the climb would not stop
    /// there.
    /// </summary>
    private void Open(int scope, int above, IPainter painter)
    {
        if (scope == above)
            return;

        Open(_scopes[scope].Parent, above, painter);
        _scopes[scope].Scope.Begin(painter);
    }

    private readonly record struct ScopeNode(DrawScope Scope, int Parent, int Depth);

    /// <summary>
    /// What a subtree inherits: its innermost scope, its view, its canvas's rank and whether it
    /// lies within a canvas.
    /// </summary>
    private readonly record struct Place(int Scope, int View, long Rank, bool HasRoot);
}
