namespace Tilewind.Meta.Promotions.Views;

/// <summary>The base configuration of surveys, forms and announcements.</summary>
public abstract record RewardingPromotionConfig
{
    /// <summary>Such as "regular=100,bomb=1"; empty for none.</summary>
    public string Reward { get; init; } = "";

    /// <summary>A text id for templates that head their reward.</summary>
    public string RewardHeaderText { get; init; } = "ANNOUNCEMENT_REWARD_TITLE";

    /// <summary>A text id for templates that describe their reward.</summary>
    public string RewardTitleText { get; init; } = "ANNOUNCEMENT_REWARD_SUBTITLE";
}
