using System.Text.Json.Nodes;
using Tilewind.LocalServer.Players;

namespace Tilewind.LocalServer.Features;

/// <summary>Tracks who is online and what they are doing. It is kept in memory and sent only to the player's group.</summary>
public sealed class Presence : ServerFeature
{
    private const string Service = "presence";

    /// <summary>A human whose client has not asked for events for this long counts as gone.</summary>
    private const double SilentSeconds = 45;

    /// <summary>The activity of everybody who is online, as JSON.</summary>
    private readonly Dictionary<string, string> _online = [];

    public bool IsOnline(string profileId) => _online.ContainsKey(profileId);

    /// <summary>Sets a computer player's presence. The group is told only about a change.</summary>
    public void Set(string profileId, bool isOnline, bool isTyping = false) =>
        Publish(profileId, isOnline ? ServerJson.Write(new { typing = isTyping }) : null);

    protected internal override void Register(Routes routes)
    {
        routes.Operation(Service, "RegisterListenersForGroup", RegisterListeners);
        routes.Operation(Service, "UpdateActivity", call =>
        {
            Publish(call.Player.Id, ServerJson.Write(call.Input));
            return null;
        });
    }

    protected internal override void CatchUp(string profileId)
    {
        HashSet<string> listening =
        [
            .. Feature<RealTime>().Connections
                .Where(connection => connection.Subscriptions.Any(static subscription => subscription.Service == Service))
                .Where(connection => connection.Session.ProfileId == profileId
                    || World.Now - connection.LastHeard < SilentSeconds)
                .Select(static connection => connection.Session.ProfileId),
        ];
        foreach (string id in _online.Keys.Where(id => World.Population.Find(id) is null).Union(listening).ToList())
        {
            if (listening.Contains(id) != IsOnline(id))
                Set(id, listening.Contains(id));
        }
    }

    private object RegisterListeners(ServerCall call)
    {
        Group group = Feature<Groups>().Require(call.Text("groupId"), call.Player.Id);
        Feature<RealTime>().FindOf(call)?.Subscriptions.Add((Service, group.Id));
        Set(call.Player.Id, isOnline: true);
        return new
        {
            presence = group.Members.Where(member => member.Id != call.Player.Id).Select(member => new
            {
                user = Feature<Chat>().DescribeSender(member.Id),
                online = IsOnline(member.Id),
                activity = ServerJson.Parse(_online.GetValueOrDefault(member.Id)),
            }),
        };
    }

    /// <param name="activity">Null for a player who is offline.</param>
    private void Publish(string profileId, string? activity)
    {
        if (_online.GetValueOrDefault(profileId) == activity)
            return;

        if (activity is null)
            _online.Remove(profileId);
        else
            _online[profileId] = activity;

        if (Feature<Groups>().FindOf(profileId) is not { } group)
            return;

        var data = new
        {
            from = Feature<Chat>().DescribeSender(profileId),
            online = activity is not null,
            activity = ServerJson.Parse(activity) ?? new JsonObject { ["typing"] = false },
        };
        Feature<RealTime>().Push(group, Service, "INCOMING", data, exceptId: profileId);
    }
}
