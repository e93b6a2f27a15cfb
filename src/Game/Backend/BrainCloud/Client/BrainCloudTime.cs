/*
 * Sends a request without data to the "time" service and leaves reading the reply to the caller's
 * callback.
 */
namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>Reads the backend's clock.</summary>
public sealed class BrainCloudTime(BrainCloudClient client)
{
    public void ReadServerTime(SuccessCallback? success, FailureCallback? failure) =>
        client.Send("time", "ReadServerTime", null, success, failure, null);
}
