/*
 * Tests the download queue and the loader on top of it: priorities, target folders, shared
 * downloads, and bundles that depend on each other. The constructor sets the base addresses, gives
 * the loader a new queue and starts that queue, while each test scripts the web and then lets the
 * stage run. Callbacks write to _heard, and the recorded requests show what was really fetched.
 * The loader is a shared instance, so it must be handed the queue of the current test.
 */
using System.IO.Compression;
using System.Text;
using Engine.Content;
using Engine.Scene;
using Engine.Storage;
using Engine.Testing;
using FBConfig;
using Tilewind.App.Constants;
using Tilewind.Content.Remote;
using Tilewind.Tests.Config;

namespace Tilewind.Tests.Content;

public sealed class RemoteAssetTests : IDisposable
{
    private readonly TestStage _stage = new();
    private readonly List<string> _heard = [];
    private readonly AssetDownloadManager _queue;
    private readonly RemoteAssetLoader _loader;

    public RemoteAssetTests()
    {
        ServiceSettings.Current =
            new ServiceSettings { RemoteAssetBaseUrl = "http://files/", RemoteAssetBundleUrl = "http://bundles/" };
        _queue = new SceneObject("Queue").Add<AssetDownloadManager>();
        _loader = RemoteAssetLoader.Instance;
        _loader.SetAssetDownloadManager(_queue);
        _queue.StartDowloadProcess();
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Urgent_files_have_a_place_of_their_own()
    {
        // The test framework would wait for the downloads that begin in its own context.
        SynchronizationContext.SetSynchronizationContext(_stage.Loop);
        // Requests that never end keep their places. After ten steps a and b are under way and c
        // still waits, yet the urgent file starts at once.
        _stage.Web.Hang("files");
        foreach (string name in new[] { "a", "b", "c" })
            _queue.AddFileToQueue(name, "", null, Priority.NORMAL);

        _stage.Step(10);
        _queue.AddFileToQueue("urgent", "", null, Priority.HIGHEST);
        _stage.Step();
        Assert.Equal(
            ["http://files/a", "http://files/b", "http://files/urgent"], _stage.Web.Requests.Select(request => request.Address));
    }

    /// <summary>
    /// Persistent files go directly into the data folder and cached ones under Cache. A full web
    /// address goes under Cache with a fixed derived name, even if Persistent was asked for.
    /// </summary>
    [Theory]
    [InlineData("text.txt", SaveMode.Persistent, "text.txt")]
    [InlineData("text.txt", SaveMode.Cache, "Cache/text.txt")]
    [InlineData("https://any/abc", SaveMode.Persistent, "Cache/5D19884EA03BA7718E61E09DDA6A39C2")]
    public void A_file_is_downloaded_once_for_all_who_want_it(string name, SaveMode saveMode, string path)
    {
        _stage.Web.Answer("", "hello");
        Load();
        // The second call joins a download in progress and the third finds the file finished. All
        // three callbacks must be answered from one request.
        Load();
        _stage.Run(1);
        Load();

        string expected = $"{name} {Path.Combine(GameFolders.Data, path)}";
        Assert.Equal([expected, expected, expected], _heard);
        Assert.Single(_stage.Web.Requests);
        Assert.Equal("hello", File.ReadAllText(Path.Combine(GameFolders.Data, path)));

        void Load() => _loader.LoadFileAsync(name, (file, found) => _heard.Add($"{file} {found}"), saveMode, Priority.HIGHEST);
    }

    [Fact]
    public void A_missing_file_and_a_foreign_place_are_failures()
    {
        // The web has no answer for this name, so the callback still comes, with null as the path.
        // A name that climbs out of the folder is refused by an exception in the call itself.
        _loader.LoadFileAsync("gone", (file, found) => _heard.Add($"{file} {found is null}"), SaveMode.Cache, Priority.HIGHEST);
        _stage.Run(1);
        Assert.Equal(["gone True"], _heard);
        Assert.Throws<ArgumentException>(() => _loader.LoadFileAsync("../gone", null, SaveMode.Cache, Priority.HIGHEST));
    }

    /// <summary>
    /// In the damaged case the hash listed for words is that of letters, so the check of the
    /// content fails and the callback gets no asset, noted as "".
    /// </summary>
    [Theory]
    [InlineData(false, "Hello")]
    [InlineData(true, "")]
    public void An_asset_comes_after_the_bundles_it_needs(bool isDamaged, string expected)
    {
        // The two bundles name each other as dependencies, so following them must stop at a bundle
        // already visited. The asset is found although the request differs from the index in
        // folder, extension and letter case.
        byte[] words = Bundle("settings/Greeting.json", "Hello");
        byte[] letters = Bundle("settings/Letters.json", "abc");
        BundleIndexConfigT index = new() { Uid = "greeting", Bundlename = "words" };
        BundleInfoConfigT[] infos =
        [
            new()
            {
                Uid = "words",
                Version = 3,
                Hash = ContentHash.Compute(isDamaged ? letters : words),
                Dependencies = ["letters"],
            },
            new() { Uid = "letters", Version = 1, Hash = ContentHash.Compute(letters), Dependencies = ["words"] },
        ];
        Tilewind.Config.Config config = ConfigTables.Of(
            ConfigTables.Table<BundleIndexConfig, BundleIndexConfigT>(index),
            ConfigTables.Table<BundleInfoConfig, BundleInfoConfigT>(infos));
        _loader.SetBundleMaps(config.Get<BundleIndexConfig>()!, config.Get<BundleInfoConfig>()!);
        _stage.Web.Answer("bundles/words", words);
        _stage.Web.Answer("bundles/letters", letters);

        // Both loads are answered, but each bundle is fetched once.
        for (int i = 0; i < 2; i++)
            _loader.LoadAssetAsync<TextAsset>("folder/Greeting.json", asset => _heard.Add((asset as TextAsset)?.Text ?? ""));

        _stage.Run(4);
        Assert.Equal([expected, expected], _heard);
        Assert.Equal(["letters", "words"], _stage.Web.Requests.Select(request => request.Address[15..]));
    }

    /// <summary>
    /// The archive has to be closed before ToArray, because its directory is written on closing.
    /// Leaving the stream open keeps the bytes readable afterwards.
    /// </summary>
    private static byte[] Bundle(string path, string text)
    {
        using MemoryStream file = new();
        using (ZipArchive zip = new(file, ZipArchiveMode.Create, leaveOpen: true))
        using (Stream entry = zip.CreateEntry(path, CompressionLevel.NoCompression).Open())
            entry.Write(Encoding.UTF8.GetBytes(text));

        return file.ToArray();
    }
}
