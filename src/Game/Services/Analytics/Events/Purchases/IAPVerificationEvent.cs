/*
 * Reports whether a product's receipt passed the check, using the same status texts as the dialog
 * and result events.
 */
namespace Tilewind.Services.Analytics.Events.Purchases;

/// <summary>The server has checked the receipt of a purchase.</summary>
public sealed class IAPVerificationEvent : BaseEvent
{
    public const string StatusSuccess = "success";
    public const string StatusFail = "fail";

    /// <summary>
    /// There is no parameter for a reason.
    /// </summary>
    public IAPVerificationEvent(string? status, string? id)
    {
        Initialize(EventNames.IapVerification, new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.Status] = status,
            [CustomEventParameters.ProductId] = id,
        });
    }
}
