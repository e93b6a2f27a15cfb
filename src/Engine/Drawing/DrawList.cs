using System.Runtime.InteropServices;
using Engine.Loop;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>
/// Everything that shows, sorted by camera, layer, order and tree. Drawing walks it forwards, touches walk it backwards.
/// It is kept until the tree or an order changes.
/// </summary>
public sealed partial class DrawList
{
    private const int Unseen = -1;

    private readonly List<DrawItem> _items = [];
    private readonly List<ScopeNode> _scopes = [];
    private readonly List<ViewCamera?> _views = [];
    private int _treeVersion = -1;
    private int _orderVersion;
    private int _builtOrder = -1;

    /// <summary>Everything that shows, bottom first.</summary>
    public IEnumerable<Drawable> Drawables
    {
        get
        {
            Refresh();
            return _items.Select(static item => item.Drawable);
        }
    }

    /// <summary>Tells the list of the running game that an order, a canvas or a camera changed.</summary>
    public static void NoteOrderChanged() => GameLoop.Current.DrawList._orderVersion++;

    /// <summary>The camera that sees an object; null when it lies on the screen itself. The outermost root decides.</summary>
    public static ViewCamera? CameraOf(Transform place)
    {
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

        _treeVersion = treeVersion;
        _builtOrder = _orderVersion;
        _items.Clear();
        _scopes.Clear();
        _views.Clear();
        _views.AddRange(ViewCamera.All);
        _views.Add(null);
        var outside = new Place(Scope: -1, ViewOfWorld(), Rank: 0, HasRoot: false);
        IReadOnlyList<Transform> roots = GameLoop.Current.Roots;
        for (int i = 0; i < roots.Count; i++)
            Add(roots[i], outside);

        CollectionsMarshal.AsSpan(_items).Sort(static (a, b) => DrawItem.Compare(a, b));
    }

    private void Add(Transform transform, Place place)
    {
        SceneObject sceneObject = transform.SceneObject;
        if (!sceneObject.ActiveInHierarchy)
            return;

        IReadOnlyList<Component> components = sceneObject.Components;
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

    private static long RankOf(Drawable drawable, Place place)
    {
        long own = DrawItem.RankOf(drawable.Layer, drawable.Order);
        return drawable.FollowsCanvasOrder ? place.Rank + own : own;
    }

    private int Enter(DrawScope scope, int parent)
    {
        int depth = parent < 0 ? 0 : _scopes[parent].Depth + 1;
        _scopes.Add(new ScopeNode(scope, parent, depth));
        return _scopes.Count - 1;
    }

    private Place Enter(DrawRoot root, Place place)
    {
        int view = place.HasRoot ? place.View : ViewOf(root.Camera);
        bool keepsOrder = place.HasRoot && !root.OverridesOrder;
        long rank = keepsOrder ? place.Rank : DrawItem.RankOf(root.Layer, root.Order);
        return place with { View = view, Rank = rank, HasRoot = true };
    }

    /// <summary>A canvas whose camera is switched off is not seen.</summary>
    private int ViewOf(ViewCamera? camera) => camera is null ? _views.Count - 1 : _views.IndexOf(camera);

    private int ViewOfWorld() => ViewCamera.Main is null ? _views.Count - 1 : 0;

    private readonly record struct ScopeNode(DrawScope Scope, int Parent, int Depth);

    private readonly record struct Place(int Scope, int View, long Rank, bool HasRoot);
}
