/*
 * Ignores drags and wheel input by overriding the base scroll view's pointer handlers with empty
 * bodies that do not call the base.
 */
namespace Tilewind.Ui.Lists;

/// <summary>A scroll view that only code moves.</summary>
public sealed class ScrollRectNoTouchInput : UiScrollView
{
    public override void OnDragStarted(PointerEvent e)
    {
    }

    public override void OnDragged(PointerEvent e)
    {
    }

    public override void OnDragEnded(PointerEvent e)
    {
    }

    public override void OnScrolled(PointerEvent e)
    {
    }
}
