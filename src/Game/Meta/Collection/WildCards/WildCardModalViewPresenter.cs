/*
 * Shows a wild-card modal, forwards taps on its use button as an event and borrows the main
 * modal's button while it is open. The borrowed button is held from ShowWildCardIconWithEffect
 * until OnHide returns it.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>The modal that explains wild cards, and the base of the one that spends them.</summary>
public class WildCardModalViewPresenter : ModalsViewPresenter, IWildCardModalViewPresenter
{
    [Authored]
    internal UiButton _useButton = null!;

    private WildCardButtonWidget? _wildCardButtonWidget;

    public event Action? OnUseButton;

    public void ShowWildCardIconWithEffect(WildCardButtonWidget button)
    {
        _wildCardButtonWidget = button;
        // The button becomes a sibling of this modal, not its child.
        button.PutOnHUD(Transform.Parent!);
    }

    public void EnableUseButton() => _useButton.Interactable = true;

    public void DisableUseButton() => _useButton.Interactable = false;

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _useButton.ReplaceOnClick(() => OnUseButton?.Invoke());
    }

    protected override void OnHide()
    {
        base.OnHide();
        // OrNull covers both no button and one that was destroyed in the meantime.
        _wildCardButtonWidget.OrNull()?.PutBack();
        _wildCardButtonWidget = null;
    }
}
