using System.Numerics;

namespace Tilewind.Meta.Tutorials.Base;

/// <summary>An image that takes clicks only inside its masks. Elsewhere they reach what lies below.</summary>
public sealed class MaskedClickArea : UiImage, IClicked
{
    [Authored]
    internal UiRect[] _masks = [];

    public event Action? ClickHandled;

    public override bool IsHit(Vector2 screenPoint) =>
        _masks.Any(mask => mask.SceneObject.ActiveInHierarchy && mask.ContainsScreenPoint(screenPoint));

    public void OnClicked(PointerEvent e) => ClickHandled?.Invoke();
}
