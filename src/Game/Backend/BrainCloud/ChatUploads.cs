/*
 * Turns a picture, GIF or video file into one or two uploads, and the file service's callbacks
 * into awaitable tasks. The public methods read or encode on a worker, then go through
 * UploadAsync, which stores the task's completion under the upload id once the backend has given
 * one. The handlers set by RegisterCompletions later take that entry out and finish the task, so
 * the dictionary holds the uploads still waiting for their end.
 */
using Engine.Devices;
using StbImageWriteSharp;
using Tilewind.App.Logging;
using Tilewind.Backend.Chat;
using Tilewind.Backend.Records;
using Tilewind.Backend.Records.Chat;
using Tilewind.Core;
using Tilewind.Core.Serialization;
using Tilewind.Meta.Social.Attachments;

namespace Tilewind.Backend.BrainCloud;

/// <summary>Uploads chat media. Files are read and covers encoded on a worker. Every task gives null for a failure.</summary>
internal sealed class ChatUploads(BrainCloudManager manager)
{
    private const string CloudFolder = "chat";
    private const int CoverQuality = 50;
    private const int ThumbnailLargestSide = 512;

    private readonly Dictionary<string, TaskCompletionSource<BCFileUploadedResponse?>> _fileUploadCallbacks = [];
    /// <summary>
    /// Guards UploadAsync: with no handlers registered, the end of a transfer would reach nobody
    /// and the awaited task would never finish.
    /// </summary>
    private bool _hearsCompletions;

    /// <summary>Ends an upload in one of two callbacks.</summary>
    public static void Report<T>(Task<T?> upload, Action<T>? success, Action? failure)
        where T : class
    {
        ReportAsync().Forget();

        async Task ReportAsync()
        {
            if (await upload is { } result)
                success?.Invoke(result);
            else
                failure?.Invoke();
        }
    }

    /// <summary>Subscribes to the end of uploads. No upload starts before this has been called.</summary>
    public void RegisterCompletions()
    {
        manager.Client.FileService.DeregisterFileUploadCallback();
        manager.Client.FileService.RegisterFileUploadCallback(OnUploadSucceeded, OnUploadFailed);
        _hearsCompletions = true;
    }

    /// <summary>Uploads a file. A large photo is scaled down.</summary>
    public async Task<BCFileUploadedResponse?> UploadFileAsync(string path)
    {
        // An empty file counts as a failure, like one that can't be read, and ends here before any
        // request.
        if (await TryOnWorker(() => OutgoingPicture.Read(path)) is not { Content.Length: > 0 } file)
            return null;

        // An extension given by the reader replaces the one in the path: /a/cat.png with .jpg at
        // time 1700000000 becomes 1700000000_cat.jpg.
        string name = NameOf(file.Extension is { } extension ? Path.ChangeExtension(path, extension) : path, "_");
        return await UploadAsync("Upload file", name, file.Content);
    }

    /// <summary>
    /// The chain stops at the first null, so the file is not sent unless its cover got through.
    /// Callers find the cover at index 0 and the file at index 1.
    /// </summary>
    public async Task<BCFileUploadedResponse[]?> UploadWithCoverAsync(string path, RawPicture cover) =>
        await TryOnWorker(() => EncodeJpeg(cover)) is { } jpeg
        && await UploadAsync("Upload cover", NameOf(path, "_cover_"), jpeg) is { } uploadedCover
        && await UploadFileAsync(path) is { } uploadedFile
            ? [uploadedCover, uploadedFile]
            : null;

    public async Task<BCFileUploadedResponse[]?> UploadGifAsync(string path) =>
        await TryOnWorker(() => GifUtils.GetFirstFrame(path)) is { } cover ? await UploadWithCoverAsync(path, cover) : null;

    public async Task<BCFileUploadedResponse[]?> UploadVideoAsync(string path)
    {
        // Unlike a GIF, a video without a cover is still sent, as an array of one. Once a cover
        // exists, a failed upload gives null, with no second try without it.
        if (await TryOnWorker(() => VideoThumbnails.Make(path, ThumbnailLargestSide)) is { } cover)
            return await UploadWithCoverAsync(path, cover);

        return await UploadFileAsync(path) is { } uploaded ? [uploaded] : null;
    }

    /// <summary>
    /// The separator keeps a cover and its file apart when both get the same timestamp. With equal
    /// names the second would replace the first, since uploads set replaceIfExists.
    /// </summary>
    private static string NameOf(string path, string separator) => Util.UnixUtcTimestamp() + separator + Path.GetFileName(path);

    private static byte[] EncodeJpeg(RawPicture picture)
    {
        using var file = new MemoryStream();
        new ImageWriter().WriteJpg(
            picture.Rgba, picture.Width, picture.Height, ColorComponents.RedGreenBlueAlpha, file, CoverQuality);
        return file.ToArray();
    }

    /// <summary>The player chooses the file, so it can be missing, locked or anything but a picture.</summary>
    private static async Task<T?> TryOnWorker<T>(Func<T?> job)
        where T : class
    {
        try
        {
            return await Background.Run(job);
        }
        catch (Exception failure)
        {
            QzvDebug.LogWarning(LogCat.General, $"A file for the chat can't be read: {failure.Message}");
            return null;
        }
    }

    private Task<BCFileUploadedResponse?> UploadAsync(string action, string name, byte[] content)
    {
        if (!_hearsCompletions)
            return Task.FromResult<BCFileUploadedResponse?>(null);

        // SetResult throws when called twice, so Fail may run only until the id is stored; from
        // then on Complete ends the task.
        var completion = new TaskCompletionSource<BCFileUploadedResponse?>();
        manager.Client.FileService.UploadFileFromMemory(
            CloudFolder,
            name,
            shareable: true,
            replaceIfExists: true,
            content,
            BrainCloudExtensions.ReadingData<BCFileUploadResponse>(OnStarted, Fail),
            manager.LoggingFailure(action, Fail));
        return completion.Task;

        void Fail() => completion.SetResult(null);

        void OnStarted(BCFileUploadResponse started)
        {
            // A missing id, or one already waiting, fails this upload and leaves the earlier entry
            // alone. BrainCloudFile posts this callback before it starts the transfer, so the
            // entry is in place before the end is reported.
            if (started.FileDetails?.UploadId is not { } uploadId || !_fileUploadCallbacks.TryAdd(uploadId, completion))
                Fail();
        }
    }

    private void OnUploadSucceeded(string uploadId, string reply)
    {
        BCFileUploadedResponse? uploaded =
            JsonConvertExtensions.TryDeserializeObject<BCResponse<BCFileUploadedResponse>>(reply)?.Data;
        // A success reply that can't be read or has no download URL ends as a failure.
        Complete(uploadId, uploaded?.FileDetails?.DownloadUrl is null ? null : uploaded);
    }

    private void OnUploadFailed(string uploadId, int status, int reasonCode, string reply)
    {
        QzvDebug.LogError(LogCat.General, $"File upload failed. fileUploadId={uploadId} jsonResponse={reply}");
        Complete(uploadId, null);
    }

    private void Complete(string uploadId, BCFileUploadedResponse? uploaded)
    {
        // Removing the entry first means that a repeated or unknown id is ignored.
        if (_fileUploadCallbacks.Remove(uploadId, out TaskCompletionSource<BCFileUploadedResponse?>? completion))
            completion.SetResult(uploaded);
    }
}
