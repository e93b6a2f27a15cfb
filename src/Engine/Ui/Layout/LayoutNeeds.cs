using Engine.Scene;

namespace Engine.Ui.Layout;

/// <summary>Adds up what the components of one object want.</summary>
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
