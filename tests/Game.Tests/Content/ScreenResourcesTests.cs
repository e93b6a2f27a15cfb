/*
 * Tests the services that prepare levels, cities, locations and background bundles around a change
 * of screen. The constructor fills a context with fake bundles, assets, a dispatcher and a player;
 * a test adds what else it needs and passes its manager to Registered, which completes the
 * context. Work then advances by stepping the stage. In the fake bundles, Progress holds what was
 * loaded and how far, and Background holds one line of names per background request. The test
 * class itself runs the coroutines the managers start.
 */
using System.Collections;
using Engine.Loop;
using Engine.Testing;
using FBConfig;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Content.Bundles;
using Tilewind.Content.Cities;
using Tilewind.Content.Levels;
using Tilewind.Content.Locations;
using Tilewind.DevTools.Boards;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Episodes;
using Tilewind.Player;
using Tilewind.Tests.Config;
using Tilewind.Ui.Screens;

namespace Tilewind.Tests.Content;

public sealed class ScreenResourcesTests : ICoroutineExecutor, IDisposable
{
    private readonly TestStage _stage = new();
    private readonly FakeBundles _bundles = new();
    private readonly FakeAssets _assets = [];
    private readonly MessageDispatcher _dispatcher = new();
    private readonly EngineContext _context = new();
    private readonly List<string> _heard = [];
    private readonly PBPlayer _player = new();

    public ScreenResourcesTests()
    {
        _context.AddServiceToRegister<IBundleManager>(_bundles);
        _context.AddServiceToRegister<IBundleInfoProvider>(_bundles);
        _context.AddServiceToRegister<IAssetsManager>(_assets);
        _context.AddServiceToRegister<IEventDispatcher>(_dispatcher);
        _context.AddServiceToRegister(StandIn.For<IPlayerManager>(StandIn.For<IPlayer>(_player)));
        _context.AddServiceToRegister<ICoroutineExecutor>(this);
    }

    public void Dispose()
    {
        _dispatcher.Dispose();
        _stage.Dispose();
    }

    /// <summary>
    /// The first level of a tier is won / size * size + 1 in whole numbers: 59 won levels with a
    /// size of 30 give 31, and the next tier starts at 61. A size of 0 acts like 50. With null the
    /// next tier isn't in the catalogue, so nothing may be fetched ahead.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, 51)]
    [InlineData(49, 0, 1, 51)]
    [InlineData(50, 0, 51, 101)]
    [InlineData(59, 30, 31, 61)]
    [InlineData(100, 0, 101, null)]
    public void The_levels_of_the_next_tier_are_there(int won, int levelsPerConfig, int required, int? next)
    {
        string[] following = next is null ? [] : [$"downloadable/main/levels/ab_l_{next}"];
        _bundles.Catalogue.AddRange(following);
        // The last level isn't won and must not count: with 49 won there are 50 entries, yet the
        // tier still starts at 1.
        _player.LevelStates = [.. Enumerable.Repeat(new LevelState { Stage = 1 }, won), new LevelState()];
        _context.AddServiceToRegister<IConfig>(ConfigTables.Of(ConfigTables.Table<SystemConfig, SystemConfigT>(
            new SystemConfigT { Uid = "default", LevelsPerConfig = levelsPerConfig })));
        MainProgressionResourceManager levels = Registered(new MainProgressionResourceManager());

        // The level screen starts no load, while the episode screen does.
        levels.TryReloadAsync("LevelScreen", ScreenType.LevelScreen).Forget();
        Assert.False(levels.IsLoading("", ""));
        levels.TryReloadAsync("EpisodeScreen", ScreenType.EpisodeScreen).Forget();
        Assert.True(levels.IsLoading("", ""));
        _stage.Step(2);

        Assert.Equal((false, false, 1f), (levels.IsLoading("", ""), levels.HasFailed(), levels.Progress()));
        // The required tier is loaded in the foreground, and the following one is merely requested
        // in the background.
        Assert.Equal([$"downloadable/main/levels/ab_l_{required}"], _bundles.Progress.Keys);
        Assert.Equal(following, _bundles.Background);
    }

    [Fact]
    public void Missing_levels_fail_the_change_of_the_screen()
    {
        // With no config and no won levels the tier starts at level 1, whose bundle is set to
        // fail. The failure must show in HasFailed and as a single logged error.
        _bundles.Broken.Add("downloadable/main/levels/ab_l_1");
        _context.AddServiceToRegister<IConfig>(ConfigTables.Of());
        MainProgressionResourceManager levels = Registered(new MainProgressionResourceManager());
        levels.TryReloadAsync("EpisodeScreen", ScreenType.EpisodeScreen).Forget();
        _stage.Step(2);

        Assert.True(levels.HasFailed());
        Assert.Contains("MainProgression LoadBundle failed", Assert.Single(_stage.Errors));
    }

    [Fact]
    public void A_city_is_loaded_for_its_screens_and_given_up_for_the_next()
    {
        foreach (string name in new[] { "_scene", "_DeduriSpine", "_LevelBackgroundPrefab" })
            _assets["rome" + name] = "rome" + name;

        foreach (string name in new[] { "City", "Match3" })
            _assets[$"rome/{name}MusicContextSettings"] = new Tilewind.App.Audio.AudioContextSettings();

        _assets["rome/CityVoiceoverContextSettings"] = new Tilewind.App.Audio.AudioContextSettings();
        EpisodeResourceManager cities = Registered(new EpisodeResourceManager());
        // No city is chosen yet, so nothing is asked for and the screen counts as ready.
        Reload();
        Assert.Empty(_assets.Asked);
        Assert.True(cities.AreBundlesLoaded("EpisodeScreen", ScreenType.EpisodeScreen));

        IEpisodicScenesManager.SceneToLoad = "rome";
        Assert.False(cities.AreBundlesLoaded("EpisodeScreen", ScreenType.EpisodeScreen));
        // The loading screen is ready without the city, otherwise it could not be shown while the
        // city loads.
        Assert.True(cities.AreBundlesLoaded("LoadingScreen", ScreenType.LoadingScreen));
        Reload();
        Assert.Equal((false, false, 1f), (cities.IsLoading("", ""), cities.HasFailed(), cities.Progress()));
        Assert.Equal("rome_scene", cities.GetGenericAsset<string>("scene"));

        // Repeating the load for the same city may not ask for its assets again. Names ending in
        // _icon are left out of the count, so the check says nothing about them.
        int asked = _assets.Asked.Count(name => !name.EndsWith("_icon"));
        Reload();
        Assert.Equal(asked, _assets.Asked.Count(name => !name.EndsWith("_icon")));

        // No assets exist for oslo, so its load fails. By then the assets of rome must have been
        // released, which the reference counters of zero confirm.
        IEpisodicScenesManager.SceneToLoad = "oslo";
        Reload();
        Assert.True(cities.HasFailed());
        Assert.Null(cities.GetGenericAsset<string>("scene"));
        Assert.All(_assets.Given, asset => Assert.Equal(0, asset.GetReferenceCounter()));

        // The task may end in the middle of a step, so one more step lets the remaining work
        // settle.
        void Reload()
        {
            Task reload = cities.TryReloadAsync("EpisodeScreen", ScreenType.EpisodeScreen);
            Assert.True(_stage.StepUntil(() => reload.IsCompleted));
            _stage.Step();
        }
    }

    [Fact]
    public void Locations_load_one_after_the_other()
    {
        foreach (string name in new[] { "rome/a", "rome/b", "oslo/a" })
            _bundles.Progress["downloadable/" + name] = 0.5f;

        _dispatcher.AddListener<LocationLoadStarted>(OnStarted);
        _dispatcher.AddListener<LocationLoadEnded>(OnEnded);
        _dispatcher.AddListener<LocationLoadFailed>(OnFailed);
        LocationBundleManager locations = Registered(new LocationBundleManager());

        // The third call repeats a location already waiting and must not queue it again. After
        // three steps just the bundles of rome have been requested, together in one line.
        locations.TryLoadSingleLocationBundles("rome");
        locations.TryLoadSingleLocationBundles("oslo");
        locations.TryLoadSingleLocationBundles("rome");
        _stage.Step(3);
        Assert.Equal(["downloadable/rome/a downloadable/rome/b"], _bundles.Background);
        Send<BundleBgLoadedEvent>("downloadable/rome/a");

        // Another caller loaded this one, so no message comes.
        _bundles.Progress["downloadable/rome/b"] = 1;
        // The mean of 0.5 and 1 is 0.75: progress is read from the bundles, and the message about
        // rome/a doesn't raise its 0.5.
        Assert.Equal(0.75f, locations.GetLocationLoadingProgress("rome"));
        // The manager must notice by itself that rome is complete, since no message tells of the
        // second bundle. The failure of oslo is sent after that.
        _stage.Run(2.1);
        Send<BundleBgFailedEvent>("downloadable/oslo/a");
        _stage.Run(1.1);

        // The start of oslo is announced before rome ends, although its bundles were not yet
        // requested at the check above.
        Assert.Equal(["started rome", "started oslo", "ended rome", "failed oslo"], _heard);
        Assert.False(locations.IsLocationBeingLoaded("oslo"));
    }

    [Fact]
    public void The_most_urgent_bundles_are_fetched_first()
    {
        BundlesBackgroundDownloaderManager downloader = new();
        _context.AddServiceToRegister(StandIn.For<IScreensManager>());
        Registered(downloader);
        // The bundle "both" is wished for twice and is fetched once, at the higher priority. The
        // empty name is dropped, and one bundle that no provider named comes first.
        downloader.RegisterProvider(
            new Wishes(("late", BackgroundDownloadPriority.Low), ("both", BackgroundDownloadPriority.Low)));
        downloader.RegisterProvider(new Wishes(("both", BackgroundDownloadPriority.High), ("", BackgroundDownloadPriority.High)));
        downloader.TryPredownloadBundles();
        Assert.Equal(["Paris/SpawnerSettingsAsset both late"], _bundles.Background);
    }

    /// <summary>
    /// Every coroutine gets a scene object of its own, so stopping one leaves the others running.
    /// </summary>
    Routine? ICoroutineExecutor.StartCoroutine(IEnumerator routine) =>
        new Engine.Scene.SceneObject("Runner").Add<Runner>().StartRoutine(routine);

    void ICoroutineExecutor.StopCoroutine(Routine? routine) => routine?.Stop();

    private void OnStarted(LocationLoadStarted message) => _heard.Add("started " + message.Arg0);

    private void OnEnded(LocationLoadEnded message) => _heard.Add("ended " + message.Arg0);

    private void OnFailed(LocationLoadFailed message) => _heard.Add("failed " + message.Arg0);

    /// <summary>
    /// The context is registered right after the service is added, so whatever the service looks up
    /// must be in the context before this call.
    /// </summary>
    private T Registered<T>(T service)
        where T : class
    {
        _context.AddServiceToRegister(service);
        _context.RegisterContext(null);
        return service;
    }

    /// <summary>
    /// The message comes from the dispatcher and needs its name set before it is triggered, because
    /// listeners read Arg0.
    /// </summary>
    private void Send<T>(string name)
        where T : Message<string>
    {
        T message = _dispatcher.GetMessage<T>();
        message.Set(name);
        _dispatcher.TriggerEvent(message);
    }

    private sealed class Runner : Engine.Scene.Component;

    private sealed class Wishes(params (string Name, BackgroundDownloadPriority Priority)[] bundles) : IBundlePredownloadProvider
    {
        public IReadOnlyList<BackgroundDownloadData> GetBundlesToPredownload() =>
            [.. bundles.Select(bundle => new BackgroundDownloadData(bundle.Name, bundle.Priority))];
    }
}
