using System.Text.Json.Nodes;
using Tilewind.LocalServer.Features;
using Tilewind.LocalServer.Players;

namespace Tilewind.LocalServer;

/// <summary>
/// One call to a handler: who makes it, and its input. Input that is missing or of the wrong type refuses the call.
/// </summary>
public sealed class ServerCall
{
    private readonly World _world;

    internal ServerCall(World world, JsonObject? input, Session? session = null, string? userId = null)
    {
        _world = world;
        Input = input ?? [];
        Session = session;
        UserKey = session?.UserKey ?? Accounts.KeyOf(userId ?? "");
    }

    public JsonObject Input { get; }

    /// <summary>Null on the game server's two channels, which know the player by the user id alone.</summary>
    public Session? Session { get; }

    /// <summary>Grows with each call of a session; 0 on the game server's two channels.</summary>
    public long PacketId { get; internal init; }

    /// <summary>A key for the caller's state that works even before the first sign-in.</summary>
    public string UserKey { get; }

    /// <summary>False for a caller of the game server who has never signed in.</summary>
    public bool HasPlayer => _world.Feature<Accounts>().FindByUserKey(UserKey) is not null;

    /// <exception cref="Refusal">The caller has no account.</exception>
    public Account Player =>
        _world.Feature<Accounts>().FindByUserKey(UserKey) ?? throw new Refusal(Reason.NoSession, "Nobody is signed in");

    /// <summary>A text that must be there and not be empty.</summary>
    public string Text(string key) => Optional<string>(key) is { Length: > 0 } text ? text : throw Missing(key);

    public int Int(string key) => Optional<int?>(key) ?? throw Missing(key);

    public long Long(string key) => Optional<long?>(key) ?? throw Missing(key);

    public double Number(string key) => Optional<double?>(key) ?? throw Missing(key);

    /// <summary>False when it is missing.</summary>
    public bool Flag(string key) => Optional<bool>(key);

    /// <summary>A member of the input as any type; the type's default when it is missing or null.</summary>
    public T? Optional<T>(string key) => ServerJson.Convert<T>(Input[key]);

    /// <summary>A member whose text is JSON itself.</summary>
    public T? Embedded<T>(string key) => ServerJson.Convert<T>(ServerJson.Parse(Optional<string>(key)));

    /// <summary>The whole input as a record.</summary>
    public T Read<T>() => ServerJson.Convert<T>(Input)!;

    private static Refusal Missing(string key) => new(Reason.BadInput, $"'{key}' is missing");
}
