/*
 * Answer verifies the checksum of the form's "data" field, decodes it into named requests and a
 * user id, and runs them one by one. The results go back under the same names, with a checksum
 * made in the same way. Requests have separate transactions, so one refusal doesn't stop the
 * others, but they share a single fault.
 */
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Web;
using Tilewind.LocalServer.Failures;

namespace Tilewind.LocalServer.Channels;

/// <summary>Answers "rpc": a form of named requests. Both the form and the reply carry a salted checksum.</summary>
internal sealed class FormChannel(World world)
{
    public ServerAnswer Answer(ServerRequest request)
    {
        var form = HttpUtility.ParseQueryString(Encoding.UTF8.GetString(request.Body));
        // The checksum is taken over the text after form decoding. A missing "cksum" compares as
        // unequal, so it gets 403 like a wrong one.
        if (form["data"] is not { } data || !Checksum(data).Equals(form["cksum"], StringComparison.OrdinalIgnoreCase))
            return new ServerAnswer(HttpStatusCode.Forbidden, []);

        if (Decode(data) is not { Rpc: { } requests, Payload.Uid: { Length: > 0 } userId })
            return new ServerAnswer(HttpStatusCode.BadRequest, []);

        Fault? fault = world.Options.Faults.Take(FaultChannel.Forms, requests.Keys);
        return Fault.Apply(fault, () =>
        {
            // The answers are written to text first and embedded as a string, not as nested JSON.
            // The checksum therefore covers the exact characters that the client receives and can
            // check before parsing them.
            string answers = ServerJson.Write(
                requests.ToDictionary(static named => named.Key, named => Run(named.Key, named.Value, userId, fault)));
            string reply = ServerJson.Write(new { data = answers, cksum = Checksum(answers) });
            return new ServerAnswer(HttpStatusCode.OK, Encoding.UTF8.GetBytes(reply));
        });
    }

    private static Post? Decode(string data)
    {
        try
        {
            return ServerJson.Convert<Post>(ServerJson.Parse(data));
        }
        catch (Refusal)
        {
            return null;
        }
    }

    /// <summary>
    /// For the data "{}" this hashes the prefix, "{}" and the suffix as one text, and gives 40
    /// lower-case hex digits.
    /// </summary>
    private string Checksum(string data) => Convert.ToHexStringLower(
        SHA1.HashData(Encoding.UTF8.GetBytes(world.Options.ChecksumPrefix + data + world.Options.ChecksumSuffix)));

    private object Run(string name, JsonObject? parameters, string userId, Fault? fault)
    {
        if (fault == Fault.ForcedSync)
            return new { error = "ERR_FORCE_SYNC" };

        if (fault == Fault.EndedSession)
            return new { error = "ERR_SESS_END" };

        try
        {
            fault?.ThrowIfRefusal();
            var call = new ServerCall(world, parameters, userId: userId);
            // Turned into JSON inside the transaction, so a later request in the form can't alter
            // this result before the reply is written. A null result becomes an empty object.
            return world.Transact(() =>
                JsonSerializer.SerializeToElement(world.Routes.FindFormRequest(name)(call) ?? new { }, ServerJson.Options));
        }
        catch (Refusal refusal)
        {
            // Returned as this request's own entry, so the form as a whole still gets HTTP 200.
            return new { error = "ERR_REFUSED", reason = refusal.ReasonCode, message = refusal.Message };
        }
    }

    private sealed record Post(Dictionary<string, JsonObject?>? Rpc, Sender? Payload);

    private sealed record Sender(string? Uid);
}
