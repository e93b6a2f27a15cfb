using Tilewind.Ui.Views;

namespace Tilewind.Ui.Loading;

/// <summary>Shows how far the start of the game is.</summary>
public interface ILoadingViewPresenter : IViewPresenter
{
    event Action OnResetClicked;

    event Action OnConfirmResetClicked;

    event Action OnCancelResetClicked;

    void Load(float progress, string uid);

    void UpdateProgress(float progress);
}
