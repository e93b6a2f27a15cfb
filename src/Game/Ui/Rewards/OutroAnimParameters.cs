namespace Tilewind.Ui.Rewards;

/// <summary>How the cards of a <see cref="HorizontalScrollCardsAnimator"/> leave. Times are in seconds.</summary>
/// <param name="EndOffset">How far each card moves to the right.</param>
public sealed record OutroAnimParameters(float DelayBetweenCards, float EndOffset, float Time, Curve Ease);
