/*
 * Gathers what a level report says about the events running beside the level. ListEventScores
 * yields one named score per kind of event, and ListGameEvents maps the uid of each event that
 * counts to its score multiplier, so its keys double as the list of events. Both filter by the
 * screen that is current at the time of the call, so the same events can give different results on
 * another screen.
 */
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Races;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.Play;

// The events that run beside the level.
public sealed partial class LevelAnalyticsReporter
{
    /// <summary>
    /// The order here is the order of the report; race and sweepstakes scores follow these.
    /// </summary>
    private static readonly (string Name, GameEventGameplayType GameplayType)[] s_scoresBeforeRace =
    [
        ("competition_event_score", GameEventGameplayType.Competition),
        ("collection_event_score", GameEventGameplayType.Collection),
        ("sidemap_event_score", GameEventGameplayType.SideMap),
        ("end_of_content_event_score", GameEventGameplayType.EndOfContent),
    ];

    /// <summary>
    /// A side map counts once its introduction was shown, and a competition must also accept the
    /// player. Other kinds pass without a test.
    /// </summary>
    private static bool TakesPart(GameEventBase gameEvent) => gameEvent switch
    {
        SideMapGameEvent sideMap => sideMap.IntroductionAlreadyShown,
        CompetitionGameEvent competition => competition.IsQualifiedToJoin && competition.IntroductionAlreadyShown,
        _ => true,
    };

    /// <summary>What the player has reached in each kind of event, in the order of the report.</summary>
    private IEnumerable<(string Name, int Score)> ListEventScores()
    {
        // The iterator is lazy: a score is looked up when the caller reaches it, not when the
        // method is called.
        foreach ((string name, GameEventGameplayType gameplayType) in s_scoresBeforeRace)
            yield return (name, GetEventScore(gameplayType));

        yield return ("race_event_score", GetRaceScore());
        yield return ("sweepstakes_event_score", GetEventScore(GameEventGameplayType.Sweepstakes));
    }

    private int GetEventScore(GameEventGameplayType gameplayType)
    {
        ScreenType screen = _screensBuilder.CurrentScreenType;
        // Among active events of this kind that the screen allows, the one with the highest
        // priority supplies the score. No match gives 0.
        GameEventBase? gameEvent = _gameEventManager.GetHighestPriorityEvent(candidate =>
            candidate.Status == GameEventStatus.Active
            && candidate.GameplayType == gameplayType
            && candidate.CanShowInScreen(screen));
        return gameEvent?.CurrentScore ?? 0;
    }

    /// <summary>
    /// No race, a top race that is not joined, or a screen that shows no races gives 0.
    /// </summary>
    private int GetRaceScore() =>
        _raceEventManager.GetHighestPriorityEvent() is { Joined: true } race
        && RaceEvent.CanShowInScreen(_screensBuilder.CurrentScreenType)
            ? race.CurrentScore
            : 0;

    /// <summary>The ids of the events that the level counts for, with what their streak multiplies scores by.</summary>
    private Dictionary<string, int> ListGameEvents()
    {
        ScreenType screen = _screensBuilder.CurrentScreenType;
        Dictionary<string, int> multipliers = [];
        foreach (GameEventBase gameEvent in _gameEventManager.GetEvents(candidate =>
            candidate.Status == GameEventStatus.Active && candidate.CanShowInScreen(screen) && TakesPart(candidate)))
        {
            // A 0 means that no multiplier streak is active, not that scores are multiplied by
            // zero. The event is still entered, because the keys serve as the event list.
            multipliers[gameEvent.Uid] =
                gameEvent.IsMultiplierScoreStreakActive() ? gameEvent.GetScoreMultiplier(includeCurrentAttempt: true) : 0;
        }

        foreach (RoyaleEvent royale in _royaleEventManager.GetAllEvents())
        {
            // Royale and team events are entered with 0, so they appear in the list without a
            // multiplier.
            if (RoyaleEvent.CanShowInScreen(screen) && royale.Joined)
                multipliers[royale.Uid] = 0;
        }

        foreach (TeamEvent team in _teamEventManager.Events)
        {
            if (TeamEvent.CanShowInScreen(screen) && team.CanSendScore)
                multipliers[team.Uid] = 0;
        }

        foreach (RaceEvent race in _raceEventManager.GetAllEvents())
        {
            if (RaceEvent.CanShowInScreen(screen) && race is { Joined: true, Status: ResultRaceStatus.Active })
            {
                multipliers[race.Uid] =
                    race.IsMultiplierScoreStreakActive() ? race.GetScoreMultiplier(includeCurrentAttempt: true) : 0;
            }
        }

        return multipliers;
    }
}
