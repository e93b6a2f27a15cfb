/*
 * Tests how bundles are fetched from a server, kept on disk, held in memory and released, against
 * a fake web whose answers each test chooses. The constructor builds three bundles, opens them and
 * starts the game on them; tests then load through the AssetsManager or, by way of Load, straight
 * from the BundleManager. Asked shows which requests went out. Preferences, connectivity and the
 * memory signal are reached through static members.
 */
using Engine.Content;
using Engine.Drawing;
using Engine.Storage;
using Engine.Web;
using Tilewind.App.Performance;
using Tilewind.Content.Assets;
using Tilewind.Content.Bundles;
using Tilewind.Core.Connectivity;

namespace Tilewind.ContentBuilder.Tests;

public sealed class RemoteBundleTests : IDisposable
{
    /// <summary>
    /// The pictures of bay and shore also lie below main's pictures/, but go to the bundle with the
    /// closer path. The art bundle needs shore, so loading a boat brings in both.
    /// </summary>
    private const string Bundles = """
        [
          { "name": "main", "content": [ "pictures/", "settings/" ] },
          { "name": "downloadable/bay/art", "type": "remote", "version": 7, "dependencies": [ "shore" ],
            "content": [ "pictures/bay/" ] },
          { "name": "shore", "type": "remote", "version": 2, "content": [ "pictures/shore/" ] }
        ]
        """;

    private readonly ContentSample _sample = new();
    private readonly ContentFolder _content;
    private readonly AssetsStage _game;

    /// <summary>
    /// The order matters: sources are written before the build, and the game starts on the opened
    /// result. Dispose goes the other way round.
    /// </summary>
    public RemoteBundleTests()
    {
        _sample.Write("bundles.json", Bundles);
        _sample.WritePicture("pictures/board/hen.svg");
        _sample.WritePicture("pictures/bay/boat.svg", comment: "frames: 2");
        _sample.WritePicture("pictures/shore/sand.svg");
        _sample.Build();
        _content = _sample.Open();
        _game = new AssetsStage(_content);
    }

    /// <summary>
    /// Evaluated anew at each use, so it includes requests made since the last look.
    /// </summary>
    private IEnumerable<string> Asked => _game.Stage.Web.Requests.Select(request => request.Address);

    public void Dispose()
    {
        _game.Dispose();
        _content.Dispose();
        _sample.Dispose();
    }

    [Fact]
    public void A_bundle_comes_once_and_after_what_it_needs()
    {
        Assert.NotNull(_game.Load<Sprite>("boat1"));
        Assert.NotNull(_game.Load<Sprite>("boat0"));
        // Collection demands exactly two requests in this order: the dependency first, and nothing
        // more for the second picture.
        Assert.Collection(
            Asked,
            address => Assert.StartsWith(AssetsStage.Server + "/v2/Android/shore_", address),
            address => Assert.StartsWith(AssetsStage.Server + "/v7/Android/downloadable/bay/art_", address));

        // The next start needs no server.
        _game.Stage.Web.Answer("", "gone", status: 404);
        GoOffline();
        _game.Start();
        Assert.True(_game.Assets.BundleManager.IsBundleLoadedAnywhere("shore"));
        Assert.NotNull(_game.Load<Sprite>("boat1"));
        // Skips the two downloads of the first start. Only the content server counts, since the
        // connectivity check makes requests of its own.
        Assert.DoesNotContain(Asked.Skip(2), address => address.StartsWith(AssetsStage.Server));
    }

    [Fact]
    public void A_sheet_is_answered_from_its_atlas()
    {
        var sheet = _game.Await(_game.Assets.AssetsManager.LoadAllAsync<Sprite>("boat"));
        Assert.Equal(["boat0", "boat1"], sheet.Select(sprite => sprite.Get()!.Name));
        // The handles are given back before the release, which must then find nothing to complain
        // about.
        Array.ForEach(sheet, sprite => sprite.Dispose());
        _game.Assets.AssetsManager.ReleaseAssets();
        Assert.Empty(_game.Stage.Errors);

        var loading = _game.Assets.AssetsManager.LoadAllAsync<Sprite>("nothing");
        Assert.Empty(_game.Await(loading));
    }

    [Fact]
    public void A_restart_ends_the_load_of_a_sheet_and_does_not_call_that_an_error()
    {
        _game.Stage.Web.Hang("/shore_");
        var loading = _game.Assets.AssetsManager.LoadAllAsync<Sprite>("boat");
        // Waits until the download is under way, so that the restart really interrupts one.
        Assert.True(_game.Stage.StepUntil(() => Asked.Any()));

        _game.Assets.AssetsManager.Restart();

        Assert.Empty(_game.Await(loading));
        Assert.Empty(AssetsManager.AssetLoadedCache);
        Assert.DoesNotContain(_game.Stage.Errors, static error => error.Contains("LoadAllAsync error"));
    }

    [Fact]
    public void A_picture_that_is_asked_for_again_holds_its_atlas_again()
    {
        // The second round asks for a picture whose first handle is already disposed; holds and
        // releases of the atlas must still balance.
        for (int i = 0; i < 2; i++)
            _game.Await(_game.Assets.AssetsManager.LoadAsync<Sprite>("boat1"))!.Dispose();

        _game.Assets.AssetsManager.ReleaseAssets();
        Assert.Empty(_game.Stage.Errors);
    }

    [Fact]
    public void Downloads_of_the_last_run_go_on()
    {
        // The test framework would wait for the download that begins in its own context.
        SynchronizationContext.SetSynchronizationContext(_game.Stage.Loop);
        Preferences.Set("Background_Download", """["main","shore"]""");
        _game.Assets.BundleManager.CheckRemainingBundleNeedToBeDownloaded();
        // main comes with the game and leaves the list at once; shore stays noted until it has
        // arrived.
        Assert.Equal("[\"shore\"]", Preferences.GetString("Background_Download"));
        Assert.True(_game.Stage.StepUntil(() => !_game.Assets.BundleManager.IsBackgroundLoading));
        Assert.Single(Asked);
        Assert.False(Preferences.Has("Background_Download"));
    }

    /// <summary>
    /// Each case turns the good file into a bad answer. The damaged one keeps its full length and
    /// only has its last nine bytes zeroed, so checking the length would not find it.
    /// </summary>
    public static TheoryData<string, Func<byte[], WebAnswer>> Troubles => new()
    {
        { "cut", file => new WebAnswer(WebResult.Success) { StatusCode = 200, Data = file[..^9] } },
        { "damaged", file => new WebAnswer(WebResult.Success) { StatusCode = 200, Data = [.. file[..^9], .. new byte[9]] } },
        { "missing", _ => new WebAnswer(WebResult.ProtocolError) { StatusCode = 404, Error = "HTTP/1.1 404 Not Found" } },
        { "broken off", _ => WebAnswer.Failed("The answer broke off") },
    };

    [Theory]
    [MemberData(nameof(Troubles))]
    public void What_does_not_arrive_whole_is_tried_again_and_then_fails(string trouble, Func<byte[], WebAnswer> answer)
    {
        string file =
            Directory.GetFiles(Path.Combine(_sample.Folders.Output, "remote"), "shore_*", SearchOption.AllDirectories).Single();
        bool isServerWell = false;
        // The flag is read at each request, so the same registration serves the bad answers first
        // and the good file later.
        _game.Stage.Web.Answer("/shore_", _ => isServerWell
            ? new WebAnswer(WebResult.Success) { StatusCode = 200, Data = File.ReadAllBytes(file) }
            : answer(File.ReadAllBytes(file)));

        Assert.Null(_game.Load<Sprite>("sand"));
        // One attempt and two repeats make three. The trouble's name is in the pair only to show
        // up in a failure message.
        Assert.Equal((trouble, 3), (trouble, Asked.Count()));
        Assert.NotEmpty(_game.Stage.Errors);

        isServerWell = true;
        // A failure is not remembered: the next request goes to the server again.
        Assert.NotNull(_game.Load<Sprite>("sand"));
    }

    [Fact]
    public void Without_an_answer_a_load_ends_after_a_minute()
    {
        _game.Stage.Web.Hang("/shore_");
        // Without repeats, so the minute measured is that of a single attempt: still waiting at 59
        // seconds, failed by 61.
        var loading = Load("shore", LoadPriority.Low);
        _game.Stage.Run(59);
        Assert.False(loading.IsCompleted);
        _game.Stage.Run(2);
        Assert.IsType<TimeoutException>(loading.Exception?.InnerException);
    }

    [Fact]
    public void Offline_a_missing_bundle_fails_at_once_and_is_no_mistake()
    {
        GoOffline();
        _game.Assets.BundleManager.DownloadBundleInBackground(["shore"], 0);
        _game.Stage.Run(1);
        Assert.False(_game.Assets.BundleManager.IsBackgroundLoading);
        Assert.False(Preferences.Has("Background_Download"));
        Assert.Empty(_game.Stage.Errors);
    }

    [Fact]
    public void A_full_disk_costs_no_content()
    {
        // A file where the cache folder belongs makes writing there fail, much as a full disk
        // would.
        File.WriteAllText(BundleCache.Folder, "in the way");
        Assert.NotNull(_game.Load<Sprite>("sand"));
        Assert.Empty(_game.Stage.Errors);
    }

    [Fact]
    public void Failed_loads_leave_their_places_to_others()
    {
        _game.Stage.Web.Answer("/shore_", "", status: 500);
        // Both fail through shore, the first because it depends on it.
        var failing = new[] { Load("downloadable/bay/art", LoadPriority.Low), Load("shore", LoadPriority.Low) };
        Assert.True(_game.Stage.StepUntil(() =>
        {
            _game.Assets.PriorityLoader.Tick();
            return failing.All(load => load.IsFaulted);
        }));

        // Ends only if the failed loads no longer occupy the loader.
        _game.Await(Load("main", LoadPriority.Low));
    }

    [Fact]
    public void Bundles_that_nobody_holds_go_when_memory_is_short()
    {
        var sprite = _game.Await(_game.Assets.AssetsManager.LoadAsync<Sprite>("boat1"))!;
        MemoryTracker.OnLowMemory();
        _game.Assets.AssetsManager.ReleaseAssets();
        // The sprite comes from the art bundle, so shore is held only as its dependency and must
        // stay as well.
        Assert.True(IsInMemory("shore"));

        sprite.Dispose();
        _game.Assets.AssetsManager.ReleaseAssets();
        _game.Assets.AssetsManager.ReleaseAssets();
        Assert.False(IsInMemory("downloadable/bay/art") || IsInMemory("shore"));
        Assert.Empty(_game.Stage.Errors);

        bool IsInMemory(string name) =>
            _game.Assets.BundleManager.IsLoadedToRam(_game.Assets.BundleInfoProvider.GetBundleInfo(name)!);
    }

    [Fact]
    public void Only_forgotten_downloads_are_deleted()
    {
        var manager = _game.Assets.BundleManager;
        // Only the third goes. The first is in use, the second shares its file name with a known
        // bundle, and the fourth lies outside downloadable/.
        string[] names =
        [
            "downloadable/bay/art_0.bundle3d",
            "downloadable/old/art_0.bundle3d",
            "downloadable/old/gone_0.bundle3d",
            "gone_0.bundle3d",
        ];
        foreach (string name in names)
        {
            string path = manager.Settings.GetPersistentPath(name);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, "");
        }

        var files = new AssetBundleCacheFiles();
        var finding = files.Init(_game.Assets.PersistentManifest, _game.Assets.BundleInfoProvider, manager.Settings);
        // The search has to finish before the cleanup, which works on what it found.
        Assert.True(_game.Stage.StepUntil(() => finding.IsCompletedSuccessfully));
        files.CleanupUnused();
        _game.Stage.Step(2);
        Assert.Equal([true, true, false, true], names.Select(name => File.Exists(manager.Settings.GetPersistentPath(name))));
        Assert.Throws<ArgumentException>(() => manager.Settings.GetPersistentPath("../../save"));
    }

    /// <summary>
    /// Goes past the AssetsManager and does not repeat, so a test gets the task itself and can look
    /// at its failure.
    /// </summary>
    private Task<ILoadedBundle?> Load(string name, LoadPriority priority) => _game.Assets.BundleManager.LoadAsync(
        _game.Assets.BundleInfoProvider.GetBundleInfo(name), priority, "", "", retryCount: 0);

    private void GoOffline()
    {
        // Set before the watch starts, so that its check goes to an address that never answers
        // well.
        Preferences.Set("Connectivity/URL", "http://nowhere");
        _game.Stage.Web.Answer("nowhere", _ => WebAnswer.Failed("Nobody there"));

        // The watch lasts as long as the game, and the test framework waits for whatever began in its own context.
        SynchronizationContext.SetSynchronizationContext(_game.Stage.Loop);
        ConnectivityStatusManager.OnAppPause(false);
        // Gives the watch time to notice; the line below makes sure that it did.
        _game.Stage.Run(7);
        Assert.False(ConnectivityStatusManager.ConnectivityReachable);
    }
}
