namespace Engine.Ui.Controls;

/// <summary>How a scroll view behaves at the ends of its content.</summary>
public enum ScrollMovement
{
    /// <summary>The content can be dragged beyond its edges without limit.</summary>
    Unrestricted,

    /// <summary>The content can be pulled past its edge and springs back.</summary>
    Elastic,

    Clamped,
}
