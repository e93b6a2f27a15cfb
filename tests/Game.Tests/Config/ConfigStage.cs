/*
 * Runs a game's configuration start and plays its server. The constructor packages three files;
 * Start must come next, since Config, Loader and Dispatcher are null until then. Another Start
 * builds those three anew over the same folders. Deliver sends files to the current loader,
 * ChangeScreen triggers the announcement of changes, and Note records it in Announced.
 */
using Engine.Content;
using Engine.Loop;
using Engine.Storage;
using Engine.Testing;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Config.Files;
using Tilewind.Config.Loading;
using Tilewind.Config.Resolvers;
using Tilewind.Core.Bus;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Tests.Config;

/// <summary>A game with packaged configuration files, and a server that sends others.</summary>
internal sealed class ConfigStage : IDisposable
{
    public const string Grouped = "FBFlatbufferConfig";
    public const string Texts = "FBTextConfig-EN";
    public const string Levels = "FBProgressionLevelConfig";

    /// <summary>
    /// Grows with each call of Package and is written out whole each time, so the manifest on the
    /// disk lists the packaged files so far.
    /// </summary>
    private readonly ConfigsManifestT _packaged = new() { Version = "1.0.0", Metadata = [] };

    public ConfigStage(bool realWorkers = false)
    {
        Stage = new TestStage(realWorkers: realWorkers);
        ConfigUtils.BundleDataPath = Path.Combine(GameFolders.Data, "packaged");
        Directory.CreateDirectory(ConfigUtils.BundleDataPath);
        Package(Grouped, GroupedFile(("default", 20)));
        Package(Levels, LevelFile(15));
        Package(Texts, TextFile("Hello"));
    }

    public TestStage Stage { get; }

    public MessageDispatcher Dispatcher { get; private set; } = null!;

    public Tilewind.Config.Config Config { get; private set; } = null!;

    public ConfigsLoader Loader { get; private set; } = null!;

    /// <summary>The changed tables of each announcement.</summary>
    public List<string> Announced { get; } = [];

    /// <summary>
    /// Reads 0 when the row is missing, as after a start without the level file.
    /// </summary>
    public int Turns => Config.GetFromDictionary<ProgressionLevelConfig>("level1").GoodTurns;

    /// <summary>
    /// Null means that the table has no such row; a missing table would throw instead.
    /// </summary>
    public string? Hello => Config.Get<TextConfig>(Texts)!.TryGetValue("HELLO", out TextConfig row) ? row.Text : null;

    public int MaxLives => Config.TryGetDefaultFromDictionary<LivesConfig>().MaxLives;

    public static Dictionary<string, ConfigVersionInfo?> Pack(string hash, params (string Name, byte[]? File)[] files) =>
        files.ToDictionary(
            file => file.Name,
            file => (ConfigVersionInfo?)new ConfigVersionInfo
            {
                // The path leads out of the folder on purpose. Tests look for the file in the
                // persistent folder under its plain name, so the loader must not follow the
                // directories given by the server.
                Filename = "../elsewhere/" + ConfigUtils.GetFileName(file.Name, hash),
                Hash = hash,
                Data = file.File,
            });

    public static byte[] LevelFile(int turns) =>
        new ProgressionLevelConfigDictT { Values = [new() { Uid = "level1", GoodTurns = turns }] }.SerializeToBinary();

    public static byte[] TextFile(string text) =>
        new TextConfigDictT { Values = [new() { Uid = "HELLO", Text = text }] }.SerializeToBinary();

    /// <summary>
    /// The hash of LivesConfig is made from its rows, for example "(default, 30)", so other rows
    /// give another hash. SystemConfig has fixed rows and the fixed hash "1", which lets tests see
    /// that just one table of the file changed.
    /// </summary>
    public static byte[] GroupedFile(params (string Uid, int MaxLives)[] rows)
    {
        FlatbufferConfigT tables = new()
        {
            Uid = "default",
            LivesConfig = new()
            {
                Values = [.. rows.Select(row => new LivesConfigT { Uid = row.Uid, MaxLives = row.MaxLives })],
                Hash = string.Join(' ', rows),
            },
            SystemConfig = new()
            {
                Values = [new() { Uid = "default", MaxProgressionLevel = 7, EnableCachingForScreens = ["A", "B"] }],
                Hash = "1",
            },
        };
        return new FlatbufferConfigDictT { Values = [tables] }.SerializeToBinary();
    }

    public void Package(string name, byte[] file)
    {
        string hash = ContentHash.Compute(file);
        // Packaging a name again replaces its entry, so the manifest holds one per name. The
        // earlier file stays in the folder if its content, and so its hash, was different.
        _packaged.Metadata!.RemoveAll(entry => entry.Uid == name);
        _packaged.Metadata.Add(new() { Uid = name, Hash = hash });
        File.WriteAllBytes(Path.Combine(ConfigUtils.BundleDataPath, ConfigUtils.GetFileName(name, hash)), file);
        File.WriteAllBytes(
            Path.Combine(ConfigUtils.BundleDataPath, ConfigManifest.ConfigMetadataName), _packaged.SerializeToBinary());
    }

    /// <summary>Starts the game, or starts it again with what the last run left on the disk.</summary>
    public void Start(bool async = true)
    {
        // There is no dispatcher before the first start, hence the check for null. On a restart
        // the old one is disposed before its successor takes over.
        Dispatcher?.Dispose();
        Dispatcher = new MessageDispatcher();
        Config = new();
        Loader = new ConfigsLoader(Config, StartupConfigs.AllResolvers);
        // The loader has to finish its start before Config gets it and before the services are
        // registered, so what is registered has gone through loading.
        Await(Loader.Init(async));
        Config.Init(Loader);
        EngineContext context = new();
        context.AddServiceToRegister<IEventDispatcher>(Dispatcher);
        context.AddServiceToRegister<IConfig>(Config);
        context.RegisterContext(null);
        Tilewind.Config.Config.OnConfigUpdated += Note;
    }

    /// <summary>Sends files as the server does: the message finds the loader over the bus.</summary>
    public void Deliver(params (string Name, byte[]? File)[] files)
    {
        // The subscription lasts until the method ends, and so through the 20 frames in which the
        // loader works on the files. Each delivery uses the hash "new".
        GameMessenger messenger = new();
        using IDisposable subscription = messenger.Subscribe<ConfigMessage>(Loader);
        messenger.TriggerMessage(new ConfigMessage(new LoadConfigsFromServer(Pack("new", files))));
        Stage.Step(20);
    }

    public void ChangeScreen()
    {
        // The task is not awaited; its work gets the five frames that follow, and tests look at
        // the outcome after them.
        Config.TriggerOnConfigUpdated().Forget();
        Stage.Step(5);
    }

    public void Await(Task task)
    {
        // Steps one frame at a time and tries again for up to 20 seconds, because real workers
        // need time and not just frames.
        Assert.True(SpinWait.SpinUntil(() => Stage.StepUntil(() => task.IsCompleted, maxFrames: 1), TimeSpan.FromSeconds(20)));
        // A failed task counts as completed too; this throws its own exception in the test.
        task.GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        Dispatcher?.Dispose();
        Stage.Dispose();
    }

    /// <summary>
    /// The names are sorted because a set promises no order: TextConfig and LivesConfig are noted
    /// as "LivesConfig TextConfig".
    /// </summary>
    private void Note(IConfig config, IReadOnlySet<Type> changed) =>
        Announced.Add(string.Join(' ', changed.Select(type => type.Name).Order()));
}
