using Tilewind.App.Logging;

namespace Tilewind.Meta.GameEvents;

/// <summary>Keeps the timed events, also for code without services.</summary>
public sealed partial class GameEventManager
{
    private static readonly ProcessValue<IGameEventScores?> s_scores = new(null, endsWithScene: true);

    /// <summary>Whoever runs the events sets it when the player has logged in.</summary>
    public static void SetScores(IGameEventScores? scores) => s_scores.Value = scores;

    /// <summary>Whether a running event takes the score, and which one.</summary>
    public static bool IsValidScore(string scoreId, out GameEventBase? gameEvent)
    {
        if (s_scores.Value is { } scores)
            return scores.IsValidScore(scoreId, out gameEvent);

        QzvDebug.LogError(LogCat.Events, "GameEventManager isn't initialized yet");
        gameEvent = null;
        return false;
    }
}
