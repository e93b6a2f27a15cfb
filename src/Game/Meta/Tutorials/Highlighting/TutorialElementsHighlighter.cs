using Tilewind.App.Logging;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Tutorials.Highlighting;

/// <summary>
/// Names an element of the interface for tutorials, and lifts it above their dimmer. It needs a canvas on its object.
/// </summary>
public class TutorialElementsHighlighter : QzvComponent
{
    public const int OverrideSortingOrder = 200;

    private static readonly ProcessValue<List<TutorialElementsHighlighter>> s_instances =
        ProcessValue<List<TutorialElementsHighlighter>>.MadeBy(static () => [], endsWithScene: true);

    private static readonly ProcessValue<Dictionary<string, bool>> s_highlightStateOfType =
        ProcessValue<Dictionary<string, bool>>.MadeBy(static () => [], endsWithScene: true);

    [Authored]
    internal string _elementType = "";

    [Authored]
    internal int _sortingOrderOffset;

    /// <summary>The type that <see cref="DEBUG_Enable"/> and <see cref="DEBUG_Disable"/> act on.</summary>
    [Authored]
    internal string _debugElementType = "";

    /// <summary>The sorting of the canvas before it was lifted; null while it is not.</summary>
    private (bool Overrides, OrderLayer Layer, int Order)? _defaultSorting;

    public virtual string ElementType
    {
        get => _elementType;
        set => _elementType = value;
    }

    /// <summary>Highlights all elements of a type, also those that are created later.</summary>
    public static void EnableHighlightElementsOfType(string elementType, bool enable)
    {
        s_highlightStateOfType.Value[elementType] = enable;

        foreach (TutorialElementsHighlighter element in GetElementsOfType(elementType))
            element.EnableHighlight(enable);
    }

    /// <summary>Returns the elements of a type, the oldest first.</summary>
    public static List<TutorialElementsHighlighter> GetElementsOfType(string elementType) =>
        s_instances.Value.FindAll(element => element.ElementType == elementType);

    /// <summary>Returns the first element of a type, or null. It is an error unless there is exactly one.</summary>
    public static TutorialElementsHighlighter? GetElementOfType(string elementType)
    {
        List<TutorialElementsHighlighter> found = GetElementsOfType(elementType);
        if (found.Count == 0)
            QzvDebug.LogError(LogCat.Tutorial, $"Couldn't find tutorial element of type: {elementType}");
        else if (found.Count > 1)
            QzvDebug.LogError(LogCat.Tutorial, $"Found multiple tutorial elements of type: {elementType}, {found.Count}");
        return found.FirstOrDefault();
    }

    public void EnableHighlight(bool enable)
    {
        if (SceneObject.Get<UiCanvas>() is not { } canvas)
            return;

        if (enable)
        {
            _defaultSorting ??= (canvas.OverridesOrder, canvas.Layer, canvas.Order);
            (canvas.OverridesOrder, canvas.Layer) = (true, OrderLayer.Overlay);
            canvas.Order = OverrideSortingOrder + _sortingOrderOffset;
        }
        else if (_defaultSorting is { } sorting)
        {
            (canvas.OverridesOrder, canvas.Layer, canvas.Order) = sorting;
            _defaultSorting = null;
        }
    }

    /// <summary>Hides or shows the element without changing its sorting or whether it is active.</summary>
    public void SetVisible(bool isVisible)
    {
        UiGroup group = SceneObject.GetOrAdd<UiGroup>();
        (group.Alpha, group.BlocksPointer) = (isVisible ? 1 : 0, isVisible);
    }

    public void DEBUG_Enable() => EnableHighlightElementsOfType(_debugElementType, enable: true);

    public void DEBUG_Disable() => EnableHighlightElementsOfType(_debugElementType, enable: false);

    protected override void OnCreated()
    {
        base.OnCreated();
        s_instances.Value.Add(this);
        EnableHighlight(s_highlightStateOfType.Value.GetValueOrDefault(ElementType));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        s_instances.Value.Remove(this);
    }
}
