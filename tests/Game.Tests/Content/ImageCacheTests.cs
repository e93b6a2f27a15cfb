/*
 * Drives an image cache through a simulated stage with a scripted web, files and frame stepping,
 * and checks where a picture comes from and what is reported when it can't be had. The central
 * path is Show, which asks for a picture, expects a miss, waits for the task and returns the name
 * of the one outcome. Results and errors both land in the shared list _heard, so a test compares
 * plain names. NewCache builds a cache with empty memory over the same stage and assets, which
 * lets a test act as if the game had been restarted.
 */
using Engine.Drawing;
using Engine.Scene;
using Engine.Storage;
using Engine.Testing;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Content.Images;
using Tilewind.Core.Culling;

namespace Tilewind.Tests.Content;

public sealed class ImageCacheTests : IContentResultReciever, IDisposable
{
    private const string Uri = "https://any/portrait.png";

    private readonly TestStage _stage = new();
    private readonly List<string> _heard = [];
    private readonly FakeAssets _assets = [];
    private readonly ImageContentCacheSystem _cache;

    /// <summary>
    /// The 24 bytes hold the width in bytes 16 to 19 and the height in bytes 20 to 23, both
    /// big-endian, so the picture is 8 by 4. The web answer has to exist before a test calls Show.
    /// </summary>
    public ImageCacheTests()
    {
        // The shortest start of a file from which a picture's size can be told.
        byte[] picture = [0x89, (byte)'P', (byte)'N', (byte)'G', .. new byte[15], 8, 0, 0, 0, 4];
        _stage.Web.Answer("portrait", picture);
        _cache = NewCache();
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_picture_is_downloaded_once()
    {
        Assert.Equal("DownloadSpriteResult", Show(Uri));
        Assert.True(_cache.TryGetCachedSprite(Uri, "a", out Sprite? known, out _));
        Assert.Equal(new System.Numerics.Vector2(8, 4), known!.Size);
        _stage.Step();

        // The picture was asked for with tag "a", so cleaning tag "b" must leave it in memory. The
        // low-memory signal then empties the memory but not the disk, which is why a new cache
        // loads from disk and the web still counts one request.
        _cache.CleanRamCacheForTag("b");
        Assert.True(_cache.IsSpriteCached(Uri));
        MemoryAdviceApi.OnLowMemory();
        Assert.False(_cache.TryGetCachedSprite(Uri, "a", out _, out _));
        Assert.Equal("LoadSpriteFromDiskResult", Show(Uri, NewCache()));
        Assert.Single(_stage.Web.Requests);

        // A damaged copy costs one failed load. The next cache must download again, so the bad
        // file may not stay in use after the failure.
        File.WriteAllText(ContentUtils.ImageUriToLocalPath(Uri), "damaged");
        Assert.Equal("ExceptionError", Show(Uri, NewCache()));
        Assert.Equal("DownloadSpriteResult", Show(Uri, NewCache()));
    }

    /// <summary>
    /// The first address has no scripted answer, the second brings text instead of a picture, the
    /// third brings status 404, and the avatar has no asset. A good picture is asked for afterwards
    /// to show that a failure doesn't block the loads behind it.
    /// </summary>
    [Theory]
    [InlineData("https://any/gone", "NetworkError")]
    [InlineData("https://any/text", "HttpError")]
    [InlineData("https://any/missing", "HttpError")]
    [InlineData("avatar_toad", "DataProcessingError")]
    public void Every_failure_is_reported_and_the_next_picture_comes(string uri, string error)
    {
        _stage.Web.Answer("/text", "no picture");
        _stage.Web.Answer("/missing", "", status: 404);
        Assert.Equal(error, Show(uri));
        Assert.Equal("DownloadSpriteResult", Show(Uri));
    }

    [Fact]
    public void Equal_loads_are_one_and_end_when_nobody_waits()
    {
        // The request never ends, so both calls meet the same unfinished load. The addresses
        // differ in http and https, yet must give one task.
        _stage.Web.Hang("/slow");
        _cache.TryGetCachedSprite("http://any/slow", "a", out _, out ContentTask? first);
        _cache.TryGetCachedSprite("https://any/slow", "a", out _, out ContentTask? second);
        Assert.Same(first, second);

        first!.AddErrorHandler(_heard.Add);
        first.AddReceiver(this);
        _stage.Step(3);
        // This was the sole receiver, so the load is given up. The error handler stays attached
        // and hears of the abort.
        first.RemoveReceiver(this);
        _stage.Step(2);
        Assert.Equal(["UserAbortedError"], _heard);
    }

    [Fact]
    public void Avatars_of_the_game_need_no_web()
    {
        _assets["avatar_toad"] =
            PictureFile.ToSprite("toad", [0x89, (byte)'P', (byte)'N', (byte)'G', .. new byte[15], 8, 0, 0, 0, 4])!;
        Assert.Equal("LoadSpriteFromAssetsResult", Show("avatar_toad"));
        Assert.Empty(_stage.Web.Requests);
    }

    /// <summary>
    /// The names are pinned because pictures saved by an earlier run are looked up by them: a
    /// change in how they are computed would orphan those files.
    /// </summary>
    [Theory]
    [InlineData("", "image371857150.qzvimg")]
    [InlineData("abc", "image1099313834.qzvimg")]
    public void Files_of_earlier_runs_are_found(string uri, string file) =>
        Assert.Equal(file, ContentUtils.ImageUriToFilename(uri));

    [Fact]
    public void Packaged_pictures_stay_on_the_disk()
    {
        foreach (string name in new[] { "image1.qzvimg", "image2.qzvimg", "save.qzvimg" })
            File.WriteAllText(Path.Combine(GameFolders.Data, name), "");

        // The manifest protects image1, while image2 is unlisted and gets deleted. The save file
        // is unlisted too but must survive, since it isn't named like a cached image.
        File.WriteAllText(Path.Combine(GameFolders.Data, "cache_manifest.txt"), "image1.qzvimg\n");
        _cache.CleanPersistantCache();
        Assert.Equal(
            ["image1.qzvimg", "save.qzvimg"],
            Directory.GetFiles(GameFolders.Data, "*.qzvimg").Select(Path.GetFileName).Order());
    }

    [Fact]
    public void A_full_disk_costs_no_picture()
    {
        // A directory already takes the name with ".new", so a file can't be written there. The
        // picture must still arrive, and the extra steps give a late write error time to show up.
        Directory.CreateDirectory(ContentUtils.ImageUriToLocalPath(Uri) + ".new");
        Assert.Equal("DownloadSpriteResult", Show(Uri));
        _stage.Step(2);
        Assert.Empty(_stage.Errors);
    }

    void IContentResultReciever.ReceiveResult(IContentResult? result) => _heard.Add(result!.GetType().Name);

    void IContentResultReciever.Unsubscribe()
    {
    }

    /// <summary>Shows the picture and describes the result.</summary>
    private string Show(string uri, ImageContentCacheSystem? cache = null)
    {
        _heard.Clear();
        Assert.False((cache ?? _cache).TryGetCachedSprite(uri, "a", out _, out ContentTask? task));
        task!.AddReceiver(this);
        task.AddErrorHandler(_heard.Add);
        Assert.True(_stage.StepUntil(() => _heard.Count > 0));
        // Two more steps let a wrong second report arrive, which Assert.Single would then catch.
        _stage.Step(2);
        return Assert.Single(_heard);
    }

    /// <summary>
    /// Services are added first and the context is registered last, so that the cache can find the
    /// loader and the assets.
    /// </summary>
    private ImageContentCacheSystem NewCache()
    {
        ImageContentCacheSystem cache = new();
        EngineContext context = new();
        context.AddServiceToRegister(new SceneObject("Images").Add<ImageContentLoadSystem>());
        context.AddServiceToRegister<IAssetsManager>(_assets);
        context.AddServiceToRegister(cache);
        context.RegisterContext(null);
        return cache;
    }
}
