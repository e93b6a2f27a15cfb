using Tilewind.App.Audio;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.Play.MainMap;

// Leaving a level on the player's own wish.
public partial class LevelController
{
    public void OnControlMenuClicked()
    {
        AudioProxy.PlaySound("GenericButtonTap");
        if (GameController.GameEnded)
            return;

        int doubleScore = GetDoubleScore();

        // More moves than the level began with may have been bought since the first one.
        bool isWarned = IsStartedLevelPlay || ShouldShowQuitWarning();
        _levelExitMenuController.Init(
            Context!,
            isWarned,
            _livesManager.IsInfiniteLivesActive,
            RaceEventMatch3Manager?.IsAnyEventStreakBroken() == true,
            doubleScore > 0,
            ButlerGiftManager.WillStreakBreak,
            doubleScore,
            _levelHolder.level!,
            () => LeaveLevel(isWarned));
        _levelExitMenuController.ShowExitMenu();
    }

    private void LeaveLevel(bool isWarned)
    {
        // The last move may have decided the level while the menu was open.
        if (ResultReceived)
            return;

        // The first move may have been on its way when the menu opened.
        bool isPlayed = isWarned || IsStartedLevelPlay;
        if (isPlayed)
        {
            GameEventM3ManagerCollection.ForEveryManager(static manager => manager.ProcessOnExit());
            LoseOtherEvents();
        }

        EndLevel(isPlayed ? LevelOutcome.Exit : LevelOutcome.ExitWithoutPlaying);
    }

    /// <summary>Returns the score multiplier of the player's streak, or 0 without a streak.</summary>
    private int GetDoubleScore()
    {
        ScreenType screen = _screensManager.GetCurrentScreenType();
        if ((screen & ScreenType.SideMap) == 0)
        {
            if (RaceEventMatch3Manager?.IsAnyEventDoubleScoreActive() == true
                && RaceEventMatch3Manager.GetHighestScoreMultiplier(includeCurrent: true) is > 1 and var ofRace)
                return ofRace;

            if (WeeklyLeaderboardManager.IsMultiplierScoreStreakActive()
                && WeeklyLeaderboardManager.GetScoreMultiplier(includeCurrentAttempt: true) is > 1 and var ofWeek)
                return ofWeek;
        }

        foreach (GameEventGameplayType kind in Enum.GetValues<GameEventGameplayType>().Where(static kind => kind >= 0).Order())
        {
            GameEventBase? gameEvent = _gameEventManager.GetHighestPriorityEvent(candidate =>
                candidate.Status == GameEventStatus.Active
                && candidate.CanShowInScreen(screen)
                && candidate.GameplayType == kind);
            if (gameEvent?.IsMultiplierScoreStreakActive() == true
                && gameEvent.GetScoreMultiplier(includeCurrentAttempt: true) is > 1 and var ofEvent)
                return ofEvent;
        }

        return 0;
    }
}
