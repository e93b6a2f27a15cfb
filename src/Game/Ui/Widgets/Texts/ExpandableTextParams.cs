using Engine.Motion;

namespace Tilewind.Ui.Widgets.Texts;

/// <summary>The parameters of an expandable text.</summary>
[AuthoredRecord]
public sealed class ExpandableTextParams
{
    /// <summary>The number of characters that stay when the text is cut.</summary>
    [field: Authored]
    public int CharCountToCut { get; set; }

    [field: Authored]
    public float CollapsedSize { get; set; }

    [field: Authored]
    public float ExpandedSize { get; set; }

    /// <summary>Seconds that expanding or collapsing takes.</summary>
    [field: Authored]
    public float ChangeDuration { get; set; }

    [field: Authored]
    public Ease ChangeEase { get; set; }

    [field: Authored]
    public Tint ShortcutTextColor { get; set; }

    public float SizeChange => ExpandedSize - CollapsedSize;
}
