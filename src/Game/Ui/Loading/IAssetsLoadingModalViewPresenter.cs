using Tilewind.Content;
using Tilewind.Ui.Modals;

namespace Tilewind.Ui.Loading;

public interface IAssetsLoadingModalViewPresenter : IModalsViewPresenter
{
    event Action? GoButtonClicked;

    /// <summary>Watches a loader. The player can close the modal at any time.</summary>
    void Setup(ISpecializedResourceManager resourceManager);

    /// <summary>Leaves the player only the way on, once everything has loaded.</summary>
    void ConfigureForTransition();
}
