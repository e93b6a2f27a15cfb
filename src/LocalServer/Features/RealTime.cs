using Tilewind.LocalServer.Channels;
using Tilewind.LocalServer.Players;

namespace Tilewind.LocalServer.Features;

/// <summary>The real-time channel: a queue of events for each connected client, which it reads by a cursor.</summary>
/// <remarks>An event stays in the queue until a request names a cursor beyond it, so a lost answer loses nothing.</remarks>
public sealed class RealTime : ServerFeature
{
    private const string Service = "rtt";
    private const double LongestHoldSeconds = 30;

    /// <summary>A client that is this far behind loses its connection, and reads the history when it connects again.</summary>
    private const int MostQueuedEvents = 1000;

    private readonly Dictionary<string, Connection> _bySession = [];
    private int _connectionCount;

    internal IEnumerable<Connection> Connections => _bySession.Values;

    /// <summary>
    /// Sends an event to the group's members who have subscribed to this service, once the call's changes are written.
    /// </summary>
    /// <param name="exceptId">A member who is left out.</param>
    public void Push(Group group, string service, string operation, object data, string? exceptId = null)
    {
        var pushed = new PushedEvent(service, ServerJson.Write(new { service, operation, data }));
        List<Connection> audience =
        [
            .. Connections.Where(connection => connection.Subscriptions.Contains((service, group.Id))
                && connection.Session.ProfileId != exceptId
                && group.FindMember(connection.Session.ProfileId) is not null),
        ];
        World.AfterCommit(() =>
        {
            audience.ForEach(connection => connection.Events.Add(pushed));
            World.CountPush();
        });
    }

    /// <summary>Null while the caller's channel is not open.</summary>
    internal Connection? FindOf(ServerCall call) => _bySession.GetValueOrDefault(call.Session!.Id);

    protected internal override void Register(Routes routes)
    {
        routes.Operation(Service, "Connect", call =>
        {
            var connection = new Connection($"c{++_connectionCount}", call.Session!) { LastHeard = World.Now };
            _bySession[call.Session!.Id] = connection;
            return new { connectionId = connection.Id };
        });
        routes.Operation(Service, "Poll", Poll);
    }

    protected internal override void CatchUp(string profileId)
    {
        foreach (Connection connection in Connections.Where(IsLost).ToList())
            _bySession.Remove(connection.Session.Id);

        bool IsLost(Connection connection) =>
            connection.Events.Count > MostQueuedEvents || Feature<Sessions>().Find(connection.Session.Id) is null;
    }

    private object Poll(ServerCall call)
    {
        Connection? connection = FindOf(call);
        Refusal.Unless(connection?.Id == call.Text("connectionId"), Reason.MissingRecord, "The connection is closed");
        int confirmed = (int)Math.Clamp(call.Long("cursor") - connection!.Confirmed, 0, connection.Events.Count);
        connection.Events.RemoveRange(0, confirmed);
        connection.Confirmed += confirmed;
        connection.LastHeard = World.Now;

        var page = new { cursor = connection.Confirmed + connection.Events.Count, events = connection.Events };
        return page.events.Count > 0 ? page : new HeldResult(page, Math.Min(call.Number("holdSeconds"), LongestHoldSeconds));
    }

    internal sealed record PushedEvent(string Service, string Text);

    internal sealed class Connection(string id, Session session)
    {
        public string Id { get; } = id;

        public Session Session { get; } = session;

        public HashSet<(string Service, string GroupId)> Subscriptions { get; } = [];

        /// <summary>The events after the first <see cref="Confirmed"/> ones.</summary>
        public List<PushedEvent> Events { get; } = [];

        public long Confirmed { get; set; }

        /// <summary>Unix seconds.</summary>
        public double LastHeard { get; set; }
    }
}
