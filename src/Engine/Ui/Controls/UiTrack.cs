using System.Numerics;
using Engine.Input;
using Engine.Scene;
using Engine.Ui.Layout;

namespace Engine.Ui.Controls;

/// <summary>A control with a handle that slides: the base of sliders and scroll bars.</summary>
public abstract class UiTrack : UiControl, IPressed, IReleased, IDragged
{
    [Authored]
    private UiRect? _handle;

    [Authored]
    private TrackDirection _direction;

    private Vector2 _grip;
    private int? _pointer;

    /// <summary>The handle; its parent is the rectangle that it slides through.</summary>
    public UiRect? Handle
    {
        get => _handle;
        set
        {
            _handle = value;
            ShowPosition();
        }
    }

    public TrackDirection Direction
    {
        get => _direction;
        set
        {
            _direction = value;
            ShowPosition();
        }
    }

    /// <summary>The handle's position along the track, from 0 to 1.</summary>
    protected abstract float Position { get; set; }

    /// <summary>The share of the track that the handle takes; 0 for a handle of fixed size.</summary>
    protected virtual float HandleShare => 0;

    protected Axis Axis =>
        _direction is TrackDirection.LeftToRight or TrackDirection.RightToLeft ? Axis.Horizontal : Axis.Vertical;

    private bool IsReversed => _direction is TrackDirection.RightToLeft or TrackDirection.TopToBottom;

    public void OnPressed(PointerEvent e)
    {
        if (_pointer is not null || !AnswersTouches)
            return;

        _pointer = e.Pointer;
        _grip = Vector2.Zero;
        if (_handle.IsAlive() && _handle.TryToLocal(e.Position, out Vector2 local) && _handle.Rect.Contains(local))
            _grip = local - _handle.Rect.Center;
        else
            Follow(e);
    }

    public void OnReleased(PointerEvent e)
    {
        if (_pointer == e.Pointer)
            _pointer = null;
    }

    public void OnDragStarted(PointerEvent e)
    {
    }

    public void OnDragged(PointerEvent e)
    {
        if (_pointer == e.Pointer && AnswersTouches)
            Follow(e);
    }

    public void OnDragEnded(PointerEvent e)
    {
    }

    protected override void OnEnabled() => ShowPosition();

    protected override void OnDisabled() => _pointer = null;

    /// <summary>Puts the handle where the value says.</summary>
    protected virtual void ShowPosition()
    {
        if (!_handle.IsAlive())
            return;

        float start = Position * (1 - HandleShare);
        Span(_handle, start, start + HandleShare);
    }

    /// <summary>Stretches a part from one share of the track to another.</summary>
    protected void Span(UiRect part, float from, float to)
    {
        if (IsReversed)
            (from, to) = (1 - to, 1 - from);

        part.AnchorMin = part.AnchorMin.With(Axis, from);
        part.AnchorMax = part.AnchorMax.With(Axis, to);
    }

    private void Follow(PointerEvent e)
    {
        UiRect room = _handle.OrNull()?.Parent as UiRect ?? Rect;
        if (!room.TryToLocal(e.Position, out Vector2 local))
            return;

        float size = room.Size.Along(Axis) * (1 - HandleShare);
        if (size <= 0)
            return;

        float start = room.Rect.Min.Along(Axis) + (room.Size.Along(Axis) * HandleShare / 2);
        float share = Math.Clamp(((local - _grip).Along(Axis) - start) / size, 0, 1);
        Position = IsReversed ? 1 - share : share;
    }
}
