using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer;

/// <summary>The base of the server's features. Subclasses are found and created by reflection.</summary>
/// <remarks>
/// A handler changes the objects that <see cref="State"/> gives it and returns its answer, which is written as JSON. The server
/// saves whatever changed. To refuse a call, throw a <see cref="Refusal"/>: all its changes are then dropped.
/// </remarks>
public abstract class ServerFeature
{
    public World World { get; internal set; } = null!;

    protected ServerState State => World.State;

    /// <summary>
    /// Names the calls that the feature answers, and subscribes to other features' events. It must not use the state.
    /// </summary>
    protected internal virtual void Register(Routes routes)
    {
    }

    /// <summary>
    /// Runs before every backend call of a signed-in player, and about once a second while the real-time channel is open.
    /// Whatever computer players would have done by now is done here.
    /// </summary>
    protected internal virtual void CatchUp(string profileId)
    {
    }

    /// <summary>Adds the feature's share to the "data" of the sign-in answer.</summary>
    protected internal virtual void AddToSignIn(Account player, IDictionary<string, object?> answer)
    {
    }

    /// <summary>Adds the feature's share to the "UpdateProfile" of a save answer.</summary>
    protected internal virtual void AddToProfileUpdate(Account player, IDictionary<string, object?> update)
    {
    }

    /// <summary>Adds configuration overrides, as texts by property name.</summary>
    protected internal virtual void AddGlobalProperties(Account player, IDictionary<string, string> properties)
    {
    }

    /// <summary>
    /// Runs before a player's progress is wiped. State that the player owns goes by itself; shared state does not.
    /// </summary>
    protected internal virtual void OnWiping(Account player)
    {
    }

    protected T Feature<T>()
        where T : ServerFeature =>
        World.Feature<T>();
}
