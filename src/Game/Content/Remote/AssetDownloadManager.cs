/*
 * Queues downloads in one list per priority and runs them in a few slots. The Add methods only
 * append; the routine from StartDowloadProcess takes entries out through TryStart, which raises a
 * slot counter and starts Download. Download brings the bundle or file, hands it or null to the
 * entry's callback, and lowers the same counter. Bundles need SetRemoteAssetLoader to be called
 * first, because the loader supplies the expected hash. Progress goes out through one static
 * event, under the name of the download.
 */
using System.Collections;
using System.Security.Cryptography;
using System.Text;
using Engine.Content;
using Engine.Storage;
using Engine.Web;
using Tilewind.Core.Components;

namespace Tilewind.Content.Remote;

/// <summary>Downloads files and bundles by priority: two at a time, and one more of the most urgent.</summary>
public sealed class AssetDownloadManager : QzvComponent
{
    private const int MaxConcurrentDownloads = 2;
    private const int MaxHighPriorityConcurrentDownloads = 1;

    private const float ProgressSeconds = 0.5f;

    private static readonly ProcessValue<DownloadProgress?> s_onDownloadProgress = new(null, endsWithScene: true);

    private readonly Dictionary<Priority, LinkedList<FileInfo>> _downloadQueue =
        Enum.GetValues<Priority>().ToDictionary(static priority => priority, static _ => new LinkedList<FileInfo>());

    /// <summary>
    /// Downloads running in the normal slots, and below it those in the extra slot. Both are raised
    /// before Download starts and lowered in its finally block; ProcessQueue compares them with the
    /// limits.
    /// </summary>
    private int _currentDownloads;
    private int _currentHighPriorityDownloads;
    private RemoteAssetLoader? _remoteAssetLoader;

    public delegate void BundleDownloadedComplete(string bundleName, int version, BundleFile? bundle);

    /// <summary>The path is null when the download failed.</summary>
    public delegate void FileDownloadedComplete(string fileName, string? path);

    public delegate void DownloadProgress(string fileName, int version, float progress);

    public static event DownloadProgress OnDownloadProgress
    {
        add => s_onDownloadProgress.Value += value;
        remove => s_onDownloadProgress.Value -= value;
    }

    public static void UpdateProgress(string fileName, int version, float progress)
    {
        try
        {
            s_onDownloadProgress.Value?.Invoke(fileName, version, progress);
        }
        catch (Exception failure)
        {
            // A listener that fails must not stop the download.
            EngineLog.Exception(failure);
        }
    }

    /// <summary>Returns the MD5 hash of a string, which gives files from arbitrary addresses unique names.</summary>
    public static string GenerateChecksumForContent(string content, bool asBase64 = false)
    {
        // The 16 bytes of the hash become 32 upper-case hexadecimal digits, or 24 Base64
        // characters. Base64 can contain a slash, so file names need the hexadecimal form.
        byte[] hash = MD5.HashData(Encoding.UTF8.GetBytes(content));
        return asBase64 ? Convert.ToBase64String(hash) : Convert.ToHexString(hash);
    }

    public void SetRemoteAssetLoader(RemoteAssetLoader loader) => _remoteAssetLoader = loader;

    public void StartDowloadProcess() => StartRoutine(ProcessQueue());

    public void AddBundleToQueue(string bundleName, int version, BundleDownloadedComplete? callback, Priority priority) =>
        _downloadQueue[priority].AddLast(FileInfo.OfBundle(bundleName, version, callback));

    public void AddFileToQueue(string fileName, string path, FileDownloadedComplete? callback, Priority priority) =>
        _downloadQueue[priority].AddLast(FileInfo.OfFile(fileName, path, callback));

    /// <summary>Changes a queued bundle's priority. Running and unknown downloads are not affected.</summary>
    public void ChangeBundlePriority(string bundleName, int version, BundleDownloadedComplete? callback, Priority priority)
    {
        // Equality looks at the name alone, so this new entry finds the queued one. It then takes
        // its place, with the version and callback given here.
        FileInfo bundle = FileInfo.OfBundle(bundleName, version, callback);
        // Any stops at the first list that held the entry. The target list is left out, so an
        // entry that already has the priority keeps its place in line.
        if (_downloadQueue.Any(queue => queue.Key != priority && queue.Value.Remove(bundle)))
            _downloadQueue[priority].AddLast(bundle);
    }

    /// <summary>Downloads a file immediately, bypassing the queue.</summary>
    public void DownloadFile(string fileName, string path, FileDownloadedComplete? callback)
    {
        // The limit is not checked, but the download counts: with two running it makes three, and
        // the queue starts nothing in a normal slot until two have ended.
        _currentDownloads++;
        Download(FileInfo.OfFile(fileName, path, callback), isHighPriority: false).Forget();
    }

    private IEnumerator ProcessQueue()
    {
        // The priority to look at next, one list per turn. With a single entry in LOW, three turns
        // find HIGHEST, HIGH and NORMAL empty, and the fourth starts it.
        Priority scanned = Priority.HIGHEST;
        while (true)
        {
            // After a start the search begins again at HIGHEST, so urgent entries added meanwhile
            // go first. While the normal slots are full, the position stays.
            if (_currentDownloads < MaxConcurrentDownloads)
                scanned = TryStart(scanned, isHighPriority: false) ? Priority.HIGHEST : scanned + 1;

            // This slot takes from HIGHEST only, so an urgent entry can start while slower ones
            // fill the normal slots.
            if (_currentHighPriorityDownloads < MaxHighPriorityConcurrentDownloads)
                TryStart(Priority.HIGHEST, isHighPriority: true);

            // One step past LOWEST there is no list, so the search wraps around before the next
            // turn.
            if (scanned > Priority.LOWEST)
                scanned = Priority.HIGHEST;

            yield return null;
        }
    }

    private bool TryStart(Priority priority, bool isHighPriority)
    {
        if (_downloadQueue[priority].First is not { } first)
            return false;

        _downloadQueue[priority].RemoveFirst();
        // Counted before the call, since Download runs at once up to its first wait and may
        // already lower the counter.
        if (isHighPriority)
            _currentHighPriorityDownloads++;
        else
            _currentDownloads++;

        Download(first.Value, isHighPriority).Forget();
        return true;
    }

    /// <summary>
    /// A failed download reaches the callback as null, and an exception from the callback itself is
    /// only logged. Cancellation passes both filters: no callback runs, yet the slot is freed.
    /// </summary>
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

    /// <summary>
    /// Version 0 is opened from the packaged folder under its platform name; other versions are
    /// requested with the hash from the loader. A missing loader throws, which TryToBring turns
    /// into a null bundle.
    /// </summary>
    private async Task<BundleFile> BringBundle(FileInfo file)
    {
        RemoteAssetLoader loader =
            _remoteAssetLoader ?? throw new InvalidOperationException("There is no loader that knows the addresses");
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
        return await sending == WebResult.Success ? await request.TakeBundle() : throw new IOException(request.Error);
    }

    private async Task<string> BringFile(FileInfo file)
    {
        // Only entries made from a whole address have a url; other names are appended to the base
        // address.
        using var request = new WebRequest(file.url ?? RemoteAssetLoader.GetFileUrl(file.filename));
        Task<WebResult> sending = request.Send();
        await ShowProgress(file, sending, () => request.Progress);
        if (await sending != WebResult.Success)
            throw new IOException(request.Error);

        byte[] content = request.Data;
        // Awaited, so the callback gets the path only after the file is written.
        await Background.Run(() => SafeFile.Write(file.path, content));
        return file.path;
    }

    private async Task ShowProgress(FileInfo file, Task sending, Func<float> progress)
    {
        while (!sending.IsCompleted)
        {
            UpdateProgress(file.filename, file.version, progress());
            await Frames.Delay(ProgressSeconds, LifeToken);
        }

        UpdateProgress(file.filename, file.version, 1);
    }

    /// <summary>Describes a file to download. Two instances are equal if they name the same file.</summary>
    private sealed record FileInfo(string filename)
    {
        public int version { get; private init; }

        public BundleDownloadedComplete? bundleCallback { get; private init; }

        public FileDownloadedComplete? fileCallback { get; private init; }

        public bool isBundle { get; private init; }

        /// <summary>Where a file is written.</summary>
        public string path { get; private init; } = "";

        /// <summary>The whole address, for a file that was named by it.</summary>
        public string? url { get; private init; }

        public static FileInfo OfBundle(string bundleName, int version, BundleDownloadedComplete? callback) =>
            new(bundleName) { version = version, bundleCallback = callback, isBundle = true };

        public static FileInfo OfFile(string fileName, string path, FileDownloadedComplete? callback)
        {
            if (!RemoteAssetLoader.IsAddress(fileName))
                return new FileInfo(fileName) { path = path, fileCallback = callback };

            // The hash of the address becomes the name in the queue and in progress reports, and
            // the cache path replaces the given one. The callback still receives the address,
            // which RemoteAssetLoader uses as the key of its waiting list.
            return new FileInfo(GenerateChecksumForContent(fileName))
            {
                path = RemoteAssetLoader.GetCachePath(fileName),
                url = fileName,
                fileCallback = (_, saved) => callback?.Invoke(fileName, saved),
            };
        }

        /// <summary>
        /// Version, kind and callback do not count, which ChangeBundlePriority relies on.
        /// </summary>
        public bool Equals(FileInfo? other) => other?.filename == filename;

        public override int GetHashCode() => filename.GetHashCode(StringComparison.Ordinal);
    }
}
