/*
 * Links a survey to the answer chosen, by the answer's id and its number.
 */
namespace Tilewind.Services.Analytics.Events;

/// <summary>The player answered a survey.</summary>
public sealed class SurveyEvent : BaseEvent
{
    /// <summary>
    /// The number is text, so it is sent without any parsing or range check.
    /// </summary>
    public SurveyEvent(string? surveyUid, string? answerUid, string? answerNumber)
    {
        Initialize(EventNames.Survey, new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.SurveyUid] = surveyUid,
            [CustomEventParameters.AnswerUid] = answerUid,
            [CustomEventParameters.AnswerNumber] = answerNumber,
        });
    }
}
