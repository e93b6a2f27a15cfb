/*
 * Prepares the assist for an attempt at a level. RefreshForLevel picks a settings uid, loads its
 * row through SelectConfig, and then weighs forced aims, purchases, the loss streak and a random
 * draw to decide whether to aim for a win. The result goes to AssistParams, the chosen uid to the
 * level. The config must be set before the first call.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation;
using Tilewind.Player;

namespace Tilewind.Match3.Assist.LevelAim;

public sealed partial class AssistSystem
{
    private const string DEFAULT_ASSIST_SYSTEM_UID = "default";
    private const int Percent = 100;
    private const int AimToLose = 0;
    private const int AimToWin = 1;

    /// <summary>Chooses the settings for a level, and whether this attempt is meant to be won.</summary>
    /// <param name="assistAim">0 for a loss, 1 for a win; anything else leaves the choice to the level.</param>
    /// <param name="overrideAssistUid">The settings to use in any case.</param>
    public void RefreshForLevel(ILevel level, int assistAim, string? overrideAssistUid)
    {
        if (_levelHolder?.level != level)
            _levelHolder = new LevelHolder { level = level };

        SystemConfig system = _config.TryGetDefaultFromDictionary<SystemConfig>();
        IPlayer? player = _playerManager?.Player;
        bool isUsingRowAfterPurchase = player is { AssistUidAfterIapLevels: > 0 } && system.AssistUidAfterIap is not null;
        // An override beats everything. While the purchase row applies, the loss streak isn't
        // consulted, and a purchase row without a uid leads straight to the default.
        level.AssistSystemUid = overrideAssistUid
            ?? (isUsingRowAfterPurchase ? system.AssistUidAfterIap?.AssistUid : FindUidByLosses(level, system))
            ?? DEFAULT_ASSIST_SYSTEM_UID;
        // Must come before the streak limit, which reads TasLoseRateModifier from the selected
        // row.
        SelectConfig(level.AssistSystemUid);

        bool isWinRateRaised = player is { WinRateAfterIapLevels: > 0 };
        if (isWinRateRaised)
            level.IncreaseWinRate(system.AssistWinRateAfterIap?.Increase ?? 0);

        // Drawn in every case: the order of draws is part of a replay.
        int drawn = RandomSystem.Next(Percent);
        int targetWinRate = level.Stage switch
        {
            0 => level.TargetWinRate,
            1 => level.TargetWinRateT2,
            _ => level.TargetWinRateT3,
        };

        // With a modifier of 1 and a target of 70, the limit is 30 / 10 = 3, so the streak counts
        // from the fourth loss on.
        float streakLimit = MathF.Ceiling(_currentAssistSystemConfig.TasLoseRateModifier * (Percent - targetWinRate) / 10);
        bool isOnLossStreak = level.LossStreak > streakLimit;
        bool isWinAfterPurchase = player is { WinAfterIapLevels: > 0 };
        bool isAimedToWin = assistAim switch
        {
            AimToLose => false,
            AimToWin => true,
            _ => isWinAfterPurchase || isOnLossStreak || drawn < targetWinRate,
        };

        AssistParams.AimAtWinningLevel = isAimedToWin;
        AssistParams.OriginalAimAtWinningLevel = isAimedToWin;
        AssistParams.AssistOnLossStreak = isOnLossStreak;
        AssistParams.UsingAssistAfterIap = isUsingRowAfterPurchase || isWinRateRaised || isWinAfterPurchase;
    }

    /// <summary>The level's own settings, or those that go with so many losses in a row.</summary>
    private static string FindUidByLosses(ILevel level, SystemConfig system)
    {
        ProgressionLevelConfig config = level.Config;
        // Uids and loss levels fall back to the system's defaults separately, so a level may bring
        // one list and borrow the other. Their lengths can therefore differ.
        bool hasOwnUids = config.AssistUidByLossLevelLength > 0;
        int uidCount = hasOwnUids ? config.AssistUidByLossLevelLength : system.DefaultAssistUidByLossLevelLength;
        Func<int, string?> uids = hasOwnUids ? config.AssistUidByLossLevel : system.DefaultAssistUidByLossLevel;

        bool hasOwnLevels = config.AssistLossLevelLength > 0;
        int levelCount = hasOwnLevels ? config.AssistLossLevelLength : system.DefaultAssistLossLevelLength;
        Func<int, int> lossLevels = hasOwnLevels ? config.AssistLossLevel : system.DefaultAssistLossLevel;

        // Searches from the end, so the last entry that the streak has reached wins; this expects
        // rising loss levels. With 3, 5, 8 and two uids, a streak of 9 stops at index 2 and takes
        // uid 1, and a streak of 4 takes uid 0.
        for (int i = levelCount - 1; i >= 0 && uidCount > 0 && level.LossStreak > 0; i--)
        {
            if (level.LossStreak >= lossLevels(i))
                return uids(Math.Min(i, uidCount - 1)) ?? DEFAULT_ASSIST_SYSTEM_UID;
        }

        return string.IsNullOrEmpty(config.AssistSystemUid) ? DEFAULT_ASSIST_SYSTEM_UID : config.AssistSystemUid;
    }

    private void SelectConfig(string uid)
    {
        if (_currentAssistSystemConfig.Uid == uid)
            return;

        IDictionary<string, AssistSystemConfig>? rows = _config.Get<AssistSystemConfig>();
        // Cleared first, so that a missing table leaves the empty row in force and not the row of
        // the previous level.
        _currentAssistSystemConfig = default;
        if (rows is null
            || (!rows.TryGetValue(uid, out _currentAssistSystemConfig)
                && !rows.TryGetValue(DEFAULT_ASSIST_SYSTEM_UID, out _currentAssistSystemConfig)))
            QzvDebug.LogError(LogCat.Config, $"Couldn't find AssistSystemConfig with uids {uid} or default");
    }
}
