using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Ui.CustomLayout;

/// <summary>Lets its object take part in the <see cref="CustomLayoutGroup"/> of its parent.</summary>
public sealed class CustomLayoutElement : QzvComponent
{
    public UiRect SelfTransform => (UiRect)Transform;

    /// <summary>Anchors the element at the top left corner of its parent.</summary>
    public void Setup() => SelfTransform.AnchorMin = SelfTransform.AnchorMax = new Vector2(0, 1);

    public void SetPivot(float x, float y) => SelfTransform.Pivot = new Vector2(x, y);

    public void SetWidth(float width) => SelfTransform.SizeDelta = SelfTransform.SizeDelta with { X = width };

    public void SetHeight(float height) => SelfTransform.SizeDelta = SelfTransform.SizeDelta with { Y = height };
}
