using Tilewind.Match3.Model;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.DiscoBalls;

// What the start, the first move and the end of a level do to the count.
public sealed partial class SdbManager
{
    public void ProcessOnLevelStart()
    {
        SdbUnlockedAfterLevel = false;
        _readyWhenLevelStart = IsSdbAvailableInCurrentScreen();
        SdbActiveWhenLevelStart = _readyWhenLevelStart && SuperDiscoBallActive;
        _winCountWhenLevelStart = CurrentWinCount;
    }

    /// <summary>From now on the stronger disco ball is used up, even if the game is closed.</summary>
    public void ProcessOnFirstMove()
    {
        if (SdbActiveWhenLevelStart)
            LoseStreak();
    }

    /// <summary>The level ended without the player's fault, so the player gets back what the first move took.</summary>
    public void ProcessOnShuffleFailed()
    {
        if (SdbActiveWhenLevelStart)
            CountWin(_winCountWhenLevelStart - 1);
    }

    public void ProcessOnLevelWin(ILevel level, int stage)
    {
        if (_readyWhenLevelStart)
            SdbUnlockedAfterLevel = CountWin(_winCountWhenLevelStart) && IsEnvironmentReady();
    }

    public void ProcessOnLevelLose(bool isStartedLevelPlay)
    {
        if (isStartedLevelPlay && SdbActiveWhenLevelStart)
            LoseStreak();
    }

    /// <summary>The feature has no picture to show yet, so whoever waits for its modal goes on at once.</summary>
    public void ShowIntroModal(ShowMode showMode, Action? onHide)
    {
        if (State?.TryMarkIntroShown() == true)
            _playerManager.MarkDirty(force: false);

        onHide?.Invoke();
    }

    /// <summary>The same for the reward.</summary>
    public void ShowSdbRewardModal(Action? onHide) => onHide?.Invoke();

    private bool CountWin(int countBefore)
    {
        if (State is not { } state)
            return false;

        state.SetLastShownScore(countBefore);
        bool isJustFilled = state.IncreaseCurrentWinCount(countBefore, TotalWinsCount);
        _playerManager.MarkDirty(force: false);
        return isJustFilled;
    }

    private void LoseStreak()
    {
        State?.ResetState();
        _playerManager.MarkDirty(force: false);
    }
}
