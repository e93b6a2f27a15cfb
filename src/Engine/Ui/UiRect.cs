using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Engine.Ui.Layout;
using Engine.Values;

namespace Engine.Ui;

/// <summary>
/// A rectangle of the user interface, tied to its parent's rectangle by anchors. On an overlay canvas world units are pixels.
/// </summary>
public sealed class UiRect : Transform
{
    private Vector2 _anchorMin = new(0.5f, 0.5f);
    private Vector2 _anchorMax = new(0.5f, 0.5f);
    private Vector2 _pivot = new(0.5f, 0.5f);
    private Vector2 _sizeDelta = new(100, 100);
    private Vector2 _anchoredPosition;
    private Vector2 _size;
    private float _depth;

    internal UiRect(SceneObject owner)
        : base(owner)
    {
    }

    /// <summary>The lower left anchor, as a share of the parent's size.</summary>
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Set(ref _anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Set(ref _anchorMax, value);
    }

    /// <summary>The point that position, rotation and scale refer to, as a share of the size.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Set(ref _pivot, value);
    }

    /// <summary>The size beyond what the anchors span.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set
        {
            if (_sizeDelta == value)
                return;

            Set(ref _sizeDelta, value);
            NoteNeedsChanged();
        }
    }

    /// <summary>The pivot's position relative to the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set => Set(ref _anchoredPosition, value);
    }

    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + _anchoredPosition, _depth);
        set
        {
            _depth = value.Z;
            _anchoredPosition = new Vector2(value.X, value.Y) - AnchorPoint;
            Invalidate();
        }
    }

    public Vector2 Size
    {
        get
        {
            Refresh();
            return _size;
        }
    }

    /// <summary>The rectangle in its own space, with the pivot at (0, 0).</summary>
    public Rect Rect
    {
        get
        {
            Vector2 size = Size;
            return new Rect(-_pivot.X * size.X, -_pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// <summary>The lower left corner relative to the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - (_sizeDelta * _pivot);
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The upper right corner relative to the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => _anchoredPosition + (_sizeDelta * (Vector2.One - _pivot));
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The size at the last layout, against which changes are reported to the components.</summary>
    internal Vector2 SizeAtLayout { get; set; } = new(float.NaN);

    /// <summary>True when a layout places this rectangle or its children and must be told of changes.</summary>
    internal bool IsGoverned { get; set; }

    private Rect ParentRect => Parent is UiRect parent ? parent.Rect : default;

    private Vector2 AnchorPoint
    {
        get
        {
            Rect parent = ParentRect;
            Vector2 share = _anchorMin + ((_anchorMax - _anchorMin) * _pivot);
            return parent.Min + (parent.Size * share);
        }
    }

    /// <summary>Ties all four edges to the parent's, with margins.</summary>
    public void Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SetOffsets(new Vector2(left, bottom), new Vector2(-right, -top));
    }

    /// <summary>Gives the rectangle a size, whatever its anchors are.</summary>
    public void SetSize(Vector2 size) => SizeDelta = size - (ParentRect.Size * (_anchorMax - _anchorMin));

    /// <summary>Returns this rectangle in the local space of another transform.</summary>
    public Rect BoundsIn(Transform space)
    {
        Matrix4x4.Invert(space.LocalToWorld, out Matrix4x4 toSpace);
        Matrix4x4 place = LocalToWorld * toSpace;
        Vector2 one = Vector2.Transform(Rect.Min, place);
        Vector2 other = Vector2.Transform(Rect.Max, place);
        return Rect.Between(Vector2.Min(one, other), Vector2.Max(one, other));
    }

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        Rect rect = Rect;
        corners[0] = ToWorld(new Vector3(rect.X, rect.Y, 0));
        corners[1] = ToWorld(new Vector3(rect.X, rect.YMax, 0));
        corners[2] = ToWorld(new Vector3(rect.XMax, rect.YMax, 0));
        corners[3] = ToWorld(new Vector3(rect.XMax, rect.Y, 0));
    }

    /// <summary>The point of this rectangle's plane under a pixel; false when the plane is seen from its edge.</summary>
    public bool TryToLocal(Vector2 screenPoint, out Vector2 local) =>
        ScreenPoints.TryToLocal(this, DrawList.CameraOf(this), screenPoint, out local);

    public bool ContainsScreenPoint(Vector2 screenPoint) => TryToLocal(screenPoint, out Vector2 local) && Rect.Contains(local);

    /// <summary>Converts a point of this rectangle into screen pixels.</summary>
    public Vector2 ToScreen(Vector2 local) => ScreenPoints.FromWorld(ToWorld(new Vector3(local, 0)), DrawList.CameraOf(this));

    /// <summary>Tells the enclosing layout that this object's preferred size has changed.</summary>
    internal void NoteNeedsChanged()
    {
        if (IsGoverned)
            LayoutRunner.Current.Mark(this);
    }

    internal override void TakePlaceOf(Transform source)
    {
        base.TakePlaceOf(source);
        if (source is not UiRect rect)
            return;

        _anchorMin = rect._anchorMin;
        _anchorMax = rect._anchorMax;
        _pivot = rect._pivot;
        _sizeDelta = rect._sizeDelta;
        _anchoredPosition = rect._anchoredPosition;
        _depth = rect._depth;
    }

    protected override void Measure() => _size = _sizeDelta + ((_anchorMax - _anchorMin) * ParentRect.Size);

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;

        field = value;
        Invalidate();
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + (_sizeDelta * _pivot);
    }
}
