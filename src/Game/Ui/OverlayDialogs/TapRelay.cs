using Tilewind.Core.Components;

namespace Tilewind.Ui.OverlayDialogs;

/// <summary>Hands the taps that its object catches on to chosen buttons below.</summary>
public sealed class TapRelay : QzvComponent, IClicked
{
    public IReadOnlyList<UiButton> Targets { get; set; } = [];

    public void OnClicked(PointerEvent e)
    {
        UiGraphic? below = UiPointer.HitsAt(e.Position).FirstOrDefault(hit => hit.SceneObject != SceneObject);
        if (below?.SceneObject.GetInParents<UiButton>() is { } button && Targets.Contains(button))
            UiPointer.Click(button.SceneObject, e);
    }
}
