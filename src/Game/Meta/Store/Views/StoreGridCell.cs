using Tilewind.Core.Components;

namespace Tilewind.Meta.Store.Views;

/// <summary>Tells a <see cref="StoreGrid"/> how to place its object.</summary>
public sealed class StoreGridCell : QzvComponent
{
    public const int FullWidth = 100;

    /// <summary>The cell keeps its own width and is centred.</summary>
    [field: Authored]
    public bool IgnoreSize { get; set; }

    /// <summary>The cell's share of a row of <see cref="FullWidth"/>.</summary>
    [field: Authored]
    public int RelativeWidth { get; set; } = FullWidth;

    /// <summary>How far the cell's empty margin reaches into the spacing above and below it.</summary>
    [field: Authored]
    public float Overhang { get; set; }

    public UiRect RectTransform => (UiRect)Transform;
}
