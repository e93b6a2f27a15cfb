namespace Tilewind.Ui.Modals.Messages;

public interface IGenericModalViewPresenter : IMessageViewPresenter
{
    /// <summary>
    /// Turns the OK button red and gives it the name of the action, until the next <see cref="IMessageViewPresenter.SetupView"/>.
    /// </summary>
    void WarnOfLoss(string actionTextId);

    /// <summary>Marks the message as one about a failed download, which OK repeats. Call it after the setup.</summary>
    void OfferRetry();
}
