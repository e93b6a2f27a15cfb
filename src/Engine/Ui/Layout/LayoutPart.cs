using System.Numerics;
using Engine.Scene;

namespace Engine.Ui.Layout;

/// <summary>A component that influences layout and marks it dirty when its settings change.</summary>
public abstract class LayoutPart : Component
{
    public UiRect Rect => (UiRect)Transform;

    /// <summary>The size that the last layout worked with.</summary>
    internal Vector2 SizeAtArrange { get; set; } = new(float.NaN);

    /// <summary>Schedules this object for the next layout pass.</summary>
    public void SetDirty() => LayoutRunner.Current.Mark(Rect);

    /// <summary>Sets the size of this part's own object. It is called for the width first, then for the height.</summary>
    protected internal virtual void SizeSelf(Axis axis)
    {
    }

    protected override void OnEnabled()
    {
        Rect.IsGoverned = true;
        LayoutRunner.Current.Add(this);
        SetDirty();
    }

    protected override void OnDisabled()
    {
        LayoutRunner.Current.Remove(this);
        SetDirty();
    }

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        if (Running)
            SetDirty();
    }
}
