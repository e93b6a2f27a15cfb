namespace Tilewind.Core.Extensions;

public static class ComponentExtensions
{
    /// <summary>Returns the component's rectangle, or null for a world object.</summary>
    public static UiRect? RectTransform(this Component component) => component.Transform as UiRect;
}
