using Tilewind.App.Audio;

namespace Tilewind.Levels.Play.MainMap;

// Leaving a level on the player's own wish.
public partial class LevelController
{
    public void OnControlMenuClicked()
    {
        AudioProxy.PlaySound("GenericButtonTap");
        if (GameController.GameEnded)
            return;

        // More moves than the level began with may have been bought since the first one.
        bool isWarned = IsStartedLevelPlay || ShouldShowQuitWarning();
        _levelExitMenuController.Init(
            Context!,
            isWarned,
            IsStartedLevelPlay ? !HasCostLife : _livesManager.IsInfiniteLivesActive,
            ListLosses(LevelOutcome.Exit, skipBanner: true),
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
}
