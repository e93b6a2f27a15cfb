/*
 * Brings one queued item, a bundle or a plain file, and reports the outcome to its callback.
 * Download picks the kind, TryToBring turns a failure into null, and BringBundle or BringFile does
 * the transfer while ShowProgress polls it. The slot counter was raised before Download was called
 * and is lowered at its end. Cancellation is not turned into null: it leaves Download without
 * calling the callback.
 */
using Engine.Content;
using Engine.Storage;
using Engine.Web;

namespace Tilewind.Content.Remote;

// One download from its request to its completion.
public sealed partial class AssetDownloadManager
{
    private const float ProgressSeconds = 0.5f;

    private async Task Download(FileInfo file, bool isHighPriority)
    {
        try
        {
            if (file.isBundle)
            {
                BundleFile? bundle = await TryToBring(file, BringBundle);
                file.bundleCallback?.Invoke(file.filename, file.version, bundle);
            }
            else
            {
                string? path = await TryToBring(file, BringFile);
                file.fileCallback?.Invoke(file.filename, path);
            }
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            EngineLog.Error($"Completion of {file.filename} failed: {failure}");
        }
        finally
        {
            // Must lower the counter that was raised for this download, or the queue would run too
            // many or too few at once.
            if (isHighPriority)
                _currentHighPriorityDownloads--;
            else
                _currentDownloads--;
        }
    }

    private async Task<T?> TryToBring<T>(FileInfo file, Func<FileInfo, Task<T>> bring)
        where T : class
    {
        try
        {
            return await bring(file);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            EngineLog.Exception(failure, this);
            return null;
        }
    }

    private async Task<BundleFile> BringBundle(FileInfo file)
    {
        RemoteAssetLoader loader =
            _remoteAssetLoader ?? throw new InvalidOperationException("There is no loader that knows the addresses");
        // Version 0 means a packaged bundle: it is opened from disk, and a single report of 1
        // stands for its progress.
        if (file.version == 0)
        {
            string packaged = RemoteAssetLoader.GetBinaryPath(RemoteAssetLoader.GetBundleNameForPlatform(file.filename));
            BundleFile bundle = await Background.Run(() => BundleFile.Open(packaged));
            UpdateProgress(file.filename, file.version, 1);
            return bundle;
        }

        using var request = new BundleRequest(
            RemoteAssetLoader.GetBundleUrl(file.filename), loader.FindBundleHash(file.filename), timeoutSeconds: 0);
        Task<WebResult> sending = request.Send();
        await ShowProgress(file, sending, () => request.Progress);
        // The bundle is taken while the request still lives; it is disposed when the method ends.
        return await sending == WebResult.Success ? await request.TakeBundle() : throw new IOException(request.Error);
    }

    private async Task<string> BringFile(FileInfo file)
    {
        using var request = new WebRequest(file.url ?? RemoteAssetLoader.GetFileUrl(file.filename));
        Task<WebResult> sending = request.Send();
        await ShowProgress(file, sending, () => request.Progress);
        if (await sending != WebResult.Success)
            throw new IOException(request.Error);

        byte[] content = request.Data;
        await Background.Run(() => SafeFile.Write(file.path, content));
        return file.path;
    }

    /// <summary>
    /// Reports every half second and ends with 1, so a request that takes 0.6 s gives reports at 0
    /// s, 0.5 s and about 1 s.
    /// </summary>
    private async Task ShowProgress(FileInfo file, Task sending, Func<float> progress)
    {
        while (!sending.IsCompleted)
        {
            UpdateProgress(file.filename, file.version, progress());
            await Frames.Delay(ProgressSeconds, LifeToken);
        }

        UpdateProgress(file.filename, file.version, 1);
    }
}
