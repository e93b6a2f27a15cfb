/*
 * Turns a cached picture file into a sprite and delivers it. Tick checks the preconditions, waits
 * for the file to be read in the background and passes the bytes to Show. Show decodes them, and
 * deletes the file if they hold no picture.
 */
using System.Collections;
using Tilewind.App.Logging;

namespace Tilewind.Content.Images;

/// <summary>Reads a picture that was downloaded before.</summary>
public sealed class LoadSpriteFromDiskTask(string uri, string tag) : ContentTask
{
    private readonly string _uri = uri;
    private readonly string _tag = tag;

    public override object Identifier => $"{_uri}_{_tag}";

    public override IEnumerator Tick()
    {
        // The task needs a receiver before its first step. Without one, or without an address, it
        // ends with a log entry alone.
        if (ResultReceivers.Count == 0 || _uri.Length == 0)
        {
            EngineLog.Error(
                ResultReceivers.Count == 0 ? "No result receivers added to LoadSpriteFromDiskTask" : "No URL is specified");
            yield break;
        }

        string path = ContentUtils.ImageUriToLocalPath(_uri);
        // The file may have been deleted while the task waited in the queue.
        if (!File.Exists(path))
        {
            QzvDebug.LogError(LogCat.General, $"File {path} is not found by LoadSpriteFromDiskTask");
            ReportError(DownloadSpriteTask.ErrorCodes.DataProcessingError);
            yield break;
        }

        Task<byte[]> reading = Background.Run(() => File.ReadAllBytes(path));
        while (!reading.IsCompleted && !IsAborted)
            yield return null;

        if (IsAborted)
            yield break;

        // Rethrows a failed read, which the catch in Show doesn't cover; ImageContentLoadSystem
        // catches and reports it.
        Show(reading.GetAwaiter().GetResult(), path);
    }

    private void Show(byte[] data, string path)
    {
        try
        {
            Sprite? sprite = PictureFile.ToSprite(_uri, data);
            if (sprite is null)
            {
                // Delete the damaged file, so that the picture is downloaded again next time.
                File.Delete(path);
                // Caught just below, so a damaged file is logged and reported like any other
                // failure in this method.
                throw new InvalidDataException("The file holds no picture");
            }

            Deliver(new LoadSpriteFromDiskResult(_uri, sprite, _tag));
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.General, $"Exception: {failure.Message} {failure.StackTrace} for {_uri}");
            ReportError(DownloadSpriteTask.ErrorCodes.ExceptionError);
        }
    }
}
