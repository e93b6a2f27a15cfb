/*
 * Sets up what the game needs to load assets in a test: a stage, configurations, a message
 * dispatcher and a web server that is answered from disk. The constructor points the global
 * settings at the given content, loads three configuration tables and then calls Start, which
 * builds the asset manager from them. Tests call Load or Await, which step the stage until a task
 * is done. A later call of Start stands for another start of the game on the same stage.
 */
using Engine.Content;
using Engine.Testing;
using Engine.Web;
using FBConfig;
using Tilewind.App.Constants;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Config.Loading;
using Tilewind.Config.Resolvers;
using Tilewind.Content;
using Tilewind.Content.Assets;

namespace Tilewind.ContentBuilder.Tests;

/// <summary>
/// A stage on which the game loads its assets from built content, and from a server that hands out the remote part.
/// </summary>
internal sealed class AssetsStage : IDisposable
{
    /// <summary>
    /// Has no slash at the end: the service settings get one added, and Read skips one character
    /// more than this length.
    /// </summary>
    public const string Server = "http://bundles.test";

    public AssetsStage(ContentFolder content)
    {
        Stage = new TestStage();
        Messages = new MessageDispatcher();
        // The folder, the data path and the service settings are static, so a new stage replaces
        // them for the whole process.
        BuiltInContent.Folder = content;
        ConfigUtils.BundleDataPath = Path.Combine(content.Location, "Configs");
        ServiceSettings.Current = new ServiceSettings { AssetBundlesProdServer = Server + "/" };
        Stage.Web.Answer(Server, request => Read(content, request));

        // Loaded synchronously and before Start, which hands these three tables to the providers.
        new ConfigsLoader(Config, [
            new FlatBufferConfigResolver<BundleIndexConfigDict, BundleIndexConfig, BundleIndexConfigT>(),
            new FlatBufferConfigResolver<BundleInfoConfigDict, BundleInfoConfig, BundleInfoConfigT>(),
            new FlatBufferConfigResolver<SpriteToAtlasConfigDict, SpriteToAtlasConfig, SpriteToAtlasConfigT>(),
        ]).Init(async: false).GetAwaiter().GetResult();
        Start();
    }

    public TestStage Stage { get; }

    public Tilewind.Config.Config Config { get; } = new();

    public MessageDispatcher Messages { get; }

    public AssetBundleConfig Assets { get; private set; } = null!;

    /// <summary>Rebuilds everything, as the next start of the game does.</summary>
    public void Start()
    {
        Assets = AssetsManagerFactory.CreateStandardAssetsManager(Config, Messages);
        Assets.BundleInfoProvider.SetRemoteConfigs(Config.Get<BundleIndexConfig>(), Config.Get<BundleInfoConfig>());
        Assets.SpriteAtlasInfoProvider.SetRemoteConfig(Config.Get<SpriteToAtlasConfig>());
        // The cache is static and outlives the manager, so without this a new start would find
        // assets of the last one.
        AssetsManager.AssetLoadedCache.Clear();
    }

    /// <summary>
    /// Fails after maxFrames steps instead of hanging. GetResult then throws the task's own
    /// exception, not one wrapped in an AggregateException.
    /// </summary>
    public T Await<T>(Task<T> task, int maxFrames = 600)
    {
        Assert.True(Stage.StepUntil(() => task.IsCompleted, maxFrames), "The wait never ends");
        return task.GetAwaiter().GetResult();
    }

    public T? Load<T>(string name)
        where T : class =>
        Await(Assets.AssetsManager.LoadAsync<T>(name))?.Get();

    /// <summary>
    /// The content folder stays open, since it belongs to the caller who passed it in.
    /// </summary>
    public void Dispose()
    {
        Messages.Dispose();
        Stage.Dispose();
    }

    private static WebAnswer Read(ContentFolder content, WebRequest request)
    {
        string file = Path.Combine(content.Location, "..", "remote", request.Address[(Server.Length + 1)..]);
        return File.Exists(file)
            ? new WebAnswer(WebResult.Success) { StatusCode = 200, Data = File.ReadAllBytes(file) }
            : new WebAnswer(WebResult.ProtocolError) { StatusCode = 404, Error = "HTTP/1.1 404 Not Found" };
    }
}
