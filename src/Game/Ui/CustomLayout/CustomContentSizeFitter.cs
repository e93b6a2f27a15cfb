using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Ui.CustomLayout;

/// <summary>Resizes the container of a <see cref="CustomLayoutGroup"/> before its elements are placed.</summary>
public sealed class CustomContentSizeFitter : QzvComponent
{
    [Authored]
    internal FitOption _horizontalFitOption;

    [Authored]
    internal FitOption _verticalFitOption;

    /// <summary>Each fitted axis becomes the sum of the elements, gaps and margins, whichever way the group runs.</summary>
    public void Fit(IReadOnlyList<CustomLayoutElement> elements, FitParams fit)
    {
        if (elements.Count == 0)
            return;

        Vector2 sum = new Vector2(fit.Left + fit.Right, fit.Top + fit.Bottom) + new Vector2(fit.Spacing * (elements.Count - 1));
        foreach (CustomLayoutElement element in elements)
            sum += element.SelfTransform.SizeDelta;

        var container = (UiRect)Transform;
        container.SizeDelta = new Vector2(
            _horizontalFitOption == FitOption.SizeDelta ? sum.X : container.SizeDelta.X,
            _verticalFitOption == FitOption.SizeDelta ? sum.Y : container.SizeDelta.Y);
    }
}
