using Tilewind.Ui;

namespace Tilewind.Meta.Promotions.Views;

/// <summary>A widget in a promotion's modal template that can close the promotion.</summary>
public abstract class PromotionComponent : ContextedUiBehaviour
{
    private Action? _closeCallback;

    public void Setup(Action? closeCallback)
    {
        LazyInit();
        _closeCallback = closeCallback;
    }

    public void TriggerCloseCallback() => _closeCallback?.Invoke();
}
