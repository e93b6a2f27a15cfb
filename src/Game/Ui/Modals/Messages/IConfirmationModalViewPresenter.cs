/*
 * Lets the controller fill in a question and hear which of its two answers was clicked.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals.Messages;

public interface IConfirmationModalViewPresenter : IViewPresenter
{
    event Action? OnConfirmed;

    event Action? OnRejected;

    void Setup(string titleId, string messageId, string confirmId, string rejectId, object[]? messageArgs);
}
