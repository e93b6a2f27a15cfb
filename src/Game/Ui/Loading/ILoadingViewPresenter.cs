using Tilewind.Ui.Views;

namespace Tilewind.Ui.Loading;

/// <summary>Shows the progress of the game's start.</summary>
public interface ILoadingViewPresenter : IViewPresenter
{
    event Action OnResetClicked;

    event Action OnConfirmResetClicked;

    event Action OnCancelResetClicked;

    void Load(float progress, string uid);

    void UpdateProgress(float progress);
}
