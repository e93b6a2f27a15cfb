/*
 * Gives the controller the info view's taps and the place for floating texts.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals.Generic;

public interface IGenericInfoViewPresenter
    : IBaseGenericModalViewPresenter<GenericInfoModel, GenericInfoModalConfig>, IViewPresenter
{
    /// <summary>
    /// Also raised by scrim taps if there is no close button.
    /// </summary>
    event Action? ActionButtonClicked;

    event Action? InfoButtonClicked;

    Transform FloatingTextAnchor { get; }
}
