using System.Collections.Concurrent;
using Engine.Storage;
using Tilewind.App.Contexts;
using Tilewind.Core.Containers;
using Tilewind.Core.Culling;

namespace Tilewind.Content.Images;

/// <summary>
/// Turns addresses of pictures into sprites: from memory, from the disk, from the game's own assets or from the web.
/// </summary>
public sealed class ImageContentCacheSystem : IContextInitializable, IContextReleasable, IContentResultReciever
{
    private static readonly ProcessValue<ConcurrentDictionary<string, bool>> s_filesCurrentlyBeingCached =
        ProcessValue<ConcurrentDictionary<string, bool>>.MadeBy(static () => new ConcurrentDictionary<string, bool>());

    private readonly Dictionary<string, Sprite> _cachedSprites = [];
    private readonly Multimap<string, string> _tagToKeysCollectionMap = new();
    private ImageContentLoadSystem _imageContentLoadSystem = null!;
    private IAssetsManager _assetsManager = null!;

    public void InitializeByContext(IContext context)
    {
        _imageContentLoadSystem = context.Resolve<ImageContentLoadSystem>();
        _assetsManager = context.Resolve<IAssetsManager>();
        MemoryAdviceApi.RegisterMemoryStateWarn(CleanRamCacheForAllTags);
    }

    public void ReleaseByContext(IContext context)
    {
        MemoryAdviceApi.UnRegisterMemoryStateWarn(CleanRamCacheForAllTags);
        CleanRamCacheForAllTags();
        Unsubscribe();
    }

    /// <summary>Returns true with the sprite if it is in memory, or else false with the task that will load it.</summary>
    public bool TryGetCachedSprite(string uri, string tag, out Sprite? sprite, out ContentTask? task)
    {
        task = null;
        if (_cachedSprites.TryGetValue(uri, out sprite))
            return true;

        task = Push(MakeTask(uri, tag));
        return false;
    }

    public bool IsSpriteCached(string uri) =>
        _cachedSprites.ContainsKey(uri) || File.Exists(ContentUtils.ImageUriToLocalPath(uri));

    /// <summary>Downloads the picture for later.</summary>
    public void TryCacheSprite(string uri, string tag)
    {
        if (!IsSpriteCached(uri))
            Push(new DownloadSpriteTask(uri, tag));
    }

    public void CleanRamCacheForTag(string tag)
    {
        foreach (string uri in _tagToKeysCollectionMap.GetValues(tag) ?? [])
            _cachedSprites.Remove(uri);
    }

    public void CleanRamCacheForAllTags()
    {
        foreach (string tag in _tagToKeysCollectionMap.Keys)
            CleanRamCacheForTag(tag);

        _tagToKeysCollectionMap.Clear();
    }

    public void CleanPersistantCache() => ContentUtils.DeleteAllCachedImages();

    public void ReceiveResult(IContentResult? result)
    {
        if (result is not ISpriteResult { Uri.Length: > 0, Sprite: { } sprite } picture)
            return;

        if (picture is DownloadSpriteResult download)
            Write(ContentUtils.ImageUriToLocalPath(download.Uri), download.Data).Forget();

        _cachedSprites[picture.Uri] = sprite;
        _tagToKeysCollectionMap.Add(picture.Tag, picture.Uri);
    }

    public void Unsubscribe() => _cachedSprites.Clear();

    /// <summary>
    /// Writes a cache file, one write per file at a time. If the disk is full, the picture stays in memory only.
    /// </summary>
    private static async Task Write(string path, byte[] data)
    {
        ConcurrentDictionary<string, bool> writing = s_filesCurrentlyBeingCached.Value;
        if (!writing.TryAdd(path, true))
            return;

        try
        {
            await Background.Run(() => SafeFile.Write(path, data));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"A picture can't be kept: {failure.Message}");
        }
        finally
        {
            writing.TryRemove(path, out _);
        }
    }

    /// <summary>
    /// Avatars and the pictures of trivia questions come with the game, and are addressed by their sprite names.
    /// </summary>
    private static bool IsPackaged(string uri) =>
        uri == GenericResourceProvider.FacebookAvatar
        || GenericResourceProvider.DefaultAvatars.Contains(uri)
        || uri.StartsWith("trivia_", StringComparison.Ordinal);

    private ContentTask MakeTask(string uri, string tag)
    {
        if (IsPackaged(uri))
            return new LoadSpriteFromAssetsTask(uri, tag, _assetsManager);

        return File.Exists(ContentUtils.ImageUriToLocalPath(uri))
            ? new LoadSpriteFromDiskTask(uri, tag)
            : new DownloadSpriteTask(uri, tag);
    }

    private ContentTask Push(ContentTask task)
    {
        ContentTask pushed = _imageContentLoadSystem.PushTask(task);
        pushed.AddCachingReceiver(this);
        return pushed;
    }
}
