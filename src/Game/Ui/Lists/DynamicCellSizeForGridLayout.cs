using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Lists;

/// <summary>Keeps the cells of the grid on the same object at a fixed aspect ratio to one side of the grid.</summary>
public sealed class DynamicCellSizeForGridLayout : QzvComponent
{
    [Authored]
    internal AspectMode _aspectMode;

    /// <summary>The controlled side of a cell divided by the controlling one.</summary>
    [Authored]
    internal float _aspectRatio = 1;

    public enum AspectMode
    {
        WidthControlsHeight = 0,
        HeightControlsWidth = 1,
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        OnRectChanged();
    }

    protected override void OnRectChanged()
    {
        if (SceneObject.Get<UiGrid>() is not { Rect.Size: var size } grid)
            return;

        grid.CellSize = _aspectMode switch
        {
            AspectMode.WidthControlsHeight => Vector2.Round(new Vector2(size.X, size.X * _aspectRatio)),
            AspectMode.HeightControlsWidth => Vector2.Round(new Vector2(size.Y * _aspectRatio, size.Y)),
            _ => grid.CellSize,
        };
    }
}
