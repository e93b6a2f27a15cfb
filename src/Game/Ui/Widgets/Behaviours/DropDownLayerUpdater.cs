/*
 * Each enabling gets or adds a canvas on the object and gives it a sorting layer of its own.
 */
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Behaviours;

/// <summary>Lifts an opened drop-down list above the screens.</summary>
public sealed class DropDownLayerUpdater : QzvComponent
{
    [Authored]
    internal string _overrideSortingLayerName = nameof(OrderLayer.Overlay);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        UiCanvas canvas = SceneObject.GetOrAdd<UiCanvas>();
        canvas.OverridesOrder = true;
        // Throws when the authored text matches no member of OrderLayer.
        canvas.Layer = Enum.Parse<OrderLayer>(_overrideSortingLayerName);
    }
}
