namespace Engine.Ui.Layout;

/// <summary>The side that determines the other one when an aspect ratio is kept.</summary>
public enum RatioMode
{
    WidthSetsHeight,
    HeightSetsWidth,

    /// <summary>The largest size that fits inside the parent.</summary>
    FitsParent,

    /// <summary>The smallest size that covers the parent.</summary>
    CoversParent,
}
