/*
 * Open checks a request's signature, shape and app id, and Run then finds the session and calls
 * the operation's handler in a transaction. Replies built here go out as HTTP 200, with the real
 * status inside the JSON envelope. Script results are wrapped once more, so a refused script is a
 * successful call whose data says success = false. A HeldResult makes an answer that the host can
 * renew, which repeats Run on the packet already opened.
 */
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Tilewind.LocalServer.Failures;
using Tilewind.LocalServer.Features;
using Tilewind.LocalServer.Players;

namespace Tilewind.LocalServer.Channels;

/// <summary>
/// Answers the backend service: one signed JSON call a request, which needs a session unless it is the sign-in.
/// </summary>
internal sealed class BackendChannel(World world)
{
    public const string ScriptService = "script";
    public const string AuthenticationService = "authentication";

    public ServerAnswer Answer(ServerRequest request)
    {
        Packet packet;
        try
        {
            packet = Open(request);
        }
        catch (Refusal refusal)
        {
            return Refuse(refusal);
        }

        // Faults are consulted after Open, so a call with a wrong signature is refused before it
        // can meet one.
        Fault? fault = world.Options.Faults.Take(FaultChannel.Backend, [packet.Operation!]);
        // Must come before Run, which looks the session up by the same id.
        if (fault == Fault.EndedSession)
            world.Feature<Sessions>().End(packet.SessionId);

        return Fault.Apply(fault, () => Run(packet, fault));
    }

    private static ServerAnswer Reply(object envelope) =>
        new(HttpStatusCode.OK, JsonSerializer.SerializeToUtf8Bytes(envelope, ServerJson.Options));

    /// <summary>
    /// Null data is sent as an empty object, so the envelope has an object there even when a
    /// handler returns nothing.
    /// </summary>
    private static ServerAnswer Succeed(object? data) => Reply(new { status = HttpStatusCode.OK, data = data ?? new { } });

    private static ServerAnswer Refuse(Refusal refusal) => Reply(new
    {
        status = refusal.ReasonCode is Reason.SessionExpired or Reason.NoSession
            ? HttpStatusCode.Forbidden
            : HttpStatusCode.BadRequest,
        reason_code = refusal.ReasonCode,
        status_message = refusal.Message,
    });

    /// <summary>The input of a script, and of some operations, is a text that holds JSON.</summary>
    private static JsonObject? ReadInput(JsonNode? data) =>
        (data?.GetValueKind() == JsonValueKind.String ? ServerJson.Parse((string?)data) : data) switch
        {
            null => null,
            JsonObject input => input,
            _ => throw new Refusal(Reason.BadInput, "The input is no object"),
        };

    private Packet Open(ServerRequest request)
    {
        // The hash covers the raw bytes, so it is checked before parsing; JSON written anew with
        // other spacing would no longer match. The text compared is lower-case hex, and a
        // signature in upper case fails.
        byte[] signature = HMACSHA256.HashData(Encoding.UTF8.GetBytes(world.Options.AppSecret), request.Body);
        bool isSigned = CryptographicOperations.FixedTimeEquals(
            Encoding.UTF8.GetBytes(Convert.ToHexStringLower(signature)), Encoding.UTF8.GetBytes(request.Signature ?? ""));
        Refusal.Unless(isSigned, Reason.BadSignature, "The signature is wrong");

        Packet? packet = ServerJson.Convert<Packet>(ServerJson.Parse(Encoding.UTF8.GetString(request.Body)));
        // Run relies on this check when it uses both names without testing for null.
        Refusal.Unless(packet is { Service: not null, Operation: not null }, Reason.BadInput, "The call has no name");
        Refusal.Unless(packet.AppId == world.Options.AppId, Reason.BadSignature, "The app id is wrong");
        return packet;
    }

    private ServerAnswer Run(Packet packet, Fault? fault = null)
    {
        Session? session = world.Feature<Sessions>().Find(packet.SessionId);
        if (session is null && packet.Service != AuthenticationService)
        {
            // A call that sent no id never signed in, while an id that finds nothing is reported
            // as expired. The client gets a different reason code for each.
            return Refuse(string.IsNullOrEmpty(packet.SessionId)
                ? new Refusal(Reason.NoSession, "No session")
                : new Refusal(Reason.SessionExpired, "The session has expired"));
        }

        if (session is not null)
            world.CatchUp(session.ProfileId);

        bool isScript = packet.Service == ScriptService;
        try
        {
            // Thrown inside the try, so an injected refusal takes the same way out as a handler's
            // own, including the script form.
            fault?.ThrowIfRefusal();
            var call = new ServerCall(world, ReadInput(packet.Data), session) { PacketId = packet.PacketId };
            // The order of the cases matters: a held result is matched first, so an EmptyResult
            // fault leaves it as it is. Renew passes no fault, so a fault acts on the first answer
            // alone, but it does look up the session again. The envelope is serialized inside the
            // transaction, before later calls can change the data it was built from.
            return world.Transact(() => world.Routes.FindOperation(packet.Service!, packet.Operation!)(call) switch
            {
                HeldResult held => Succeed(held.Data) with { HoldSeconds = held.Seconds, Renew = () => Run(packet) },
                _ when fault == Fault.EmptyResult => Succeed(isScript ? new { success = true, response = new { } } : null),
                var result => Succeed(isScript ? new { success = true, response = result ?? new { } } : result),
            });
        }
        catch (Refusal refusal)
        {
            return isScript
                ? Succeed(new { success = false, reasonCode = refusal.ReasonCode, response = refusal.Message })
                : Refuse(refusal);
        }
    }

    private sealed record Packet(string? AppId, string? SessionId, string? Service, string? Operation, JsonNode? Data, long PacketId);
}
