/*
 * Gives the coming-soon modal a view contract of its own, without further members.
 */
namespace Tilewind.Ui.Modals.Messages;

public interface IComingSoonModalViewPresenter : IModalsViewPresenter;
