namespace Tilewind.Meta.Social.Chatting;

/// <summary>A scroll view that follows one finger only. A second finger ends the drag, and lifting it resumes nothing.</summary>
/// <remarks>On a keyboard, M stands in for the second finger.</remarks>
public sealed class SingleTouchScrollRect : UiScrollView
{
    private PointerEvent? _lastDrag;

    public override void OnDragStarted(PointerEvent e)
    {
        if (UiPointer.PressCount > 1)
            return;

        _lastDrag = e;
        base.OnDragStarted(e);
    }

    public override void OnDragged(PointerEvent e)
    {
        if (UiPointer.PressCount <= 1)
            base.OnDragged(e);
    }

    protected override void OnLateFrame()
    {
        if (IsDragging && (UiPointer.PressCount > 1 || Keyboard.WentDown(Key.M)))
            OnDragEnded(_lastDrag!);

        base.OnLateFrame();
    }
}
