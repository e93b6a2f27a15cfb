/*
 * Holds sizes that take precedence over what the object's other components need. LayoutNeeds
 * collects those needs and passes them through Override, and the result reaches the governing
 * group or the object's own UiFitContent. Setters go through Set, so a changed value schedules a
 * new layout while the component runs.
 */
using Engine.Scene;

namespace Engine.Ui.Layout;

/// <summary>Overrides the layout sizes of its object. A negative value leaves that size to the content.</summary>
public sealed class UiLayoutItem : LayoutPart
{
    [Authored]
    private bool _ignoresLayout;

    /// <summary>
    /// Any negative value means unset; zero is a real override.
    /// </summary>
    [Authored]
    private float _minWidth = -1;

    [Authored]
    private float _minHeight = -1;

    [Authored]
    private float _preferredWidth = -1;

    [Authored]
    private float _preferredHeight = -1;

    [Authored]
    private float _flexibleWidth = -1;

    [Authored]
    private float _flexibleHeight = -1;

    /// <summary>The object keeps its own place among the others.</summary>
    public bool IgnoresLayout
    {
        get => _ignoresLayout;
        set => Set(ref _ignoresLayout, value);
    }

    public float MinWidth
    {
        get => _minWidth;
        set => Set(ref _minWidth, value);
    }

    public float MinHeight
    {
        get => _minHeight;
        set => Set(ref _minHeight, value);
    }

    public float PreferredWidth
    {
        get => _preferredWidth;
        set => Set(ref _preferredWidth, value);
    }

    public float PreferredHeight
    {
        get => _preferredHeight;
        set => Set(ref _preferredHeight, value);
    }

    public float FlexibleWidth
    {
        get => _flexibleWidth;
        set => Set(ref _flexibleWidth, value);
    }

    public float FlexibleHeight
    {
        get => _flexibleHeight;
        set => Set(ref _flexibleHeight, value);
    }

    internal Needs Override(Needs content, Axis axis)
    {
        bool isWidth = axis == Axis.Horizontal;
        float min = Choose(isWidth ? _minWidth : _minHeight, content.Min);
        float preferred = Choose(isWidth ? _preferredWidth : _preferredHeight, content.Preferred);
        float flexible = Choose(isWidth ? _flexibleWidth : _flexibleHeight, content.Flexible);
        // The preferred size never falls below the minimum: a minimum of 80 over content that
        // prefers 50 yields 80 for both.
        return new Needs(min, MathF.Max(min, preferred), flexible);
    }

    /// <summary>
    /// Because zero counts as set, a flexible size of 0 stops content that would grow from taking
    /// free room.
    /// </summary>
    private static float Choose(float own, float content) => own >= 0 ? own : content;
}
