using System.Numerics;
using Engine.Loop;

namespace Engine.Scene;

/// <summary>The position, rotation and scale of a scene object, relative to its parent. Y points up.</summary>
public class Transform : EngineObject
{
    private readonly List<Transform> _children = [];
    private Vector3 _localPosition;
    private Vector3 _localScale = Vector3.One;
    private Quaternion _localRotation = Quaternion.Identity;
    private Matrix4x4 _localToWorld = Matrix4x4.Identity;
    private bool _stale = true;

    internal Transform(SceneObject owner)
    {
        SceneObject = owner;
    }

    public SceneObject SceneObject { get; }

    public string Name => SceneObject.Name;

    public Transform? Parent { get; private set; }

    /// <summary>The children in drawing order: later ones are drawn above earlier ones.</summary>
    public IReadOnlyList<Transform> Children => _children;

    /// <summary>The children as a list, which the engine's loops enumerate without allocating.</summary>
    internal List<Transform> ChildList => _children;

    public virtual Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            _localPosition = value;
            Invalidate();
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            _localScale = value;
            Invalidate();
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            _localRotation = value;
            Invalidate();
        }
    }

    /// <summary>The rotation in the plane of the screen, in degrees anticlockwise.</summary>
    public float LocalAngle
    {
        get => Turns.AngleOf(_localRotation);
        set => LocalRotation = Turns.InPlane(value);
    }

    public Vector3 WorldScale => Parent is null ? _localScale : _localScale * Parent.WorldScale;

    public Quaternion Rotation
    {
        get => Parent is null ? _localRotation : Parent.Rotation * _localRotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public float Angle
    {
        get => Turns.AngleOf(Rotation);
        set => Rotation = Turns.InPlane(value);
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value);
    }

    public ref readonly Matrix4x4 LocalToWorld
    {
        get
        {
            Refresh();
            return ref _localToWorld;
        }
    }

    /// <summary>The index among the siblings, which is the drawing order.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            List<Transform> siblings = Siblings;
            int now = siblings.IndexOf(this);
            int wanted = Math.Clamp(value, 0, siblings.Count - 1);
            if (now < 0 || now == wanted)
                return;

            siblings.RemoveAt(now);
            siblings.Insert(wanted, this);
            TreeChanged();
        }
    }

    public Transform Root => Parent is null ? this : Parent.Root;

    private List<Transform> Siblings => Parent?._children ?? GameLoop.Current.RootTransforms;

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(LocalToWorld, out Matrix4x4 worldToLocal) ? Vector3.Transform(world, worldToLocal) : Vector3.Zero;

    /// <summary>Recomputes the world transform if this object or a parent has moved.</summary>
    protected void Refresh()
    {
        if (!_stale)
            return;

        Parent?.Refresh();
        Measure();
        Matrix4x4 own = Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation);
        own.Translation = LocalPosition;
        _localToWorld = Parent is null ? own : own * Parent._localToWorld;
        _stale = false;
    }

    /// <summary>Lets a rectangle work out its size before its place.</summary>
    protected virtual void Measure()
    {
    }

    /// <summary>Marks everything below as moved. Whatever is stale already has only stale children.</summary>
    protected void Invalidate()
    {
        if (_stale)
            return;

        _stale = true;
        foreach (Transform child in _children)
            child.Invalidate();
    }

    private void TreeChanged()
    {
        GameLoop.Current.TreeVersion++;
        if (Parent is not { } parent)
            return;

        IReadOnlyList<Component> components = parent.SceneObject.Components;
        for (int i = 0; i < components.Count; i++)
        {
            Component component = components[i];
            if (component.Hooks.ChildrenChanged && component.Running)
                GameLoop.Guard(static watcher => watcher.CallChildrenChanged(), component);
        }
    }

    /// <summary>Takes over the local position, rotation and scale of another object.</summary>
    internal virtual void TakePlaceOf(Transform source)
    {
        _localPosition = source._localPosition;
        _localRotation = source._localRotation;
        _localScale = source._localScale;
        Invalidate();
    }

    /// <summary>
    /// Changes the parent. The world position, rotation and scale are kept unless <paramref name="keepWorldPlace"/> is false.
    /// </summary>
    public void SetParent(Transform? parent, bool keepWorldPlace = true)
    {
        if (ReferenceEquals(parent, Parent) || Destroyed)
            return;

        if (parent is not null && parent.IsWithin(this))
            throw new ArgumentException($"'{Name}' can't move below itself", nameof(parent));

        Vector3 position = keepWorldPlace ? Position : default;
        Quaternion rotation = Rotation;
        Vector3 scale = WorldScale;

        Detach();
        Place(parent);
        if (keepWorldPlace)
        {
            Rotation = rotation;
            LocalScale = Divide(scale, parent?.WorldScale ?? Vector3.One);
            Position = position;
        }

        SceneObject.MatchActivity();
    }

    public void MoveToFront() => SiblingIndex = int.MaxValue;

    public void MoveToBack() => SiblingIndex = 0;

    public bool IsWithin(Transform above)
    {
        for (Transform? place = this; place is not null; place = place.Parent)
        {
            if (ReferenceEquals(place, above))
                return true;
        }

        return false;
    }

    /// <summary>A descendant by its path of names, "Panel/Title"; null when there is none.</summary>
    public Transform? Find(string path)
    {
        Transform? place = this;
        foreach (string name in path.Split('/'))
            place = place?._children.Find(child => child.Name == name);

        return place;
    }

    internal void Place(Transform? parent)
    {
        Parent = parent;
        if (parent is not null)
            parent._children.Add(this);
        else if (!SceneObject.IsTemplate)
            GameLoop.Current.RootTransforms.Add(this);

        Invalidate();
        TreeChanged();
    }

    internal void Detach()
    {
        Siblings.Remove(this);
        TreeChanged();
        Parent = null;
    }

    private static Vector3 Divide(Vector3 size, Vector3 by) =>
        new(by.X == 0 ? 0 : size.X / by.X, by.Y == 0 ? 0 : size.Y / by.Y, by.Z == 0 ? 0 : size.Z / by.Z);
}
