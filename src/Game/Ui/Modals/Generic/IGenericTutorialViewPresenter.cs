/*
 * Ties the shared view contract to the tutorial's model and configuration.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals.Generic;

public interface IGenericTutorialViewPresenter
    : IBaseGenericModalViewPresenter<GenericTutorialModel, GenericTutorialModalConfig>, IViewPresenter;
