using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals.Messages;

public interface IGenericModalViewPresenter : IViewPresenter
{
    /// <summary>Raised with 1 for OK and 0 for close.</summary>
    event Action<int> OnButtonEvent;

    void SetupView(string? title, string? message, GenericStatusButtonTypes buttonTypes);

    /// <summary>Turns the OK button red and gives it the name of the action, until the next <see cref="SetupView"/>.</summary>
    void WarnOfLoss(string actionTextId);

    /// <summary>Marks the message as one about a failed download, which OK repeats. Call it after the setup.</summary>
    void OfferRetry();
}
