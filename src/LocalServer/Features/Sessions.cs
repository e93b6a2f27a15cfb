using Tilewind.LocalServer.Players;

namespace Tilewind.LocalServer.Features;

/// <summary>The sessions of the backend service.</summary>
public sealed class Sessions : ServerFeature
{
    private readonly Dictionary<string, Session> _sessions = [];

    public Session? Find(string? sessionId) => sessionId is null ? null : _sessions.GetValueOrDefault(sessionId);

    public void End(string? sessionId) => _sessions.Remove(sessionId ?? "");

    public void EndAllOf(string profileId)
    {
        foreach (Session session in _sessions.Values.Where(session => session.ProfileId == profileId).ToList())
            End(session.Id);
    }

    /// <summary>Keeps the caller's session if it belongs to this account, so that its real-time channel stays open.</summary>
    internal Session Open(Account account, Session? current)
    {
        if (current?.ProfileId == account.Id)
            return current;

        var session = new Session(account.Id, account.UserKey);
        World.AfterCommit(() =>
        {
            End(current?.Id);
            _sessions.Add(session.Id, session);
        });
        return session;
    }
}
