/*
 * Reports one trivia answer, with the question's id, the streak and whether it was right.
 */
namespace Tilewind.Services.Analytics.Events;

/// <summary>The player answered a question of a trivia challenge.</summary>
public sealed class ZozaTriviaEngagement : BaseEvent
{
    /// <summary>
    /// The streak comes from the caller; it is not adjusted for this answer.
    /// </summary>
    public ZozaTriviaEngagement(string? uid, int streak, bool correct)
    {
        Initialize(Engagement.ZozaTrivia.Name, new OrderedDictionary<string, object?>
        {
            [Engagement.ZozaTrivia.Uid] = uid,
            [Engagement.ZozaTrivia.Streak] = streak,
            [Engagement.ZozaTrivia.AnsweredCorrectly] = correct,
        });
    }
}
