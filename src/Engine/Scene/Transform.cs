using System.Numerics;
using Engine.Loop;

namespace Engine.Scene;

/// <summary>Place, turn and size of a scene object, relative to its parent. Y points up.</summary>
public partial class Transform : EngineObject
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

    /// <summary>In drawing order: later children are drawn above earlier ones.</summary>
    public IReadOnlyList<Transform> Children => _children;

    /// <summary>The same for loops of the engine: going through a list itself takes no memory.</summary>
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

    /// <summary>The turn in the plane of the screen, in degrees against the clock.</summary>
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

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(LocalToWorld, out Matrix4x4 worldToLocal) ? Vector3.Transform(world, worldToLocal) : Vector3.Zero;

    /// <summary>Recomputes what depends on this object's and its parents' places, if any of them changed.</summary>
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
}
