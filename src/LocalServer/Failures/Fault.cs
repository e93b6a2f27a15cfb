using System.Net;

namespace Tilewind.LocalServer.Failures;

/// <summary>A way in which a test can make a request fail; see <see cref="Faults"/>.</summary>
public sealed class Fault
{
    private readonly string _name;
    private readonly Func<Func<ServerAnswer>, ServerAnswer>? _onTheWay;

    private Fault(string name, FaultChannel channels, Func<Func<ServerAnswer>, ServerAnswer>? onTheWay = null)
    {
        _name = name;
        _onTheWay = onTheWay;
        Channels = channels;
    }

    /// <summary>The connection fails before the server has seen the request. See also <see cref="Faults.IsOffline"/>.</summary>
    public static Fault Offline { get; } = new(nameof(Offline), FaultChannel.All, static _ => ServerAnswer.Dropped);

    /// <summary>The work is not done, and the client waits until its time-out.</summary>
    public static Fault NoAnswer { get; } = new(nameof(NoAnswer), FaultChannel.All, static _ => ServerAnswer.Silent);

    /// <summary>The work is done, and then the connection fails.</summary>
    public static Fault AnswerLost { get; } = new(nameof(AnswerLost), FaultChannel.All, static work =>
    {
        work();
        return ServerAnswer.Dropped;
    });

    /// <summary>The work is done, but only the first half of the answer comes.</summary>
    public static Fault CutAnswer { get; } = Damaging(nameof(CutAnswer), static body => body[..(body.Length / 2)]);

    /// <summary>The work is done, but every third byte of the answer is wrong.</summary>
    public static Fault GarbledAnswer { get; } =
        Damaging(nameof(GarbledAnswer), static body => [.. body.Select(static (b, i) => i % 3 == 0 ? (byte)~b : b)]);

    /// <summary>The work of a backend call is done, and its answer reports success but brings no result.</summary>
    public static Fault EmptyResult { get; } = new(nameof(EmptyResult), FaultChannel.Backend);

    public static Fault Http500 { get; } =
        new(nameof(Http500), FaultChannel.All, static _ => new ServerAnswer(HttpStatusCode.InternalServerError, []));

    /// <summary>The game server demands a forced sync. It does not affect the backend service.</summary>
    public static Fault ForcedSync { get; } = new(nameof(ForcedSync), FaultChannel.GameServer);

    /// <summary>The session ends: "ERR_SESS_END" for a form, an invalid session for a command, 40303 for the backend.</summary>
    public static Fault EndedSession { get; } = new(nameof(EndedSession), FaultChannel.Calls);

    internal FaultChannel Channels { get; }

    internal int? ReasonCode { get; private init; }

    /// <summary>The call is refused with this reason code.</summary>
    public static Fault Refused(int reasonCode) => new($"Refused({reasonCode})", FaultChannel.Calls) { ReasonCode = reasonCode };

    public override string ToString() => _name;

    /// <summary>Answers a request, with what the fault does to it on the way. The channels deal with the other faults.</summary>
    internal static ServerAnswer Apply(Fault? fault, Func<ServerAnswer> work) => fault?._onTheWay?.Invoke(work) ?? work();

    /// <exception cref="Refusal">The fault is a refusal.</exception>
    internal void ThrowIfRefusal()
    {
        if (ReasonCode is { } code)
            throw new Refusal(code, "Refused on order");
    }

    private static Fault Damaging(string name, Func<byte[], byte[]> damage) =>
        new(name, FaultChannel.All, work => new ServerAnswer(HttpStatusCode.OK, damage(work().Body)));
}
