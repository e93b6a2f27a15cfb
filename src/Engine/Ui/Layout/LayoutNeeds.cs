using Engine.Scene;

namespace Engine.Ui.Layout;

/// <summary>Finds the size that an object needs: the largest need of its components, unless a layout item overrides it.</summary>
internal static class LayoutNeeds
{
    public static Needs Of(UiRect rect, Axis axis)
    {
        Needs content = default;
        UiLayoutItem? item = null;
        foreach (Component component in rect.SceneObject.ComponentList)
        {
            if (!component.Running)
                continue;

            if (component is UiLayoutItem found)
                item = found;
            else if (component is IHasNeeds wanting)
                content = Needs.Largest(content, wanting.NeedsAlong(axis));
        }

        return item?.Override(content, axis) ?? content;
    }
}
