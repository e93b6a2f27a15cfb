namespace Engine.Ui.Layout;

/// <summary>Which side leads while an object keeps its shape.</summary>
public enum RatioMode
{
    WidthSetsHeight,
    HeightSetsWidth,

    /// <summary>The largest size that fits inside the parent.</summary>
    FitsParent,

    /// <summary>The smallest size that covers the parent.</summary>
    CoversParent,
}
