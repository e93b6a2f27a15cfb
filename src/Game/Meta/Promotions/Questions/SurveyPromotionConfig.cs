using Tilewind.Meta.Promotions.Views;

namespace Tilewind.Meta.Promotions.Questions;

/// <summary>The question and the answers of a survey's template.</summary>
public sealed record SurveyPromotionConfig : RewardingPromotionConfig
{
    /// <summary>Names the survey in analytics and among the answered ones.</summary>
    public string Uid { get; init; } = "";

    /// <summary>The text id of the title.</summary>
    public string Title { get; init; } = "";

    /// <summary>The text id of the question.</summary>
    public string Question { get; init; } = "";

    public bool RandomizeOrder { get; init; }

    public bool SingleAnswer { get; init; }

    /// <summary>Adds a row for an answer in the player's own words.</summary>
    public bool AllowInputAnswer { get; init; }

    public IReadOnlyList<SurveyAnswer> Answers { get; init; } = [];
}
