namespace Tilewind.Ui.Rewards;

/// <summary>Replaces the gift box of a reward screen. With both names empty, no gift is shown.</summary>
public sealed class RewardViewOverride
{
    /// <summary>The name of a sprite.</summary>
    public string? Icon { get; init; }

    /// <summary>The name of a template, used if there is no <see cref="Icon"/>.</summary>
    public string? IconTemplate { get; init; }
}
