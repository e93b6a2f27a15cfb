/*
 * Splits an upload into two requests. PrepareUpload waits its turn in the client's queue and
 * brings an upload id; Upload then carries the bytes beside the queue, so a slow transfer holds up
 * no other call. The callbacks passed with a call hear of the first step, the registered pair of
 * the second, and both run inside the client's RunCallbacks.
 */
using Tilewind.Backend.Records.Chat;

namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>Uploads files. A call starts the upload; its end is reported later, to the registered callbacks.</summary>
public sealed class BrainCloudFile(BrainCloudClient client)
{
    private const string Service = "file";
    private const double UploadTimeoutSeconds = 60;

    private Action<string, string>? _uploadSucceeded;
    private Action<string, int, int, string>? _uploadFailed;

    /// <param name="succeeded">Receives the upload id and the reply.</param>
    /// <param name="failed">Receives the upload id, the status, the reason code and the reply.</param>
    public void RegisterFileUploadCallback(Action<string, string> succeeded, Action<string, int, int, string> failed) =>
        (_uploadSucceeded, _uploadFailed) = (succeeded, failed);

    public void DeregisterFileUploadCallback() => (_uploadSucceeded, _uploadFailed) = (null, null);

    public void UploadFileFromMemory(
        string cloudPath,
        string cloudFilename,
        bool shareable,
        bool replaceIfExists,
        byte[] fileData,
        SuccessCallback? success,
        FailureCallback? failure)
    {
        var data = new { cloudPath, cloudFilename, shareable, replaceIfExists, size = fileData.Length };
        client.Enqueue(Service, "PrepareUpload", data, reply =>
        {
            // Posted before the transfer starts, so the caller knows the id before the end of that
            // upload is reported.
            client.Post(() => reply.Deliver(success, failure, null));
            // Without an id no transfer starts, and the registered pair hears nothing.
            if (reply.ReadData<BCFileUploadResponse>()?.FileDetails?.UploadId is { } uploadId)
                TransferAsync(uploadId, fileData).Forget();
        });
    }

    private async Task TransferAsync(string uploadId, byte[] content)
    {
        ServiceReply reply = await client.ExchangeAsync(
            Service, "Upload", new { uploadId, content }, UploadTimeoutSeconds, isLarge: true, CancellationToken.None);
        client.Post(() =>
        {
            // The pair is looked up now, not when the transfer began, so handlers registered or
            // removed meanwhile count.
            if (reply.IsSuccess)
                _uploadSucceeded?.Invoke(uploadId, reply.Text);
            else
                _uploadFailed?.Invoke(uploadId, reply.Status, reply.ReasonCode, reply.Text);
        });
    }
}
