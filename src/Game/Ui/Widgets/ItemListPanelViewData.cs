namespace Tilewind.Ui.Widgets;

/// <summary>One reward or thing in a list.</summary>
public sealed class ItemListPanelViewData
{
    public string Uid { get; set; } = "";

    public Sprite? Sprite { get; set; }

    public int TotalCount { get; set; }

    public int LeftCount { get; set; }

    /// <summary>Whether it is drawn unlike the others.</summary>
    public bool SpecialItem { get; set; }

    /// <summary>The pictures of an icon that moves.</summary>
    public Sprite[]? SpriteArray { get; set; }
}
