namespace Tilewind.Meta.Promotions.Views;

/// <summary>One request to show a promotion's modal.</summary>
/// <param name="promotion">What to show.</param>
/// <param name="onComplete">Runs once, when the modal hides or the request is dropped.</param>
public sealed class PromotionShowing(Promotion promotion, Action? onComplete)
{
    public Promotion Promotion { get; } = promotion;

    public Action? OnComplete { get; } = onComplete;
}
