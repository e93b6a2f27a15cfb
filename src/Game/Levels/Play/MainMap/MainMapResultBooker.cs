/*
 * Adds the main map's progress, win and loss counts and finish events to the shared booking of a
 * level's result. Book runs the base booking first, then announces the finished level and saves it
 * as the last one played. Within a win the order matters, because later steps use the stage from
 * before the win and the flag derived from it.
 */
using Tilewind.App.Contexts;
using Tilewind.Match3.Model.Levels;
using Tilewind.Player;

namespace Tilewind.Levels.Play.MainMap;

/// <summary>Books the results of the main map's levels, which move the player's progress on.</summary>
public sealed class MainMapResultBooker(IContext context, LevelCompanions companions) : LevelResultBooker(context, companions)
{
    private readonly ILocationManager _locationManager = context.Resolve<ILocationManager>();

    public override void Book(PlayAttempt attempt, ILevel level, LevelOutcome outcome)
    {
        base.Book(attempt, level, outcome);
        TellFinished(level, outcome);
        SaveLastLevelPlayed(attempt, level, outcome);
    }

    protected override void BookWin(PlayAttempt attempt, ILevel level)
    {
        // Read before WinLevel, which is given the location manager. A stored stage of 1 against a
        // level stage of 2 after the win sets NextStageReached; 2 against 2 does not.
        int stageBefore = _locationManager.GetLevelStage(level.LevelUid);
        TellWon(level);
        level.WinLevel(_locationManager);
        _locationManager.MainProgressionLocation.IncWins();
        PlayerManager.Player!.IncCurrentWinStreak();
        attempt.NextStageReached = stageBefore < level.Stage;
        foreach (ILevelCompanion companion in Companions.Others)
            companion.ProcessOnLevelWin();

        // Must follow the assignment of NextStageReached, which it passes on.
        _locationManager.OnLevelPassed(
            level.Config.Uid, attempt.NextStageReached, level.GrindReplays, attempt.IsStartedLevelPlay);
        PayRewards(level, stageBefore);
        ScoreEvents(level, stageBefore);
        EndStreakOfLosses(attempt);
    }

    protected override void BookFailedShuffle(PlayAttempt attempt, ILevel level)
    {
        base.BookFailedShuffle(attempt, level);
        // Takes one play off the count, so that a board that could not be shuffled does not add to
        // it.
        level.DecrementNumPlayed();
    }

    protected override void BookLoss(ILevel level)
    {
        _locationManager.MainProgressionLocation.IncLoses();
        base.BookLoss(level);
    }

    private void TellFinished(ILevel level, LevelOutcome outcome)
    {
        LevelFinishedEvent finished = EventDispatcher.GetMessage<LevelFinishedEvent>();
        // The event is filled in completely before it is triggered, since listeners read it then.
        finished.Set(level.Config.Uid);
        finished.isWin = outcome == LevelOutcome.Win;
        finished.outcome = outcome;
        EventDispatcher.TriggerEvent(finished);
        EventDispatcher.TriggerEvent(EventDispatcher.GetMessage<LevelPlayStateChanged>());
    }
}
