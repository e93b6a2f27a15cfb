/*
 * Gives the no-connection modal its own type of message view, without further members.
 */
namespace Tilewind.Ui.Modals.Messages;

public interface INoConnectionModalViewPresenter : IMessageViewPresenter;
