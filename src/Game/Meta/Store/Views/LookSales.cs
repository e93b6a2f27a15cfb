using System.Numerics;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Store.Views;

/// <summary>Builds the marks of things that are on sale.</summary>
public static class LookSales
{
    /// <summary>A red plate such as "Best value"; hidden until it has a title.</summary>
    public static SaleRibbon SaleRibbon(this UiBuilder ui, SceneObject parent, float width = 244, Vector2? at = null)
    {
        UiText title = ui.Tag(parent, "SaleRibbon", "", width, at);
        SceneObject plate = title.Transform.Parent!.SceneObject;
        plate.SetActive(false);
        return plate.Add<SaleRibbon>(ribbon => ribbon._title = title.Localized());
    }
}
