namespace Engine.Ui.Controls;

/// <summary>What happens at the edges of a scrolled content.</summary>
public enum ScrollMovement
{
    /// <summary>There are no edges.</summary>
    Unrestricted,

    /// <summary>The content can be pulled past its edge and springs back.</summary>
    Elastic,

    Clamped,
}
