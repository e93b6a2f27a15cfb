using Tilewind.Meta.Promotions.Views;

namespace Tilewind.Meta.Promotions.Announcements;

/// <summary>The texts of an announcement and the target of its button.</summary>
public sealed record AnnouncementPromotionConfig : RewardingPromotionConfig
{
    /// <summary>Names the announcement in the reward's analytics.</summary>
    public string Uid { get; init; } = "";

    /// <summary>The text id of the title.</summary>
    public string Title { get; init; } = "";

    /// <summary>The text id of the picture's caption.</summary>
    public string ImageText { get; init; } = "";

    public Sprite? Image { get; init; }

    /// <summary>The address that the button opens; empty for none.</summary>
    public string Link { get; init; } = "";
}
