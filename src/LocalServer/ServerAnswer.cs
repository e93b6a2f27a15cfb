using System.Net;

namespace Tilewind.LocalServer;

/// <summary>Tells the host how to treat a request: send a reply, drop the connection, or stay silent.</summary>
public sealed record ServerAnswer(HttpStatusCode Status, byte[] Body)
{
    /// <summary>The connection fails at once. Compare by reference.</summary>
    public static ServerAnswer Dropped { get; } = new(HttpStatusCode.ServiceUnavailable, []);

    /// <summary>Nothing comes until the client gives up. Compare by reference.</summary>
    public static ServerAnswer Silent { get; } = new(HttpStatusCode.GatewayTimeout, []);

    /// <summary>
    /// Above 0 when the answer has no news. The host then holds it back for that long, and meanwhile calls
    /// <see cref="StandInServer.AskAgain"/> for a better one.
    /// </summary>
    public double HoldSeconds { get; init; }

    internal Func<ServerAnswer>? Renew { get; init; }
}
