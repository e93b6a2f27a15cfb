namespace Tilewind.Core.Extensions;

public static class ComponentExtensions
{
    /// <summary>The component's rectangle, or null for a thing of the world.</summary>
    public static UiRect? RectTransform(this Component component) => component.Transform as UiRect;
}
