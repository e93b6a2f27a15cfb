/*
 * Reports the final outcome of a purchase attempt, with a reason when the caller gives one.
 */
namespace Tilewind.Services.Analytics.Events.Purchases;

/// <summary>A purchase has ended, with or without success.</summary>
public sealed class IAPResultEvent : BaseEvent
{
    public const string StatusSuccess = "success";
    public const string StatusFail = "fail";
    /// <summary>
    /// This and the reasons below are sent as they are spelled, so changing a text splits the
    /// collected data.
    /// </summary>
    public const string FailureReasonVerificationFailed = "VerificationFailed";
    public const string FailureReasonNoNetwork = "NoNetwork";
    public const string FailureReasonIAPNotReady = "IAPNotReady";
    public const string FailureReasonConfigProblem = "ConfigProblem";
    public const string FailureReasonNoValidProduct = "NoValidProduct";
    public const string FailureReasonInProgressPurchase = "InProgressPurchase";
    public const string FailureReasonUnknown = "Unknown";

    /// <summary>
    /// Any text is accepted for the status and the reason; the constants are a shared vocabulary,
    /// not a check.
    /// </summary>
    public IAPResultEvent(string? status, string? id, string? failureReason = null)
    {
        var parameters = new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.Status] = status,
            [CustomEventParameters.ProductId] = id,
        };
        // A null reason leaves the key out altogether, rather than sending it with a null value.
        if (failureReason is not null)
            parameters[CustomEventParameters.FailureReason] = failureReason;

        Initialize(EventNames.IapResult, parameters);
    }
}
