using FBConfig;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model;
using Tilewind.Meta.Locks;
using Tilewind.Player;

namespace Tilewind.Levels.Starting;

// What the modal shows, and when it advises the player to take a booster along.
public partial class StartLevelController
{
    private const int UseBoostModalShowAfterLosses = 2;

    private IReadOnlyList<string> _boosterUids = [];

    /// <summary>The losses in a row at which a booster was last advised.</summary>
    private int _lastUseBoostLoseStreakShow;

    private bool _isFirstUseBoostShowOnThisSession = true;

    protected virtual async Task SetupViewAsync()
    {
        LevelState? levelState = GetLevelState();
        ProgressionLevelConfig config = Config.GetFromDictionary<ProgressionLevelConfig>(LevelUid);
        _boosterUids = config.TrueStartupBoosts() ?? [];
        if (IsRetry)
        {
            View!.SetupGoals(await _goalViewHelper!.GetGoalsViewDataAsync());

            // The player may have closed the modal meanwhile.
            if (!IsVisible())
                return;

            SetVisibleLivesWidget(true);
        }

        if (levelState is null)
            return;

        // The modal offers the level as such, whatever stage the player has reached in it.
        int stage = levelState.Stage;
        levelState.Stage = (int)Stage.Good;
        try
        {
            View!.SetupLevelData(config, levelState, IsRetry);
        }
        finally
        {
            levelState.Stage = stage;
        }

        bool isAdvised = TryAutoShowBoostersHighlight(LevelUid, levelState.LossStreak);
        _isFirstUseBoostShowOnThisSession = false;
        View.SetupDeduri(isAdvised);
    }

    /// <summary>Points at one of the boosters after every second loss in a row; true if it did.</summary>
    protected bool TryAutoShowBoostersHighlight(string levelUid, int losesStreak)
    {
        IInventory inventory = _playerManager.PlayerInventory!;
        inventory.SuggestedBoosterUidThisSession = "";
        LastLevelPlayedData lastPlayed = PlayerProfileLocal.GetLastLevelPlayedData();
        if (_isFirstUseBoostShowOnThisSession
            || !lastPlayed.Lose
            || lastPlayed.LevelUid != levelUid
            || losesStreak % UseBoostModalShowAfterLosses != 0
            || losesStreak == _lastUseBoostLoseStreakShow
            || _boosterUids.Any(inventory.IsEquippedAutoBooster)
            || _boosterUids.All(uid => _lockManager.IsLocked(uid, LockItemType.Booster)))
        {
            return false;
        }

        _lastUseBoostLoseStreakShow = losesStreak;
        View!.HighlightBooster(_boosterUids[ShowRandom.Between(0, _boosterUids.Count)]);
        return true;
    }
}
