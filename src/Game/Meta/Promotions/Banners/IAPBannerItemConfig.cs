namespace Tilewind.Meta.Promotions.Banners;

/// <summary>What an <see cref="IAPBannerItem"/> shows.</summary>
public sealed record IAPBannerItemConfig
{
    public Sprite? Icon { get; init; }

    /// <summary>Takes the place of a missing icon.</summary>
    public string Text { get; init; } = "";

    /// <summary>A text id or the text itself, by <see cref="SubtitleSubtitleType"/>.</summary>
    public string SubtitleText { get; init; } = "";

    public SubtitleType SubtitleSubtitleType { get; init; }
}
