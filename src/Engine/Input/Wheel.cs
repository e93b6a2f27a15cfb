using System.Numerics;
using Engine.Scene;
using Engine.Ui;

namespace Engine.Input;

/// <summary>Delivers the mouse wheel to the list under the pointer.</summary>
internal static class Wheel
{
    /// <summary>Returns the nearest object around the topmost hit that takes the wheel, or null.</summary>
    public static SceneObject? FindTarget(IReadOnlyList<UiGraphic> hits)
    {
        if (hits.Count == 0)
            return null;

        SceneObject? scrolled = UiCalls.FindListener<IScrolled>(hits[0].SceneObject);
        SceneObject? dragged = UiCalls.FindListener<IDraggedByWheel>(hits[0].SceneObject);
        return dragged is not null && (scrolled is null || !scrolled.Transform.IsWithin(dragged.Transform)) ? dragged : scrolled;
    }

    /// <param name="e">The turn of the wheel.</param>
    /// <param name="isPointerDown">A listener that may be in a real drag gets no second one.</param>
    public static void Roll(PointerEvent e, bool isPointerDown)
    {
        e.Hits = UiPointer.HitsAt(e.Position);
        SceneObject? target = FindTarget(e.Hits);
        UiCalls.Send<IScrolled>(target, e, static (listener, e) => listener.OnScrolled(e));
        if (!isPointerDown && target?.Transform is UiRect rect)
            UiCalls.Send<IDraggedByWheel>(target, e, (listener, e) => Drag(listener, rect, e));
    }

    private static void Drag(IDraggedByWheel listener, UiRect rect, PointerEvent e)
    {
        e.IsDragging = true;
        listener.OnDragStarted(e);

        // A real drag also reports the point where it began before it moves on.
        listener.OnDragged(e);
        e.Delta = rect.ToScreen(new Vector2(0, -e.Wheel.Y * listener.WheelStep)) - rect.ToScreen(Vector2.Zero);
        e.Position += e.Delta;
        listener.OnDragged(e);
        listener.OnDragEnded(e);
    }
}
