/*
 * Builds a scene root with the form-post service and the BrainCloud manager, registers both with
 * their collaborators in one context, and points the two RPC clients at the server that
 * StandInHost installs. Tests queue work on Forms, Commands or Backend, then advance the frames of
 * Stage until the callbacks have run. The service settings, server addresses and web transport are
 * static, so they are shared by whatever runs in the same process, and each new run overwrites the
 * first two.
 */
using System.Collections;
using Engine.Loop;
using Engine.Scene;
using Engine.Testing;
using Engine.Web;
using Tilewind.App;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.FormPost;
using Tilewind.Backend.Rpc;
using Tilewind.Config;
using Tilewind.Core.Bus;
using Tilewind.Core.Pools;
using Tilewind.Core.Serialization;
using Tilewind.Core.Time;
using Tilewind.DevTools.Boards;
using Tilewind.LocalServer;
using Tilewind.LocalServer.Hosting;
using Tilewind.Player;
using Tilewind.Tests.Config;
using Tilewind.Ui.Screens;

namespace Tilewind.Tests.Backend;

/// <summary>The clients of both servers without a game around them, connected to the stand-in.</summary>
internal sealed class ClientRun : IDisposable, ICoroutineExecutor
{
    private readonly IncrementalContext _context = new();

    public ClientRun()
    {
        // The prefix and suffix are arbitrary, but client and server have to agree on them: a test
        // that changes the prefix after this setup gets its request refused.
        ServiceSettings.Current = new ServiceSettings
        {
            BrainCloudAppId = "7",
            BrainCloudSecretKey = "secret",
            RpcChecksumPrefix = "before",
            RpcChecksumSuffix = "after",
        };
        Server = StandInHost.Install()!;
        RpcComm.SetServerUrl(StandInHost.Address);
        RPCService.SetServerUrl(StandInHost.Address);
        RpcCommands.Initialize(Commands);

        var root = new SceneObject("Root");
        Forms = root.Add<RPCService>();
        Backend = root.Add<BrainCloudManager>();
        _context.AddServiceToRegister<IConfig>(ConfigTables.Of());
        _context.AddServiceToRegister<IGameMessenger>(Messenger);
        _context.AddServiceToRegister<IEventDispatcher>(Dispatcher);
        _context.AddServiceToRegister<ITimeController>(new TimeManager());
        // The run is the coroutine executor itself and forwards to Forms, so Forms has to be
        // assigned before the context is registered.
        _context.AddServiceToRegister<ICoroutineExecutor>(this);
        _context.AddServiceToRegister<IRpcComm>(new RpcComm());
        _context.AddServiceToRegister(StandIn.For<IScreensManager>());
        _context.AddServiceToRegister(new PoolManager<MemoryStreamPoolAble>(initialCapacity: 0));
        _context.AddServiceToRegister(new ProtobufSerializer());
        _context.AddServiceToRegister(Commands);
        _context.AddServiceToRegister(Forms);
        _context.AddServiceToRegister(Backend);
        _context.RegisterContext();
    }

    /// <summary>
    /// Property initializers run before the constructor body, so the stage exists by the time the
    /// server is installed and the scene objects are made.
    /// </summary>
    public TestStage Stage { get; } = new();

    public StandInServer Server { get; }

    public GameMessenger Messenger { get; } = new();

    public MessageDispatcher Dispatcher { get; } = new();

    public RpcCommandManager Commands { get; } = new();

    public RPCService Forms { get; }

    public BrainCloudManager Backend { get; }

    /// <summary>Signs in as the device's own player.</summary>
    public void SignIn()
    {
        Backend.RequestAuthentication(new Profile(), PlayerProgress.Default, null, null, null);
        Assert.True(Stage.StepUntil(() => Backend.IsAuthenticated));
    }

    /// <summary>Lets the test answer the requests itself, through <see cref="TestStage.Web"/>.</summary>
    public void UseWebTwin()
    {
        // Only the connectivity path gets an answer here; the test adds the reply for its own
        // path. The transport is not put back, so a test that needs the server again has to keep
        // the old one and restore it.
        Stage.Web.Answer(StandInServer.ConnectivityPath, "");
        WebRequest.Transport = Stage.Web;
    }

    /// <summary>
    /// Makes a call and returns what its success callback received; null when it failed. It must end exactly once.
    /// </summary>
    public T? Await<T>(Action<Action<T>, Action> call)
        where T : class
    {
        // Both callbacks add to one list, so a failure shows up as a null entry and a repeated
        // callback as a second entry.
        List<T?> ends = [];
        call(ends.Add, () => ends.Add(null));
        Assert.True(Stage.StepUntil(() => ends.Count > 0, maxFrames: 3600));
        // Five more frames give a second callback the time to arrive; without them Assert.Single
        // could pass too early.
        Stage.Step(5);
        return Assert.Single(ends);
    }

    public Routine? StartCoroutine(IEnumerator routine) => Forms.StartRoutine(routine);

    public void StopCoroutine(Routine? routine) => Forms.StopRoutine(routine);

    public void Dispose() => Stage.Dispose();
}
