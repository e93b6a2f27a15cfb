using Tilewind.Meta.Promotions.Views;

namespace Tilewind.Meta.Promotions.Questions;

/// <summary>The name and the reward of a form's template.</summary>
public sealed record InputPromotionConfig : RewardingPromotionConfig
{
    /// <summary>Names the form in analytics.</summary>
    public string AnalyticsUid { get; init; } = "";
}
