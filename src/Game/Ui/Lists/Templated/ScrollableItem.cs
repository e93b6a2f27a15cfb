using System.Globalization;

namespace Tilewind.Ui.Lists.Templated;

/// <summary>A row for trying out lists, which shows its own index.</summary>
public class ScrollableItem : Component, IScrollable
{
    public virtual void InitItem(int itemId) =>
        SceneObject.GetInChildren<UiText>()?.Text = itemId.ToString(CultureInfo.InvariantCulture);

    public virtual void UninitItem()
    {
    }
}
