using System.Security.Cryptography;
using System.Text;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer;

/// <summary>Gives the server's features access to the time, the state, the tables, the players and each other.</summary>
public sealed class World
{
    private readonly Dictionary<Type, ServerFeature> _features;
    private readonly List<Action> _afterCommit = [];
    private long _pushCount;

    internal World(ServerOptions options)
    {
        Options = options;
        State = new ServerState(options.Store, options.ReportTrouble);
        Population = new Population(options.Seed);
        _features = typeof(World).Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(ServerFeature)) && !type.IsAbstract)
            .OrderBy(static type => type.Name, StringComparer.Ordinal)
            .ToDictionary(static type => type, static type => (ServerFeature)Activator.CreateInstance(type)!);
        foreach (ServerFeature feature in Features)
            feature.World = this;

        foreach (ServerFeature feature in Features)
            feature.Register(Routes);
    }

    public ServerOptions Options { get; }

    public ServerState State { get; }

    public ServerTables Tables => Options.Tables;

    public Population Population { get; }

    /// <summary>Unix milliseconds.</summary>
    public long NowMilliseconds => Options.Clock.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>Unix seconds with their fraction.</summary>
    public double Now => NowMilliseconds / 1000.0;

    internal Routes Routes { get; } = new();

    internal IEnumerable<ServerFeature> Features => _features.Values;

    internal long PushCount => Interlocked.Read(ref _pushCount);

    public T Feature<T>()
        where T : ServerFeature =>
        (T)_features[typeof(T)];

    /// <summary>A new id in the form of a GUID. The same seed gives the same sequence, so it is no secret.</summary>
    public string NewId()
    {
        long number = ++State.Shared(Counter.Key).Last;
        return new Guid(SHA256.HashData(Encoding.UTF8.GetBytes($"{Options.Seed}/{number}")).AsSpan(0, 16)).ToString();
    }

    /// <summary>Runs an action once the running call's changes are written; not at all if the call fails.</summary>
    public void AfterCommit(Action action) => _afterCommit.Add(action);

    internal void CountPush() => Interlocked.Increment(ref _pushCount);

    /// <summary>Runs work and writes what it changed in the state. If either fails, the state stays as it was.</summary>
    internal T Transact<T>(Func<T> work)
    {
        try
        {
            T result = work();
            State.Commit();
            _afterCommit.ForEach(static action => action());
            return result;
        }
        finally
        {
            _afterCommit.Clear();
            State.Discard();
        }
    }

    /// <summary>
    /// Lets every feature act for the time that has passed. One that fails does not keep the player from playing.
    /// </summary>
    internal void CatchUp(string profileId)
    {
        foreach (ServerFeature feature in Features)
        {
            try
            {
                Transact(() =>
                {
                    feature.CatchUp(profileId);
                    return true;
                });
            }
            catch (Exception failure)
            {
                Options.ReportTrouble?.Invoke($"{feature.GetType().Name} failed to catch up: {failure}");
            }
        }
    }

    private sealed class Counter
    {
        public static readonly StateKey<Counter> Key = new("ids");

        public long Last { get; set; }
    }
}
