/*
 * Lets a popup's owner hear its action button without knowing the presenter class.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Popups;

public interface IGenericPopupViewPresenter : IViewPresenter
{
    event Action? OnAtionButtonClicked;
}
