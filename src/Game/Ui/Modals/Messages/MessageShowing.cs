namespace Tilewind.Ui.Modals.Messages;

/// <summary>One message of a <see cref="MessageModalController{TViewPresenter}"/>.</summary>
public sealed class MessageShowing
{
    public string? Title { get; init; }

    public string? Description { get; init; }

    public GenericStatusButtonTypes Buttons { get; init; }

    /// <summary>Receives 1 for OK and 0 for close; null if nobody waits for the answer.</summary>
    public Action<int>? Callback { get; set; }

    public bool ClosesOnOk { get; init; }

    public bool OffersRetry { get; set; }

    /// <summary>The text of an OK button that loses something; null on other messages.</summary>
    public string? LossTextId { get; set; }

    public bool SaysTheSame(MessageShowing other) =>
        (Title, Description, Buttons, LossTextId) == (other.Title, other.Description, other.Buttons, other.LossTextId);
}
