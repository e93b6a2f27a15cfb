namespace Tilewind.Ui.Rewards;

/// <summary>The content of the reward modal. The caller keeps it, to see afterwards whether a video doubled the reward.</summary>
public sealed class CurrenciesRewardViewModel
{
    /// <summary>Amounts by currency or item uid. A watched video replaces it with a new, doubled dictionary.</summary>
    public Dictionary<string, int> RewardDict { get; set; } = [];

    /// <summary>The text id of the header; empty for "Congratulations".</summary>
    public string? TitleText { get; set; }

    public string? SubtitleText { get; set; }

    /// <summary>The rewarded-video placement that offers doubling; empty for no offer.</summary>
    public string? AdPlacement { get; set; }

    public bool Doubled { get; set; }

    /// <summary>The subtitle is shown only if this is true.</summary>
    public bool SubtitleTextActiveState { get; set; }

    public object[]? SubtitleTextLocParams { get; set; }

    public object[]? TitleTextLocParams { get; set; }

    public RewardViewOverride? RewardViewOverride { get; set; }
}
