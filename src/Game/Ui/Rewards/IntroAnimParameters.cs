namespace Tilewind.Ui.Rewards;

/// <summary>How the cards of a <see cref="HorizontalScrollCardsAnimator"/> come in. Times are in seconds.</summary>
/// <param name="StartOffset">The distance between the cards before they come in.</param>
public sealed record IntroAnimParameters(
    float DelayBeforeStart, float DelayBetweenCards, float StartOffset, float Time, Curve Ease);
