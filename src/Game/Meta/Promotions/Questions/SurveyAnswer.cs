namespace Tilewind.Meta.Promotions.Questions;

/// <param name="AnalyticsUid">What is reported for the answer.</param>
/// <param name="Text">The text id of its label.</param>
public readonly record struct SurveyAnswer(string AnalyticsUid, string Text);
