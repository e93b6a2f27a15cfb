namespace Tilewind.Meta.Collection.WildCards;

/// <summary>What a token bar shows.</summary>
/// <param name="WctAmount">All wild-card tokens of the player.</param>
/// <param name="WctAmountDelta">The tokens among them that the bar shall count up.</param>
/// <param name="WctProgressAnimationDurationSeconds">The duration of one run of the bar.</param>
public sealed record WildCardTokenProgressWidgetData(int WctAmount, int WctAmountDelta, float WctProgressAnimationDurationSeconds)
{
    /// <summary>Called by a tap on the bar; null keeps the bar's present action.</summary>
    public Action? OnWildCardTokenClicked { get; init; }

    /// <summary>Called with the wild card on the bar when the bar has filled up.</summary>
    public Action<WildCardItem>? OnWildCardProgressFilled { get; init; }
}
