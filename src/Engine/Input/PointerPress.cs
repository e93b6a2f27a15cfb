using System.Numerics;
using Engine.Loop;
using Engine.Scene;
using Engine.Ui;

namespace Engine.Input;

/// <summary>Tracks one press on the interface and sends its press, drag, release and click events in order.</summary>
internal sealed class PointerPress(PointerEvent pointerEvent)
{
    private const double DoubleClickSeconds = 0.25;
    private const float DoubleClickPixels = 30;

    private readonly PointerEvent _event = pointerEvent;
    private readonly List<SceneObject> _over = [];
    private SceneObject? _pressed;
    private SceneObject? _clicked;
    private SceneObject? _dragged;
    private bool _clickStands = true;

    /// <summary>When the press has clicked something; null if it has not.</summary>
    private double? _clickTime;

    /// <summary>What the click was in, as a modal.</summary>
    private SceneObject? _window;

    /// <param name="before">The press before this one, by any finger.</param>
    public void Begin(PointerPress? before)
    {
        _clickStands = before?.HasClosedWindow(_event.PressPosition) != true;
        SceneObject? top = LookBelow();
        _clicked = UiCalls.FindListener<IClicked>(top);
        _dragged = UiCalls.FindListener<IDragged>(top);
        _pressed = UiCalls.FindListener<IPressed>(top) ?? _clicked;

        UiFocus.LeaveFor(top);
        ComeOver(top);
        UiCalls.Send<IPressed>(_pressed, _event, static (listener, e) => listener.OnPressed(e));
        UiCalls.Send<IDragPrepared>(_dragged, _event, static (listener, e) => listener.OnDragPrepared(e));
    }

    public void Move(Vector2 position)
    {
        _event.Delta = position - _event.Position;
        _event.Position = position;
        ComeOver(LookBelow());

        float way = Vector2.Distance(position, _event.PressPosition);
        if (!_event.IsDragging && _dragged is not null && way >= UiPointer.DragThreshold)
            StartDrag();

        if (_event.IsDragging)
            UiCalls.Send<IDragged>(_dragged, _event, static (listener, e) => listener.OnDragged(e));
    }

    public void Release(Vector2 position)
    {
        _event.Position = position;
        SceneObject? top = LookBelow();
        bool isClick = _clickStands && _clicked is not null && ReferenceEquals(UiCalls.FindListener<IClicked>(top), _clicked);

        SendReleased();
        if (isClick)
        {
            (_clickTime, _window) = (FrameTime.UnscaledNow, WindowOf(_clicked!));
            UiCalls.Send<IClicked>(_clicked, _event, static (listener, e) => listener.OnClicked(e));
        }

        End();
    }

    /// <summary>Ends the press without a click.</summary>
    public void Cancel()
    {
        SendReleased();
        End();
    }

    /// <summary>
    /// Whether this press has just closed a window at that place, such as a modal with its close button. The second click of a
    /// double click must not reach what lay below. Rows that move up when one is removed do take it.
    /// </summary>
    private bool HasClosedWindow(Vector2 place) =>
        _clickTime is { } time
        && FrameTime.UnscaledNow - time < DoubleClickSeconds
        && Vector2.Distance(place, _event.Position) < DoubleClickPixels
        && _window is not { Destroyed: false, ActiveInHierarchy: true };

    /// <summary>Returns the part of the canvas in which the object lies.</summary>
    private static SceneObject WindowOf(SceneObject part)
    {
        Transform window = part.Transform;
        while (window.Parent is { } parent && parent.SceneObject.Get<UiCanvas>() is null)
            window = parent;

        return window.SceneObject;
    }

    private SceneObject? LookBelow()
    {
        _event.Hits = UiPointer.HitsAt(_event.Position);
        return _event.Hits.Count == 0 ? null : _event.Hits[0].SceneObject;
    }

    private void StartDrag()
    {
        _event.IsDragging = true;
        if (!ReferenceEquals(_pressed, _dragged))
        {
            // Dragging a list by one of its buttons must not click the button.
            _clickStands = false;
            SendReleased();
        }

        UiCalls.Send<IDragged>(_dragged, _event, static (listener, e) => listener.OnDragStarted(e));
    }

    private void SendReleased()
    {
        SceneObject? pressed = _pressed;
        _pressed = null;
        UiCalls.Send<IReleased>(pressed, _event, static (listener, e) => listener.OnReleased(e));
    }

    private void End()
    {
        if (_event.IsDragging)
            UiCalls.Send<IDragged>(_dragged, _event, static (listener, e) => listener.OnDragEnded(e));

        _event.IsDragging = false;
        ComeOver(null);
    }

    /// <summary>Sends leave events, innermost object first, and then enter events.</summary>
    private void ComeOver(SceneObject? top)
    {
        for (int i = 0; i < _over.Count; i++)
        {
            SceneObject before = _over[i];
            if (top is not null && top.Transform.IsWithin(before.Transform))
                continue;

            _over.RemoveAt(i--);
            UiCalls.Send<IPointerLeft>(before, _event, static (listener, e) => listener.OnPointerLeft(e));
        }

        int place = 0;
        for (Transform? above = top?.Transform; above is not null && !_over.Contains(above.SceneObject); above = above.Parent)
        {
            _over.Insert(place++, above.SceneObject);
            UiCalls.Send<IPointerEntered>(above.SceneObject, _event, static (listener, e) => listener.OnPointerEntered(e));
        }
    }
}
