using System.Numerics;

namespace Tilewind.Ui.CustomLayout;

/// <summary>Lines up the children that carry a <see cref="CustomLayoutElement"/>, keeping their own sizes.</summary>
/// <remarks>
/// The group lays them out in the layout step of a frame in which the set of active elements changed or
/// <see cref="SetDirty"/> was called. A change of sizes alone starts no layout, and a disabled group does nothing.
/// </remarks>
public abstract class CustomLayoutGroup : LayoutPart
{
    private readonly List<CustomLayoutElement> _activeLayoutElements = [];
    private readonly Dictionary<CustomLayoutElement, float> _cachedOriginalWidths = [];
    private readonly Dictionary<CustomLayoutElement, float> _cachedOriginalHeights = [];
    private bool _isDirty;
    private bool _manualRefreshOnly;

    [Authored]
    public float Spacing { get; set; }

    [Authored]
    public ChildAlignment ChildAlignment { get; set; }

    /// <summary>The group sets the widths of its elements.</summary>
    [Authored]
    public bool ChildExpandWidth { get; set; }

    /// <summary>The group sets the heights of its elements.</summary>
    [Authored]
    public bool ChildExpandHeight { get; set; }

    /// <summary>Divides the free room among the elements as an extra gap after each; the gap may be negative.</summary>
    [Authored]
    public bool ForceSpaceExpand { get; set; } = true;

    public IReadOnlyList<CustomLayoutElement> ActiveLayoutElements => _activeLayoutElements;

    public UiRect SelfTransform => Rect;

    /// <summary>Requests a layout in this frame, even if the group is otherwise only refreshed by hand.</summary>
    public new void SetDirty()
    {
        _isDirty = true;
        base.SetDirty();
    }

    /// <summary>Stops or resumes watching the children.</summary>
    public void SetManualRefreshOnly(bool manualRefreshOnly) => _manualRefreshOnly = manualRefreshOnly;

    /// <summary>Lays the elements out at once, unless the group is disabled.</summary>
    public void RefreshEverything()
    {
        if (!Enabled)
            return;

        _isDirty = false;
        RefreshElementList();
        SceneObject.Get<CustomContentSizeFitter>()?.Fit(_activeLayoutElements, GetFitParams());
        if (_activeLayoutElements.Count > 0)
            RefreshLayout();
    }

    public float GetElementsWidthSum() => _activeLayoutElements.Sum(static element => element.SelfTransform.SizeDelta.X);

    public float GetElementsHeightSum() => _activeLayoutElements.Sum(static element => element.SelfTransform.SizeDelta.Y);

    public float GetSpacesSum() => Spacing * (_activeLayoutElements.Count - 1);

    /// <summary>Places the elements; there is at least one.</summary>
    protected abstract void RefreshLayout();

    protected abstract FitParams GetFitParams();

    protected override void OnLateFrame()
    {
        if (!_manualRefreshOnly && HasOtherElements())
            SetDirty();
    }

    protected override void SizeSelf(Axis axis)
    {
        if (_isDirty)
            RefreshEverything();
    }

    /// <summary>Gives the elements their pivot and, on the axes that the group controls, a size.</summary>
    /// <remarks>An axis that is no longer controlled gets back the sizes from before the last expansion.</remarks>
    protected void PrepareElements(Vector2 expandedSize, Vector2 pivot)
    {
        foreach (CustomLayoutElement element in _activeLayoutElements)
        {
            Vector2 size = element.SelfTransform.SizeDelta;
            element.SetWidth(Control(ChildExpandWidth, _cachedOriginalWidths, element, size.X, expandedSize.X));
            element.SetHeight(Control(ChildExpandHeight, _cachedOriginalHeights, element, size.Y, expandedSize.Y));
            element.SetPivot(pivot.X, pivot.Y);
        }

        if (!ChildExpandWidth)
            _cachedOriginalWidths.Clear();

        if (!ChildExpandHeight)
            _cachedOriginalHeights.Clear();
    }

    /// <summary>Returns the extra gap and the start of the first element, measured from the leading padding.</summary>
    /// <param name="freeRoom">What is left of the padded container after the elements and their spacing.</param>
    /// <param name="alignment">0 for the leading end, 0.5 for the middle, 1 for the trailing end.</param>
    /// <param name="isExpanded">The elements were sized to fill the container.</param>
    protected (float Gap, float Start) Distribute(float freeRoom, float alignment, bool isExpanded)
    {
        float gap = ForceSpaceExpand && !isExpanded ? freeRoom / _activeLayoutElements.Count : 0;
        return (gap, (freeRoom - (gap * (_activeLayoutElements.Count - 1))) * alignment);
    }

    private static float Control(
        bool expands, Dictionary<CustomLayoutElement, float> originals, CustomLayoutElement element, float size, float expanded)
    {
        if (!expands)
            return originals.GetValueOrDefault(element, size);

        originals[element] = size;
        return expanded;
    }

    private static CustomLayoutElement? ActiveElementOf(Transform child) =>
        child.SceneObject is { ActiveSelf: true } part && part.Get<CustomLayoutElement>() is { Enabled: true } on ? on : null;

    private bool HasOtherElements()
    {
        int found = 0;
        for (int i = 0; i < Transform.Children.Count; i++)
        {
            if (ActiveElementOf(Transform.Children[i]) is { } element
                && _activeLayoutElements.ElementAtOrDefault(found++) != element)
            {
                return true;
            }
        }

        return found != _activeLayoutElements.Count;
    }

    private void RefreshElementList()
    {
        _activeLayoutElements.Clear();
        _activeLayoutElements.AddRange(Transform.Children.Select(ActiveElementOf).OfType<CustomLayoutElement>());
        _activeLayoutElements.ForEach(static element => element.Setup());
    }
}
