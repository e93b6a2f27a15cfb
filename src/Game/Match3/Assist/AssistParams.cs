using System.Globalization;
using FBConfig;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Assist;

/// <summary>The player's progress in the level at one moment, and the assist settings.</summary>
public sealed class AssistParams
{
    private static readonly ProcessValue<bool> s_aimAtWinningLevel = new(false);
    private static readonly ProcessValue<bool> s_originalAimAtWinningLevel = new(false);
    private static readonly ProcessValue<bool> s_assistOnLossStreak = new(false);
    private static readonly ProcessValue<bool> s_usingAssistAfterIap = new(false);

    /// <summary>Whether the game means this attempt to be won; buying moves makes it so.</summary>
    public static bool AimAtWinningLevel
    {
        get => s_aimAtWinningLevel.Value;
        set => s_aimAtWinningLevel.Value = value;
    }

    /// <summary>The aim with which the level started.</summary>
    public static bool OriginalAimAtWinningLevel
    {
        get => s_originalAimAtWinningLevel.Value;
        set => s_originalAimAtWinningLevel.Value = value;
    }

    /// <summary>Whether the player has lost so often that this attempt is meant to be won.</summary>
    public static bool AssistOnLossStreak
    {
        get => s_assistOnLossStreak.Value;
        set => s_assistOnLossStreak.Value = value;
    }

    /// <summary>Whether a purchase makes this level easier.</summary>
    public static bool UsingAssistAfterIap
    {
        get => s_usingAssistAfterIap.Value;
        set => s_usingAssistAfterIap.Value = value;
    }

    public float AssistValue { get; set; }

    /// <summary>The share of the goals that is done, from 0 to 1.</summary>
    public float WinValue { get; private set; }

    /// <summary>The fraction of the moves that is used, mapped through the settings' curve.</summary>
    public float LossValue { get; private set; }

    public float AimToWinSkillModifier { get; private set; }

    public float AimToLoseSkillModifier { get; private set; }

    /// <summary>The value of automatic matches by goal; null while only their length counts.</summary>
    public Dictionary<GoalType, float>? GoalValueWeights { get; private set; }

    /// <summary>The settings in force, or the empty row.</summary>
    public AssistSystemConfig AssistSystemConfig { get; private set; }

    /// <summary>The settings for the current aim.</summary>
    public AimingValues? CurrentAimingValues =>
        AimAtWinningLevel ? AssistSystemConfig.AimingToWin : AssistSystemConfig.AimingToLose;

    private float CurrentSkillModifier => AimAtWinningLevel ? AimToWinSkillModifier : AimToLoseSkillModifier;

    public void ResetAssistValue(float value) => AssistValue = value;

    /// <summary>How far the player is ahead of the pace of the level, or behind it when negative.</summary>
    public float WinLossValueDiff() =>
        (WinValue - LossValue) / (CurrentAimingValues?.WinLossModifier ?? (1 + CurrentSkillModifier));

    public int MaxAutoMatchesInDefinition() => AssistSystemConfig.MaxAutomatches;

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"AP WV={WinValue:F2} LV={LossValue:F2} SM={CurrentSkillModifier:F2} DIFF={WinLossValueDiff():F2}");

    public sealed class Builder
    {
        private readonly AssistParams _result = new();

        public Builder SetWinLossValue(float winValue, float lossValue)
        {
            _result.WinValue = winValue;
            _result.LossValue = lossValue;
            return this;
        }

        public Builder SetPlayerSkillModifiers(float aimToWinModifier, float aimToLoseModifier)
        {
            _result.AimToWinSkillModifier = aimToWinModifier;
            _result.AimToLoseSkillModifier = aimToLoseModifier;
            return this;
        }

        public Builder SetAssisSystemConfig(AssistSystemConfig config)
        {
            _result.AssistSystemConfig = config;
            return this;
        }

        public AssistParams GetResult() => _result;
    }
}
