using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Store.Views;

/// <summary>A mark on an offer, such as "Best value".</summary>
public sealed class SaleRibbon : QzvComponent
{
    [Authored]
    internal LocalizedTextPro _title = null!;

    /// <param name="title">A text id; null or empty hides the ribbon.</param>
    public void SetTitle(string? title)
    {
        if (!string.IsNullOrEmpty(title))
            _title.SetTextId(title);

        SceneObject.SetActive(!string.IsNullOrEmpty(title));
    }
}
