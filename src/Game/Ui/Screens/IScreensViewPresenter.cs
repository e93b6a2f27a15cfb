/*
 * Sets screen views apart from other view presenters, adding no members.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

public interface IScreensViewPresenter : IViewPresenter;
