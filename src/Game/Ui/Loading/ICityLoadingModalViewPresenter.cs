using Tilewind.Ui.Views;

namespace Tilewind.Ui.Loading;

public interface ICityLoadingModalViewPresenter : IViewPresenter
{
    /// <summary>Everything is there.</summary>
    event Action FinishedEvent;

    event Action GoButtonClicked;

    void Setup(string locationUid);
}
