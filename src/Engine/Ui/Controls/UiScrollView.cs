using System.Numerics;
using Engine.Input;
using Engine.Loop;
using Engine.Scene;
using Engine.Ui.Layout;
using Engine.Values;

namespace Engine.Ui.Controls;

/// <summary>Shows a part of a larger content and lets the player move it by finger, wheel and scroll bar.</summary>
public class UiScrollView : Component, IDragPrepared, IDragged, IScrolled
{
    private const float SlowestSpeed = 1;

    private Vector2 _velocity;
    private Vector2 _grip;
    private Vector2 _contentAtGrip;
    private int? _pointer;
    private SceneObject? _outer;
    private int _outerPointer;

    private ScrollBounds _told;
    private Vector2 _lastPosition;

    [Authored]
    private UiRect? _content;

    [Authored]
    private UiRect? _view;

    [Authored]
    private UiScrollBar? _horizontalBar;

    [Authored]
    private UiScrollBar? _verticalBar;

    public Listeners<Vector2> Changed { get; } = new();

    public bool IsDragging => _pointer is not null;

    /// <summary>The scroll speed in the view's units per second.</summary>
    public Vector2 Velocity
    {
        get => _velocity;
        set => _velocity = value;
    }

    public UiRect View => _view.OrNull() ?? (UiRect)Transform;

    /// <summary>The place of the view on the content: 0 at the left and at the bottom, 1 at the right and at the top.</summary>
    public Vector2 Position
    {
        get => new(HorizontalPosition, VerticalPosition);
        set => (HorizontalPosition, VerticalPosition) = (value.X, value.Y);
    }

    public float HorizontalPosition
    {
        get => PositionAlong(Axis.Horizontal);
        set => MoveTo(Axis.Horizontal, value);
    }

    public float VerticalPosition
    {
        get => PositionAlong(Axis.Vertical);
        set => MoveTo(Axis.Vertical, value);
    }

    /// <summary>False while something else than the last swing of the finger moves the content.</summary>
    protected virtual bool GlidesOn => true;

    /// <summary>The share of the whole list that the content holds, which scales the handle of a scroll bar.</summary>
    protected virtual float BarShare => 1;

    public UiRect? Content
    {
        get => _content;
        set => _content = value;
    }

    /// <summary>The rectangle through which the content is seen; null for this object's own rectangle.</summary>
    public UiRect? Viewport
    {
        get => _view;
        set => _view = value;
    }

    public UiScrollBar? HorizontalBar
    {
        get => _horizontalBar;
        set => ChangeBar(ref _horizontalBar, value, MoveSideways);
    }

    public UiScrollBar? VerticalBar
    {
        get => _verticalBar;
        set => ChangeBar(ref _verticalBar, value, MoveUpAndDown);
    }

    [Authored]
    public bool Horizontal { get; set; } = true;

    [Authored]
    public bool Vertical { get; set; } = true;

    [Authored]
    public ScrollMovement Movement { get; set; } = ScrollMovement.Elastic;

    /// <summary>How many seconds a pulled content takes to spring back.</summary>
    [Authored]
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>The content goes on for a while when the finger lets it go.</summary>
    [Authored]
    public bool Inertia { get; set; } = true;

    /// <summary>The share of its speed that the content keeps for a second.</summary>
    [Authored]
    public float DecelerationRate { get; set; } = 0.135f;

    /// <summary>Scales how far the content follows a drag past its edge.</summary>
    [Authored]
    public float RubberScale { get; set; } = 1;

    /// <summary>How far one notch of the mouse wheel goes.</summary>
    [Authored]
    public float WheelStep { get; set; } = 120;

    /// <summary>Hides the scroll bars while everything is seen.</summary>
    [Authored]
    public bool HidesBars { get; set; }

    public void StopMovement() => _velocity = Vector2.Zero;

    public virtual void OnDragPrepared(PointerEvent e) => StopMovement();

    public virtual void OnDragStarted(PointerEvent e)
    {
        if (_pointer is not null || _outer is not null || !_content.IsAlive())
            return;

        _outer = FindOuter(e.Position - e.PressPosition);
        if (_outer is not null)
        {
            _outerPointer = e.Pointer;
            UiCalls.Send<IDragPrepared>(_outer, e, static (listener, e) => listener.OnDragPrepared(e));
            UiCalls.Send<IDragged>(_outer, e, static (listener, e) => listener.OnDragStarted(e));
            return;
        }

        if (!View.TryToLocal(e.PressPosition, out _grip))
            return;

        _pointer = e.Pointer;
        _contentAtGrip = _content.AnchoredPosition;
    }

    public virtual void OnDragged(PointerEvent e)
    {
        if (_outer is not null && _outerPointer == e.Pointer)
        {
            UiCalls.Send<IDragged>(_outer, e, static (listener, e) => listener.OnDragged(e));
            return;
        }

        if (_pointer != e.Pointer || !_content.IsAlive() || !View.TryToLocal(e.Position, out Vector2 local))
            return;

        Vector2 wanted = _contentAtGrip + local - _grip;
        Vector2 back = Overshoot(wanted - _content.AnchoredPosition);
        wanted += back;
        if (Movement == ScrollMovement.Elastic)
            wanted -= new Vector2(Rubber(back.X, View.Size.X), Rubber(back.Y, View.Size.Y)) * RubberScale;

        MoveContent(wanted);
    }

    public virtual void OnDragEnded(PointerEvent e)
    {
        if (_pointer == e.Pointer)
            _pointer = null;

        if (_outer is null || _outerPointer != e.Pointer)
            return;

        SceneObject outer = _outer;
        _outer = null;
        UiCalls.Send<IDragged>(outer, e, static (listener, e) => listener.OnDragEnded(e));
    }

    public virtual void OnScrolled(PointerEvent e)
    {
        if (!_content.IsAlive())
            return;

        // One wheel serves both directions: a view that only moves sideways takes the turns up and down too, unless a list
        // around it moves that way.
        bool isSideways = MathF.Abs(e.Wheel.X) > MathF.Abs(e.Wheel.Y);
        if (!(isSideways ? Horizontal : Vertical) && FindOuterView(isSideways) is { } outer)
        {
            outer.OnScrolled(e);
            return;
        }

        // Down and right lead on, whichever way the content lies.
        float onwards = isSideways ? e.Wheel.X : -e.Wheel.Y;
        if (Horizontal && Vertical)
            Roll(-e.Wheel);
        else
            Roll(Horizontal ? new Vector2(-onwards, 0) : new Vector2(0, onwards));
    }

    /// <summary>Moves the content by notches of the mouse wheel.</summary>
    protected virtual void Roll(Vector2 notches)
    {
        Vector2 way = notches * WheelStep;
        MoveContent(_content!.AnchoredPosition + way + Overshoot(way));
    }

    /// <summary>Moves the content along the axes that may move.</summary>
    protected virtual void MoveContent(Vector2 anchoredPosition)
    {
        Vector2 now = _content!.AnchoredPosition;
        _content.AnchoredPosition = new Vector2(Horizontal ? anchoredPosition.X : now.X, Vertical ? anchoredPosition.Y : now.Y);
    }

    /// <summary>Moves the content without disturbing a drag or its speed, to make up for rows that came or went.</summary>
    protected void ShiftContent(Vector2 way)
    {
        _content!.AnchoredPosition += way;
        _contentAtGrip += way;
        _lastPosition += way;
    }

    /// <summary>The further it is pulled past the edge, the less the content follows.</summary>
    private static float Rubber(float pulled, float room) =>
        room <= 0 ? 0 : (1 - (1 / ((MathF.Abs(pulled) * 0.55f / room) + 1))) * room * MathF.Sign(pulled);

    /// <summary>Finds an enclosing scroll view that should take a drag in this direction; null if there is none.</summary>
    private SceneObject? FindOuter(Vector2 way)
    {
        bool isSideways = MathF.Abs(way.X) > MathF.Abs(way.Y);
        bool isOwn = isSideways ? Horizontal : Vertical;
        return isOwn ? null : UiCalls.FindListener<IDragged>(Transform.Parent?.SceneObject);
    }

    private UiScrollView? FindOuterView(bool sideways)
    {
        UiScrollView? outer = Transform.Parent?.SceneObject.GetInParents<UiScrollView>();
        return outer is not null && (sideways ? outer.Horizontal : outer.Vertical) ? outer : null;
    }

    private Vector2 Overshoot(Vector2 moved)
    {
        if (Movement == ScrollMovement.Unrestricted)
            return Vector2.Zero;

        ScrollBounds bounds = ScrollBounds.Of(View, _content!);
        return new Vector2(
            Horizontal ? bounds.Overshoot(Axis.Horizontal, moved.X) : 0,
            Vertical ? bounds.Overshoot(Axis.Vertical, moved.Y) : 0);
    }

    protected virtual float PositionAlong(Axis axis)
    {
        if (!_content.IsAlive())
            return 0;

        ScrollBounds bounds = ScrollBounds.Of(View, _content);
        float hidden = bounds.Hidden(axis);
        float before = bounds.View.Min.Along(axis) - bounds.Content.Min.Along(axis);
        return hidden > 0.01f ? before / hidden : before > 0 ? 1 : 0;
    }

    protected virtual void MoveTo(Axis axis, float position)
    {
        if (!_content.IsAlive())
            return;

        // Code often fills a list and scrolls it in one go, before the next layout.
        LayoutRunner.Current.Run();
        ScrollBounds bounds = ScrollBounds.Of(View, _content);
        float wanted = bounds.View.Min.Along(axis) - (bounds.Hidden(axis) * position);
        float way = wanted - bounds.Content.Min.Along(axis);
        if (MathF.Abs(way) < 0.01f)
            return;

        Vector2 now = _content.AnchoredPosition;
        _content.AnchoredPosition = now.With(axis, now.Along(axis) + way);
        _velocity = _velocity.With(axis, 0);
    }

    protected override void OnEnabled()
    {
        _horizontalBar.OrNull()?.Changed.Add(MoveSideways);
        _verticalBar.OrNull()?.Changed.Add(MoveUpAndDown);
        _told = default;
    }

    protected override void OnDisabled()
    {
        _horizontalBar.OrNull()?.Changed.Remove(MoveSideways);
        _verticalBar.OrNull()?.Changed.Remove(MoveUpAndDown);
        _pointer = null;
        _outer = null;
        StopMovement();
    }

    protected override void OnLateFrame()
    {
        float delta = FrameTime.UnscaledDelta;
        if (!_content.IsAlive() || delta <= 0)
            return;

        if (!IsDragging && GlidesOn)
            Glide(delta);
        else if (Inertia)
            _velocity = Vector2.Lerp(_velocity, (_content.AnchoredPosition - _lastPosition) / delta, MathF.Min(1, delta * 10));

        _lastPosition = _content.AnchoredPosition;
        ScrollBounds bounds = ScrollBounds.Of(View, _content);
        if (bounds == _told)
            return;

        _told = bounds;
        ShowBar(_horizontalBar, bounds, Axis.Horizontal);
        ShowBar(_verticalBar, bounds, Axis.Vertical);
        Changed.Raise(Position);
    }

    private void MoveSideways(float position) => HorizontalPosition = position;

    private void MoveUpAndDown(float position) => VerticalPosition = position;

    private void Glide(float delta)
    {
        Vector2 back = Overshoot(Vector2.Zero);
        if (back == Vector2.Zero && _velocity == Vector2.Zero)
            return;

        Vector2 position = _content!.AnchoredPosition;
        position.X = Glide(position.X, back.X, ref _velocity.X, delta);
        position.Y = Glide(position.Y, back.Y, ref _velocity.Y, delta);
        if (Movement == ScrollMovement.Clamped)
            position += Overshoot(position - _content.AnchoredPosition);

        MoveContent(position);
    }

    private float Glide(float position, float back, ref float velocity, float delta)
    {
        if (Movement == ScrollMovement.Elastic && back != 0)
        {
            float next = Damping.Follow(position, position + back, ref velocity, Elasticity, delta);
            if (MathF.Abs(velocity) >= SlowestSpeed)
                return next;

            // The remaining movement is too small to see.
            velocity = 0;
            return position + back;
        }

        velocity = Inertia ? velocity * MathF.Pow(DecelerationRate, delta) : 0;
        if (MathF.Abs(velocity) < SlowestSpeed)
            velocity = 0;

        return position + (velocity * delta);
    }

    private void ShowBar(UiScrollBar? bar, ScrollBounds bounds, Axis axis)
    {
        if (!bar.IsAlive())
            return;

        float whole = bounds.Content.Size.Along(axis);
        float pulled = MathF.Abs(bounds.Overshoot(axis, 0));
        bar.Size = whole > 0 ? (bounds.View.Size.Along(axis) - pulled) / whole * BarShare : 1;
        bar.SetQuietly(PositionAlong(axis));
        if (HidesBars)
            bar.SceneObject.SetActive(bounds.Hidden(axis) > 0.01f);
    }

    private void ChangeBar(ref UiScrollBar? bar, UiScrollBar? value, Action<float> follow)
    {
        if (Running)
            bar.OrNull()?.Changed.Remove(follow);

        bar = value;
        if (Running)
            bar.OrNull()?.Changed.Add(follow);
    }
}
