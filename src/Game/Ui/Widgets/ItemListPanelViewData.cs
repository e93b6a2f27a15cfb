namespace Tilewind.Ui.Widgets;

/// <summary>One entry of an items list.</summary>
public sealed class ItemListPanelViewData
{
    public string Uid { get; set; } = "";

    public Sprite? Sprite { get; set; }

    public int TotalCount { get; set; }

    public int LeftCount { get; set; }

    /// <summary>Whether the entry has a special look.</summary>
    public bool SpecialItem { get; set; }

    /// <summary>The frames of an animated icon.</summary>
    public Sprite[]? SpriteArray { get; set; }
}
