/*
 * Sizes its own object by what LayoutNeeds finds for its components, once for the width and then
 * for the height, with a mode for each side.
 */
using Engine.Scene;

namespace Engine.Ui.Layout;

/// <summary>Gives its object the size that its content wants.</summary>
public sealed class UiFitContent : LayoutPart
{
    [Authored]
    private FitMode _width;

    [Authored]
    private FitMode _height;

    public FitMode Width
    {
        get => _width;
        set => Set(ref _width, value);
    }

    public FitMode Height
    {
        get => _height;
        set => Set(ref _height, value);
    }

    protected internal override void SizeSelf(Axis axis)
    {
        FitMode mode = axis == Axis.Horizontal ? _width : _height;
        if (mode == FitMode.None)
            return;

        Needs needs = LayoutNeeds.Of(Rect, axis);
        // With replaces only the side of this axis, so the height pass keeps the width set before
        // it.
        Rect.SetSize(Rect.Size.With(axis, mode == FitMode.Min ? needs.Min : needs.Preferred));
    }
}
