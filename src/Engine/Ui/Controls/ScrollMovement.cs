namespace Engine.Ui.Controls;

/// <summary>What happens at the edges of a scrolled content.</summary>
public enum ScrollMovement
{
    /// <summary>The content can be dragged beyond its edges without limit.</summary>
    Unrestricted,

    /// <summary>The content can be pulled past its edge and springs back.</summary>
    Elastic,

    Clamped,
}
