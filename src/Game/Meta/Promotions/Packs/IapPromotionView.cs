using Tilewind.Core.Components;

namespace Tilewind.Meta.Promotions.Packs;

/// <summary>A promotion's offer in the store.</summary>
public sealed class IapPromotionView : QzvComponent
{
    public int SortOrder => 0;

    public void Setup(Promotion promotion, Action? buyCallback)
    {
    }

    public void Purchase(Action? onSuccess, Action? onFailed) => onFailed?.Invoke();
}
