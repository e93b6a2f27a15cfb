using Engine.Scene;

namespace Engine.Drawing;

/// <summary>Gives the UI elements on and below its object a camera and a position in the drawing order.</summary>
public abstract class DrawRoot : Component
{
    [Authored]
    private OrderLayer _layer;

    [Authored]
    private int _order;

    [Authored]
    private bool _overridesOrder;

    /// <summary>
    /// The camera that sees the content; null for the screen itself, which lies above everything that cameras see.
    /// </summary>
    public virtual ViewCamera? Camera => null;

    /// <summary>Whether a nested root uses its own sorting order instead of its parent's.</summary>
    public bool OverridesOrder
    {
        get => _overridesOrder;
        set => SetOrder(ref _overridesOrder, value);
    }

    public OrderLayer Layer
    {
        get => _layer;
        set => SetOrder(ref _layer, value);
    }

    public int Order
    {
        get => _order;
        set => SetOrder(ref _order, value);
    }

    private void SetOrder<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        DrawList.NoteOrderChanged();
    }
}
