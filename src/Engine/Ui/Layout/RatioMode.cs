namespace Engine.Ui.Layout;

/// <summary>Which side leads while an object keeps its shape.</summary>
public enum RatioMode
{
    WidthSetsHeight,
    HeightSetsWidth,

    /// <summary>As large as the parent has room for.</summary>
    FitsParent,

    /// <summary>As small as covers the parent.</summary>
    CoversParent,
}
