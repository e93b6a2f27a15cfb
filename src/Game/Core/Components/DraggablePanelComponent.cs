using System.Numerics;

namespace Tilewind.Core.Components;

/// <summary>Makes this part of a panel a handle for dragging it.</summary>
public sealed class DraggablePanelComponent : QzvComponent, IDragged
{
    [Authored]
    internal UiRect _draggedObject = null!;

    private Vector2 _startDragPoint;
    private Vector3 _startPosition;

    public void OnDragStarted(PointerEvent e)
    {
        _startDragPoint = e.Position;
        _startPosition = _draggedObject.Position;
    }

    public void OnDragged(PointerEvent e) =>
        _draggedObject.Position = _startPosition + new Vector3(e.Position - _startDragPoint, 0);

    public void OnDragEnded(PointerEvent e)
    {
        // The panel stays where it is.
    }
}
