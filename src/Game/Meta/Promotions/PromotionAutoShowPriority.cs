namespace Tilewind.Meta.Promotions;

/// <summary>Which of the two popup handlers shows a promotion.</summary>
public enum PromotionAutoShowPriority
{
    Low = 0,
    High = 1,
}
