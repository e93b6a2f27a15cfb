/*
 * Loads a packaged sprite through the assets manager, polling the load from an enumerator until it
 * delivers a sprite, reports an error or is aborted.
 */
using System.Collections;
using Tilewind.App.Logging;

namespace Tilewind.Content.Images;

/// <summary>Loads a sprite that ships with the game.</summary>
public sealed class LoadSpriteFromAssetsTask(string uri, string tag, IAssetsManager assetsManager) : ContentTask
{
    private readonly string _uri = uri;
    private readonly string _tag = tag;
    private readonly IAssetsManager _assetsManager = assetsManager;

    public override object Identifier => $"{_uri}|{_tag}";

    public override IEnumerator Tick()
    {
        if (IsAborted)
            yield break;

        Task<Sprite?> loading = _assetsManager.LoadSpriteAsync(_uri);
        // An abort ends the waiting but doesn't cancel the load, whose result is then ignored.
        while (!loading.IsCompleted && !IsAborted)
            yield return null;

        if (IsAborted)
            yield break;

        // The load has completed, so this doesn't block. If it failed, the exception is rethrown
        // here and ImageContentLoadSystem reports it.
        if (loading.GetAwaiter().GetResult() is { } sprite)
        {
            Deliver(new LoadSpriteFromAssetsResult(_uri, sprite, _tag));
            yield break;
        }

        QzvDebug.LogError(LogCat.Resources, $"Failed to load sprite '{_uri}' from assets.");
        ReportError(DownloadSpriteTask.ErrorCodes.DataProcessingError);
    }
}
