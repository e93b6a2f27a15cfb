namespace Engine.Ui;

/// <summary>How a picture fills its rectangle.</summary>
public enum ImageMode
{
    /// <summary>Stretched as a whole.</summary>
    Simple,

    /// <summary>Corners keep their size, edges stretch along themselves.</summary>
    Sliced,

    /// <summary>Repeated in its own size.</summary>
    Tiled,

    /// <summary>Shown in part, for progress.</summary>
    Filled,
}
