using Tilewind.Ui.Views;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>A modal of the wild-card button: it lifts that button in front of itself and has a use button.</summary>
public interface IWildCardModalViewPresenter : IViewPresenter
{
    event Action? OnUseButton;

    void ShowWildCardIconWithEffect(WildCardButtonWidget button);

    void EnableUseButton();

    void DisableUseButton();
}
