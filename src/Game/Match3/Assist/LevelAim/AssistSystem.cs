/*
 * Steers the difficulty of a level towards a win or a loss. InitializeByContext must run first, as
 * it supplies the config and listens for turn ends and config updates. RefreshForLevel then
 * selects a settings row and fixes the aim for the attempt, and GetAssistParams uses that row to
 * turn moves and goal progress into a loss value and a win value. Both values pass through a
 * polynomial from the row and then through DropSmall. Apart from this, EndTurnHandler watches the
 * last goal and starts a voice-over near its end.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Awards;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Player;

namespace Tilewind.Match3.Assist.LevelAim;

/// <summary>Decides whether the player is meant to win a level, and supplies the assist parameters for every move.</summary>
/// <remarks>Its namesake in <c>Placing</c> chooses the colours of new tiles accordingly.</remarks>
public sealed class AssistSystem : IAssistParamsProvider, IContextInitializable, IContextReleasable
{
    private const float AlmostDoneNotificationThreshold = 0.8f;
    private const double SecondsToVoiceOver = 2;

    private const string DEFAULT_ASSIST_SYSTEM_UID = "default";
    private const int Percent = 100;
    private const int AimToLose = 0;
    private const int AimToWin = 1;

    private const double NextToNothing = 0.01;

    /// <summary>
    /// SetupAssistConfig ignores an update that names changed configs but none of these.
    /// </summary>
    private static readonly HashSet<Type> s_requiredConfigs = [typeof(AssistSystemConfig)];

    private IConfig _config = null!;
    private IEventDispatcher? _eventDispatcher;
    private IPlayerManager? _playerManager;
    private IMatch3SpecialVoiceoversPlayer? _voPlayer;
    /// <summary>
    /// Also marks whether the first initialisation has been done: while it is null,
    /// InitializeByContext resolves the services and reads the config.
    /// </summary>
    private LevelHolder? _levelHolder;
    private WinValueDeterminer _winValueDeterminer = new();

    /// <summary>The settings in force, or the empty row.</summary>
    private AssistSystemConfig _currentAssistSystemConfig;

    /// <summary>
    /// Progress of the last goal at the latest turn that had just one goal type left. Turns with
    /// more types don't touch it.
    /// </summary>
    private float _prevLastGoalProgressAchieved;

    public void InitializeByContext(IContext context)
    {
        _prevLastGoalProgressAchieved = 0;
        _voPlayer = context.Resolve<IMatch3SpecialVoiceoversPlayer>(allowNull: true);

        if (_levelHolder is null)
        {
            _levelHolder = context.Resolve<LevelHolder>();
            _eventDispatcher = context.Resolve<IEventDispatcher>();
            SetupAssistConfig(context.Resolve<IConfig>(), changedConfigs: null);
            // The event is static and would hold on to this object, so ReleaseByContext
            // unsubscribes as well. Removing before adding keeps a single subscription, and
            // removing a handler that isn't there does nothing.
            Config.Config.OnConfigUpdated -= SetupAssistConfig;
            Config.Config.OnConfigUpdated += SetupAssistConfig;
        }

        // This part runs at every initialisation, so the old listener is removed first; otherwise
        // one turn could be handled twice.
        _eventDispatcher!.RemoveListener<EndTurnEvent>(EndTurnHandler);
        _eventDispatcher.AddListener<EndTurnEvent>(EndTurnHandler);
        _playerManager = context.Resolve<IPlayerManager>();
    }

    public void ReleaseByContext(IContext context)
    {
        _eventDispatcher?.RemoveListener<EndTurnEvent>(EndTurnHandler);
        Config.Config.OnConfigUpdated -= SetupAssistConfig;
        // A voice-over still waiting in PlayVoiceOver finds null here and stays silent.
        _voPlayer = null;
    }

    /// <summary>Applies a changed assist table. A running level keeps its old settings.</summary>
    public void SetupAssistConfig(IConfig config, IReadOnlySet<Type>? changedConfigs)
    {
        // Null stands for an unconditional setup, as in the first call from InitializeByContext.
        if (changedConfigs is not null && !changedConfigs.Overlaps(s_requiredConfigs))
            return;

        _config = config;
        _winValueDeterminer = new WinValueDeterminer();
    }

    public AssistParams GetAssistParams(
        int remainingMoves,
        int totalMoves,
        AssistState progressAchieved,
        AssistState originalAssistState)
    {
        // Spent moves are derived from the remaining ones: 30 in total with 12 remaining makes 18
        // spent.
        float lossValue = CalculateLossValue(totalMoves - remainingMoves, totalMoves);
        float winValue = CalculateWinValue(progressAchieved, originalAssistState);
        return new AssistParams.Builder()
            .SetWinLossValue(winValue, lossValue)
            .SetPlayerSkillModifiers(
                _playerManager?.GetOnAimToWinSkillModifier() ?? 0,
                _playerManager?.GetOnAimToLoseSkillModifier() ?? 0)
            .SetAssisSystemConfig(_currentAssistSystemConfig)
            .GetResult();
    }

    /// <summary>Cheers the player on when the last goal comes near its end.</summary>
    private void EndTurnHandler(EndTurnEvent message)
    {
        GoalState goalsLeft = message.Arg0;
        // Progress is measured only when exactly one goal type is left; with none or several the
        // method ends before it stores anything.
        if (_levelHolder?.level is not { } level || goalsLeft.NonZeroTypesCount() != 1)
            return;

        GoalType lastGoal = goalsLeft.GetHighestValueGoal(level.Goals);
        float total = level.Goals.GetGoalValue(lastGoal);
        float progress = (total - goalsLeft.GetGoalValue(lastGoal)) / total;

        // Fires on the turn that crosses the threshold. Going from 0.7 to 0.85 plays the line,
        // going on to 0.9 doesn't, and a jump from 0.7 straight to 1 plays nothing.
        if (progress >= AlmostDoneNotificationThreshold
            && progress < 1
            && _prevLastGoalProgressAchieved < AlmostDoneNotificationThreshold)
            PlayVoiceOver().Forget();

        _prevLastGoalProgressAchieved = progress;
    }

    private async Task PlayVoiceOver()
    {
        // The player is read only after the wait, so a release in the meantime is noticed.
        await Frames.Delay(SecondsToVoiceOver);
        _voPlayer?.Play(M3SpecialVoiceovers.ThingsLookingUp, skipText: false, out _);
    }

    /// <summary>Chooses the settings for a level, and whether this attempt is meant to be won.</summary>
    /// <param name="assistAim">0 for a loss, 1 for a win; anything else leaves the choice to the level.</param>
    /// <param name="overrideAssistUid">The settings to use in any case.</param>
    public void RefreshForLevel(ILevel level, int assistAim, string? overrideAssistUid)
    {
        // A new holder is made instead of writing to the old one, so a holder resolved from the
        // context keeps its level. EndTurnHandler sees the new level from here on.
        if (_levelHolder?.level != level)
            _levelHolder = new LevelHolder { level = level };

        SystemConfig system = _config.TryGetDefaultFromDictionary<SystemConfig>();
        IPlayer? player = _playerManager?.Player;
        bool isUsingRowAfterPurchase = player is { AssistUidAfterIapLevels: > 0 } && system.AssistUidAfterIap is not null;
        // The order of precedence is override, purchase row, loss streak or the level's own uid,
        // and last the default.
        level.AssistSystemUid = overrideAssistUid
            ?? (isUsingRowAfterPurchase ? system.AssistUidAfterIap?.AssistUid : FindUidByLosses(level, system))
            ?? DEFAULT_ASSIST_SYSTEM_UID;
        // The streak limit below depends on the row selected here.
        SelectConfig(level.AssistSystemUid);

        // The raise is applied before the target rate is read below.
        bool isWinRateRaised = player is { WinRateAfterIapLevels: > 0 };
        if (isWinRateRaised)
            level.IncreaseWinRate(system.AssistWinRateAfterIap?.Increase ?? 0);

        // Drawn in every case: the order of draws is part of a replay.
        int drawn = RandomSystem.Next(Percent);
        // Stages from 2 upwards, and negative ones, share the third rate.
        int targetWinRate = level.Stage switch
        {
            0 => level.TargetWinRate,
            1 => level.TargetWinRateT2,
            _ => level.TargetWinRateT3,
        };

        // The lower the target rate, the longer the streak must be. With a modifier of 1, a target
        // of 80 gives a limit of 2 and a target of 50 gives 5; the streak has to exceed the limit,
        // not just meet it.
        float streakLimit = MathF.Ceiling(_currentAssistSystemConfig.TasLoseRateModifier * (Percent - targetWinRate) / 10);
        bool isOnLossStreak = level.LossStreak > streakLimit;
        bool isWinAfterPurchase = player is { WinAfterIapLevels: > 0 };
        // A forced aim ignores purchases, streak and draw. Otherwise any one of the three is
        // enough; a target of 30 is met by draws from 0 to 29.
        bool isAimedToWin = assistAim switch
        {
            AimToLose => false,
            AimToWin => true,
            _ => isWinAfterPurchase || isOnLossStreak || drawn < targetWinRate,
        };

        // These are static members, so they hold for one level at a time and are overwritten by
        // the next call.
        AssistParams.AimAtWinningLevel = isAimedToWin;
        AssistParams.OriginalAimAtWinningLevel = isAimedToWin;
        AssistParams.AssistOnLossStreak = isOnLossStreak;
        AssistParams.UsingAssistAfterIap = isUsingRowAfterPurchase || isWinRateRaised || isWinAfterPurchase;
    }

    /// <summary>Returns the uid of the level's own assist settings, or of those for the current loss streak.</summary>
    private static string FindUidByLosses(ILevel level, SystemConfig system)
    {
        ProgressionLevelConfig config = level.Config;
        bool hasOwnUids = config.AssistUidByLossLevelLength > 0;
        int uidCount = hasOwnUids ? config.AssistUidByLossLevelLength : system.DefaultAssistUidByLossLevelLength;
        Func<int, string?> uids = hasOwnUids ? config.AssistUidByLossLevel : system.DefaultAssistUidByLossLevel;

        bool hasOwnLevels = config.AssistLossLevelLength > 0;
        int levelCount = hasOwnLevels ? config.AssistLossLevelLength : system.DefaultAssistLossLevelLength;
        Func<int, int> lossLevels = hasOwnLevels ? config.AssistLossLevel : system.DefaultAssistLossLevel;

        // Walks down from the last entry and stops at the first one reached, so the loss levels
        // should rise. Without a streak or without uids the loop is skipped and the level's own
        // uid is used.
        for (int i = levelCount - 1; i >= 0 && uidCount > 0 && level.LossStreak > 0; i--)
        {
            // The index is capped because there may be fewer uids than loss levels; the last uid
            // then serves the remaining levels. The check on uidCount keeps the cap from becoming
            // -1.
            if (level.LossStreak >= lossLevels(i))
                return uids(Math.Min(i, uidCount - 1)) ?? DEFAULT_ASSIST_SYSTEM_UID;
        }

        return string.IsNullOrEmpty(config.AssistSystemUid) ? DEFAULT_ASSIST_SYSTEM_UID : config.AssistSystemUid;
    }

    private void SelectConfig(string uid)
    {
        // The table is read only when the uid differs from that of the row in force.
        if (_currentAssistSystemConfig.Uid == uid)
            return;

        IDictionary<string, AssistSystemConfig>? rows = _config.Get<AssistSystemConfig>();
        _currentAssistSystemConfig = default;
        // The default row is tried only if the wanted one is missing. The error is logged when
        // neither exists or there is no table, and the empty row stays.
        if (rows is null
            || (!rows.TryGetValue(uid, out _currentAssistSystemConfig)
                && !rows.TryGetValue(DEFAULT_ASSIST_SYSTEM_UID, out _currentAssistSystemConfig)))
            QzvDebug.LogError(LogCat.Config, $"Couldn't find AssistSystemConfig with uids {uid} or default");
    }

    /// <summary>Returns the fraction of the moves that is used, mapped through the settings' curve. It may exceed 1.</summary>
    public float CalculateLossValue(int spentMoves, int totalMoves)
    {
        // Counts one move more than was spent: of 30 moves, none spent gives 1/30 and all spent
        // gives 31/30, which is why the value may exceed 1.
        float share = (spentMoves + 1) / (float)totalMoves;
        return DropSmall(CalculatePolynomial(
            share,
            _currentAssistSystemConfig.LossValuePolynomial,
            _currentAssistSystemConfig.LossValuePolynomialLength));
    }

    /// <summary>Returns the fraction of the goals that is done, from 0 to 1, mapped through the settings' curve.</summary>
    public float CalculateWinValue(AssistState progress, AssistState originalAssistState)
    {
        float share = _winValueDeterminer.GetWinValue(progress, originalAssistState);
        // DropSmall runs before the clamp because Math.Clamp would let NaN through. A curve value
        // of -0.2 becomes 0, and 1.3 becomes 1.
        return Math.Clamp(
            DropSmall(CalculatePolynomial(
                share,
                _currentAssistSystemConfig.WinValuePolynomial,
                _currentAssistSystemConfig.WinValuePolynomialLength)),
            0,
            1);
    }

    /// <summary>
    /// Evaluates a polynomial whose constant term comes first. Without coefficients it returns the value unchanged.
    /// </summary>
    public static float CalculatePolynomial(float x, Func<int, float> coefficients, int count)
    {
        if (count == 0)
            return x;

        float sum = 0;
        // With coefficients 0.1, 0.5, 0.4 and x = 0.5 the sum is 0.1 + 0.25 + 0.1 = 0.45.
        // Math.Pow(0, 0) is 1, so the constant term counts at x = 0 too.
        for (int i = 0; i < count; i++)
            sum += (float)(coefficients(i) * Math.Pow(x, i));

        return sum;
    }

    /// <summary>
    /// NaN and values closer to zero than 0.01 become 0, so 0.004 is dropped; -0.2 is kept.
    /// </summary>
    private static float DropSmall(float value) =>
        float.IsNaN(value) || Math.Abs((double)value) < NextToNothing ? 0 : value;
}
