using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals.Messages;

public interface IMessageViewPresenter : IViewPresenter
{
    /// <summary>Raised with 1 for OK and 0 for close.</summary>
    event Action<int> OnButtonEvent;

    void SetupView(string? title, string? message, GenericStatusButtonTypes buttonTypes);
}
