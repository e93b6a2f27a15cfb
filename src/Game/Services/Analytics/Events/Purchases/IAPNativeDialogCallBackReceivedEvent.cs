/*
 * Reports how the store dialog ended for a product, adding a reason only when one is given.
 */
namespace Tilewind.Services.Analytics.Events.Purchases;

/// <summary>The store's own purchase dialog has closed.</summary>
public sealed class IAPNativeDialogCallBackReceivedEvent : BaseEvent
{
    public const string StatusSuccess = "success";
    public const string StatusFail = "fail";

    /// <summary>
    /// The status is not checked against the two constants above.
    /// </summary>
    public IAPNativeDialogCallBackReceivedEvent(string? status, string? id, string? failureReason = null)
    {
        var parameters = new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.Status] = status,
            [CustomEventParameters.ProductId] = id,
        };
        // Only null omits the key; an empty reason is still sent.
        if (failureReason is not null)
            parameters[CustomEventParameters.FailureReason] = failureReason;

        Initialize(EventNames.IapNativeDialogCallback, parameters);
    }
}
