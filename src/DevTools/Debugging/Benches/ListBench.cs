/*
 * Offers row operations on one LoopScroll for manual trials. Remove, Move, Lift and ScrollTo go
 * through the animation controller on the list's scene object, while Focus sets the list's
 * position directly.
 */
using Engine.Motion;
using Tilewind.Ui.Lists;

namespace Tilewind.DevTools.Debugging.Benches;

/// <summary>The row operations shared by the scroll bench and the list sandbox.</summary>
internal sealed class ListBench(LoopScroll list)
{
    private const float ScrollSeconds = 2;

    /// <summary>
    /// Looked up once at construction, so the list's scene object must already carry the
    /// controller.
    /// </summary>
    private readonly LoopScrollAnimaionController _animations = list.SceneObject.Get<LoopScrollAnimaionController>()!;

    public void Remove(int index) => _animations.AnimatedRemoveItem(index);

    public void Move(int source, int target) => _animations.AnimatedMoveItemToPosition(source, target);

    /// <summary>Moves a highlighted row, and the view follows it.</summary>
    public void Lift(int source, int target, Action? onLanding = null, Action? onRowPassed = null) =>
        _animations.AnimatedMoveItemHighlightedWithAutofocus(
            source, target, onBeforeScaleUp: null, _ => onLanding?.Invoke(), _ => onRowPassed?.Invoke());

    public void Focus(int index)
    {
        list.SetContentNormalizedPosition(list.CalcNormalizedItemPosition(index));
        // Focus bypasses the controller, so the visible rows are refreshed here after the jump.
        list.RefreshVisibleLayout();
    }

    /// <summary>
    /// Ends at the same normalized position as Focus, converted to the local position that the
    /// animation takes.
    /// </summary>
    public void ScrollTo(int index) => _animations.AnimateScrollMotionToLocalPosition(
        list.CalcContentLocalPositionAtNormalizedPosition(list.CalcNormalizedItemPosition(index)),
        ScrollSeconds,
        Ease.Linear,
        onDone: null);
}
