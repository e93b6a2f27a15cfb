/*
 * Combines a controller typed by its view presenter with the contract that the modals manager
 * uses.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals;

public interface IModalsController<in TViewPresenter> : IController<TViewPresenter>, IModalsController;
