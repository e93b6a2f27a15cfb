using System.Globalization;

namespace Tilewind.Services.Analytics.Events;

/// <summary>The player answered the daily trivia question. All values are reported as texts.</summary>
public sealed class DailyTriviaEngagementEvent : BaseEvent
{
    public DailyTriviaEngagementEvent(string? uid, int streak, bool correct)
    {
        Initialize(Engagement.DailyTrivia.Name, new OrderedDictionary<string, object?>
        {
            [Engagement.DailyTrivia.Uid] = uid,
            [Engagement.DailyTrivia.Streak] = streak.ToString(CultureInfo.InvariantCulture),
            [Engagement.DailyTrivia.AnsweredCorrectly] = correct.ToString(),
        });
    }
}
