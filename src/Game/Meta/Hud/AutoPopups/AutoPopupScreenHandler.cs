/*
 * Wraps one config row for AutoPopupManager, which reads the budget and walks the entries in the
 * order prepared here.
 */
using FBConfig;

namespace Tilewind.Meta.Hud.AutoPopups;

/// <summary>The automatic popups of one screen, in the order in which they are tried.</summary>
public sealed class AutoPopupScreenHandler
{
    private readonly AutoPopupPriorityConfig _autoPopupPriorityConfig;

    public AutoPopupScreenHandler(AutoPopupPriorityConfig row)
    {
        _autoPopupPriorityConfig = row;
        if (row.PrioritiesLength == 0)
            EngineLog.Error($"AutoPopupPriorityConfig {row.Uid} has empty Priorities");

        // Null entries are dropped and the lowest number comes first. The sort is stable, so
        // priorities 20, 10, 10 give both tens in row order, then 20. An empty row gives an empty
        // list, and no popup is tried.
        PriorityConfigs =
        [
            .. Enumerable.Range(0, row.PrioritiesLength)
                .Select(row.Priorities)
                .OfType<PriorityConfig>()
                .OrderBy(static entry => entry.Priority),
        ];
    }

    public string? Uid => _autoPopupPriorityConfig.Uid;

    public int MaxAutoPopupsInARow => _autoPopupPriorityConfig.MaxAutoPopupsInARow;

    public bool AllowSelfDefinedPromotionsPriority => _autoPopupPriorityConfig.AllowSelfDefinedPromotionsPriority;

    public IReadOnlyList<PriorityConfig> PriorityConfigs { get; }
}
