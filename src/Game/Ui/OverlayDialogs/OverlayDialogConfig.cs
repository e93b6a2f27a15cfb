namespace Tilewind.Ui.OverlayDialogs;

/// <summary>The content and the position of a bubble.</summary>
[AuthoredRecord]
public sealed class OverlayDialogConfig
{
    /// <summary>The part of the screen that the bubble points at.</summary>
    [field: Authored]
    public Transform? TargetTransform { get; set; }

    [field: Authored]
    public BubbleDirection Direction { get; set; }

    /// <summary>The bubble goes by itself after a while.</summary>
    [field: Authored]
    public bool AutoHide { get; set; }

    [field: Authored]
    public DisplayType DisplayType { get; set; }

    [field: Authored]
    public bool ShowBackground { get; set; }

    /// <summary>A text id; empty for no text.</summary>
    [field: Authored]
    public string TextToDisplay { get; set; } = "";

    /// <summary>The bubble lies over the board of a level.</summary>
    [field: Authored]
    public bool IsMatch3Specific { get; set; }

    /// <summary>Taps reach what lies below instead of closing the bubble. Set it for texts that go by themselves.</summary>
    [field: Authored]
    public bool DisableClickToHide { get; set; }

    /// <summary>Amounts by the ids of currencies.</summary>
    [field: Authored]
    public Dictionary<string, int> RewardToDisplay { get; set; } = [];

    public object[] TextArgs { get; set; } = [];

    /// <summary>The buttons that answer at once, although the same tap closes the bubble.</summary>
    public IReadOnlyList<UiButton> LiveButtons { get; set; } = [];
}
