using System.Net;
using Tilewind.Formats.Messages.Identity;
using Tilewind.LocalServer.Channels;
using Tilewind.LocalServer.Failures;
using Tilewind.LocalServer.Features;

namespace Tilewind.LocalServer;

/// <summary>Stands in for both of the game's servers: the game server's "rpc/v2" and "rpc", and the backend service.</summary>
/// <remarks>
/// It has no thread and nothing ticks. A host calls <see cref="Answer"/> on a worker; calls run one at a time, and each returns
/// only when what it changed has been written. What the calls mean is up to the <see cref="ServerFeature">features</see>.
/// </remarks>
public sealed class StandInServer
{
    public const string BackendPath = "dispatcherv2";
    public const string ConnectivityPath = "ping";

    private readonly Lock _lock = new();
    private readonly ServerOptions _options;
    private readonly Lazy<World> _world;

    public StandInServer(ServerOptions options)
    {
        _options = options;
        _world = new Lazy<World>(() => new World(options));
    }

    public string Address => _options.Address;

    /// <summary>The failures that a test has ordered.</summary>
    public Faults Faults => _options.Faults;

    /// <summary>Grows with every real-time event, so that a host knows when to ask again for a held request.</summary>
    public long PushCount => _world.IsValueCreated ? _world.Value.PushCount : 0;

    /// <summary>Answers what needs no state, without waiting for a call that is running; null for any other request.</summary>
    public ServerAnswer? AnswerAtOnce(ServerRequest request) =>
        Faults.IsOffline ? ServerAnswer.Dropped
        : request.Path == ConnectivityPath ? new ServerAnswer(HttpStatusCode.OK, [])
        : null;

    /// <summary>Answers any request, from any thread. It does not throw.</summary>
    public ServerAnswer Answer(ServerRequest request) => AnswerAtOnce(request) ?? Locked(world => request switch
    {
        { Method: "PUT", Path: "rpc/v2" } => new CommandChannel(world).Answer(request),
        { Method: "POST", Path: "rpc" } => new FormChannel(world).Answer(request),
        { Method: "POST", Path: BackendPath } => new BackendChannel(world).Answer(request),
        { Method: "POST", Path: IdentityRequest.Path } => new IdentityChannel(world).Answer(request),
        { Method: "GET" } => Download(world, request),
        _ => new ServerAnswer(HttpStatusCode.NotFound, []),
    });

    /// <summary>Asks again for the answer to a request that is being held.</summary>
    public ServerAnswer AskAgain(ServerAnswer held) => Faults.IsOffline ? ServerAnswer.Dropped : Locked(_ => held.Renew!());

    /// <summary>
    /// Lets a test or a debug panel look at the server's state or change it. Changes are written before it returns.
    /// </summary>
    public T Run<T>(Func<World, T> work)
    {
        lock (_lock)
            return _world.Value.Transact(() => work(_world.Value));
    }

    /// <inheritdoc cref="Run{T}"/>
    public void Run(Action<World> work) => Run(world =>
    {
        work(world);
        return true;
    });

    /// <summary>Loads the state ahead of the first request.</summary>
    public void Preload() => Run(static world => world.Feature<Accounts>().All.Count);

    private static ServerAnswer Download(World world, ServerRequest request)
    {
        Fault? fault = world.Options.Faults.Take(FaultChannel.Download, [request.Path]);
        return Fault.Apply(fault, () => world.Transact(() => world.Routes.FindDownload(request.Path)) is { } content
            ? new ServerAnswer(HttpStatusCode.OK, content)
            : new ServerAnswer(HttpStatusCode.NotFound, []));
    }

    private ServerAnswer Locked(Func<World, ServerAnswer> answer)
    {
        lock (_lock)
        {
            try
            {
                return answer(_world.Value);
            }
            catch (Exception failure)
            {
                _options.ReportTrouble?.Invoke($"The local server failed: {failure}");
                return new ServerAnswer(HttpStatusCode.InternalServerError, []);
            }
        }
    }
}
