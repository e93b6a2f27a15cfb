/*
 * Lets a caller start the loading modal for one location and hear its outcome.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Loading;

public interface ICityLoadingModalViewPresenter : IViewPresenter
{
    /// <summary>Raised when everything is loaded.</summary>
    event Action FinishedEvent;

    event Action GoButtonClicked;

    void Setup(string locationUid);
}
