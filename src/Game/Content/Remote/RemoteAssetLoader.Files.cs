/*
 * Gives callers the local path of a file, searching the packaged, saved and cached files in this
 * order before it downloads. StartFileDownload puts the caller on the shared waiting list, and
 * ExecuteFileCallbacks answers the whole list when the download manager reports back.
 * PredownloadFileRoutine requests directly, without queue or waiting list.
 */
using Engine.Storage;
using Engine.Web;

namespace Tilewind.Content.Remote;

public sealed partial class RemoteAssetLoader
{
    public static bool FileExistsInBinary(string fileName) => !IsAddress(fileName) && FileExistsInPath(GetBinaryPath(fileName));

    public static bool FileExistsInPath(string path) => File.Exists(path);

    /// <summary>Puts a file into the cache, so that it is there when somebody needs it.</summary>
    public static async Task PredownloadFileRoutine(string fileName)
    {
        EngineLog.Info($"Predownloading {fileName}");
        string path = GetCachePath(fileName);
        if (FileExistsInPath(path))
        {
            EngineLog.Info($"File was already in cache: {path}");
            return;
        }

        // The name is appended to the base address, so it must be relative.
        using var request = new WebRequest(GetFileUrl(fileName));
        if (await request.Send() != WebResult.Success)
        {
            EngineLog.Error("Error downloading file");
            return;
        }

        EngineLog.Info("Saving file to cache");
        byte[] content = request.Data;
        await Background.Run(() => SafeFile.Write(path, content));
    }

    /// <summary>Finds the file among those of the game, the saved ones and the cached ones, or downloads it.</summary>
    public void LoadFileAsync(string fileName, LoadFileCallback? callback, SaveMode saveMode, Priority priority)
    {
        // The save mode matters only for a download; a file that is found is used where it lies.
        if (FileExistsInBinary(fileName))
            callback?.Invoke(fileName, GetBinaryPath(fileName));
        else if (!IsAddress(fileName) && FileExistsInPath(GetPersistentPath(fileName)))
            callback?.Invoke(fileName, GetPersistentPath(fileName));
        else if (FileExistsInPath(GetCachePath(fileName)))
            callback?.Invoke(fileName, GetCachePath(fileName));
        else
            StartFileDownload(fileName, callback, saveMode, priority);
    }

    public void StartFileDownload(string fileName, LoadFileCallback? callback, SaveMode saveMode, Priority priority)
    {
        if (_assetDownloadManager is null)
        {
            EngineLog.Error("adm equals null");
            callback?.Invoke(fileName, null);
            return;
        }

        // An address goes to the cache whatever the mode, since LoadFileAsync looks for addresses
        // only there.
        bool isCached = saveMode == SaveMode.Cache || IsAddress(fileName);
        string path = isCached ? GetCachePath(fileName) : GetPersistentPath(fileName);
        // A second caller joins the download under way, so the save mode and priority of the first
        // one hold.
        if (AddWaiting(fileName, new CallbackData(ProgressCallback: null) { FileCallback = callback }))
            _assetDownloadManager.AddFileToQueue(fileName, path, ExecuteFileCallbacks, priority);
    }

    private void ExecuteFileCallbacks(string fileName, string? path)
    {
        // The key is the name as requested, also for an address, because the manager hands back
        // the address and not its hash.
        if (!_bundleCallbacks.Remove(fileName, out List<CallbackData>? waiting))
            return;

        foreach (CallbackData one in waiting)
            CallSafely(() => one.FileCallback?.Invoke(fileName, path));
    }
}
