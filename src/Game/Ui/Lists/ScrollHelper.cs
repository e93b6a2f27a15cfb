using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Lists;

/// <summary>Lies over a scroll view, passes drags on to it, and turns taps into an event.</summary>
public sealed class ScrollHelper : QzvComponent, IDragged, IClicked, IScrolled
{
    [Authored]
    internal UiScrollView _anotherRect = null!;

    /// <summary>Stops snapping to a page as soon as the player drags.</summary>
    [Authored]
    internal UiPageView? _scrollSnap;

    private bool _isDragged;

    /// <summary>Raised with the screen position of a tap.</summary>
    public event Action<Vector2>? OnClick;

    public void OnDragStarted(PointerEvent e) => _anotherRect.OnDragStarted(e);

    public void OnDragged(PointerEvent e)
    {
        _isDragged = true;
        _scrollSnap.OrNull()?.StopTurning();
        _anotherRect.OnDragged(e);
    }

    public void OnDragEnded(PointerEvent e)
    {
        _isDragged = false;
        _anotherRect.OnDragEnded(e);
    }

    public void OnScrolled(PointerEvent e) => _anotherRect.OnScrolled(e);

    public void OnClicked(PointerEvent e)
    {
        if (_isDragged || e.IsDragging)
            return;

        _anotherRect.StopMovement();
        OnClick?.Invoke(e.Position);
    }

    protected override void OnDestroyed() => OnClick = null;
}
