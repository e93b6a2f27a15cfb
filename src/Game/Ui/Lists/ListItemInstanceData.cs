namespace Tilewind.Ui.Lists;

/// <summary>The state that a <see cref="LoopScroll"/> keeps for the live row of one entry.</summary>
public sealed class ListItemInstanceData
{
    public object? model { get; internal set; }

    public ILoopScrollListItem? template { get; internal set; }

    /// <summary>The live row, or null.</summary>
    public ILoopScrollListItem? listItem { get; internal set; }

    /// <summary>The list index that the row was spawned for.</summary>
    public int index { get; internal set; }

    /// <summary>The height of the row when it was spawned.</summary>
    public float size { get; internal set; }

    /// <summary>The row has been placed; the list never moves it again.</summary>
    public bool isInitialized { get; internal set; }

    /// <summary>The animation controller is moving the row, so the list does not give it back.</summary>
    public bool isAnimating { get; internal set; }
}
