namespace Tilewind.Meta.GameEvents;

/// <summary>How a timed event looks.</summary>
public partial class GameEventSettings
{
    /// <summary>The two floor pictures of its boards.</summary>
    public Sprite?[]? CellBgs { get; set; }
}
