namespace Tilewind.Match3.Assist.Placing;

/// <summary>Counts the choices for which the game holds back one sort of help. The counts outlive a move.</summary>
internal static class HelpCoolDowns
{
    private static readonly ProcessValue<int> s_gridHelpCoolDown = new(0);
    private static readonly ProcessValue<int> s_autoMatchesCoolDown = new(0);

    /// <summary>The choices for which boards stay as hard as they come.</summary>
    public static int GridHelp
    {
        get => s_gridHelpCoolDown.Value;
        set => s_gridHelpCoolDown.Value = value;
    }

    /// <summary>The choices for which no match forms by itself.</summary>
    public static int AutoMatches
    {
        get => s_autoMatchesCoolDown.Value;
        set => s_autoMatchesCoolDown.Value = value;
    }

    /// <summary>Whether the game holds back helpful boards for now.</summary>
    public static bool IsInGridHelpCoolDown(AssistParams? assistParams)
    {
        if (assistParams is null || AssistParams.AimAtWinningLevel)
            return false;

        float difference = assistParams.WinLossValueDiff();
        return difference < 0
            && s_gridHelpCoolDown.Value >= 1
            && difference >= assistParams.AssistSystemConfig.SkipGridHelpCooldownThreshold;
    }

    public static void SetupAssistCooldowns(AssistParams? assistParams)
    {
        SetupHelpCoolDown(assistParams);
        SetupAutoMatchesCoolDown(assistParams);
    }

    public static void SetupHelpCoolDown(AssistParams? assistParams) =>
        s_gridHelpCoolDown.Value = assistParams?.AssistSystemConfig.GridHelpCooldown ?? int.MaxValue;

    public static void SetupAutoMatchesCoolDown(AssistParams? assistParams) =>
        s_autoMatchesCoolDown.Value = assistParams?.CurrentAimingValues?.AutomatchHelpCooldown ?? int.MaxValue;
}
