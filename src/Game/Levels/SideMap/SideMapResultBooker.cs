using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Levels.Play;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.Races;

namespace Tilewind.Levels.SideMap;

/// <summary>
/// Books the rounds of an event with a map of its own. They change the event and what counts everywhere, never the progress on
/// the main map.
/// </summary>
/// <remarks>Result listeners only count main-map levels, so they hear nothing. The event's map is notified when the level ends.</remarks>
public sealed class SideMapResultBooker(IContext context, LevelCompanions companions) : LevelResultBooker(context, companions)
{
    private readonly IGameEventManager _gameEventManager = context.Resolve<IGameEventManager>();

    /// <summary>Tells all but the races, which lose nothing in a round.</summary>
    public override void BookFirstMove()
    {
        foreach (ILevelCompanion companion in Companions.All.Where(static companion => companion is not IRaceEventMatch3Manager))
            companion.ProcessOnFirstMove();
    }

    protected override void BookWin(PlayAttempt attempt, ILevel level)
    {
        int stage = level.Stage;
        TellWon(level);
        PayRewards(level, stage);
        foreach (ILevelCompanion companion in Companions.Others)
            companion.ProcessOnLevelWin();

        CountForTheWeek(attempt);
        ScoreEvents(level, stage);
        Companions.GameEventM3ManagerCollection.ForEveryManager(static manager =>
            (manager.ActiveGameEvent as CompetitionGameEvent)?.TryCompleteRelativeEvent());
        ScoreRound(level, stage);
        EndStreakOfLosses(attempt);
    }

    private void CountForTheWeek(PlayAttempt attempt)
    {
        WeeklyLeaderboardManager weekly = Companions.WeeklyLeaderboardManager;
        if (attempt.IsStartedLevelPlay)
            weekly.DecrementFailedAttempt();

        int trophies = weekly.IsMultiplierScoreStreakActive() ? weekly.GetScoreMultiplier(includeCurrentAttempt: false) : 1;
        if (weekly.TryAddWeeklyTrophy(trophies) > 0)
            weekly.TrySubmitToWeeklyLeaderboard();
    }

    /// <summary>Adds the score of a won round. <see cref="SideMapGameEvent.AddScore"/> submits it.</summary>
    /// <remarks>The event's manager has already counted the attempt; counting it again would add two to the streak.</remarks>
    private void ScoreRound(ILevel level, int stage)
    {
        if (_gameEventManager.GetCurrentSideMapEvent() is not SideMapGameEvent { Status: GameEventStatus.Active } gameEvent)
            return;

        int score = gameEvent.IsMultiplierScoreStreakActive() ? gameEvent.GetScoreMultiplier(includeCurrentAttempt: true) : 1;
        gameEvent.AddScore(score, append: true);
        ShowEventScore(level, stage, gameEvent.Uid, gameEvent.GameplayType, score);
    }
}
