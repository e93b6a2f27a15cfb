/*
 * A JSON body is decoded into one identity request, which the Identities feature answers inside a
 * transaction. A body that can't be read gets 400, while a refusal travels in the reply's error
 * fields under HTTP 200.
 */
using System.Net;
using System.Text;
using System.Text.Json;
using Tilewind.Formats.Messages.Identity;
using Tilewind.LocalServer.Failures;
using Tilewind.LocalServer.Features;

namespace Tilewind.LocalServer.Channels;

/// <summary>Answers the identity service's requests. A fault names one as "identity/" and its operation.</summary>
internal sealed class IdentityChannel(World world)
{
    public ServerAnswer Answer(ServerRequest request)
    {
        if (Decode(request.Body) is not { } call)
            return new ServerAnswer(HttpStatusCode.BadRequest, []);

        // The operation comes from the body, so decoding has to precede the choice of a fault.
        Fault? fault = world.Options.Faults.Take(FaultChannel.Identity, [$"{IdentityRequest.Path}/{call.Operation}"]);
        // The reply is serialized with the default JSON options, not those of ServerJson, so
        // changing the latter doesn't affect its format.
        return Fault.Apply(fault, () => new ServerAnswer(HttpStatusCode.OK, JsonSerializer.SerializeToUtf8Bytes(Run(call))));
    }

    private static IdentityRequest? Decode(byte[] body)
    {
        try
        {
            return ServerJson.Convert<IdentityRequest>(ServerJson.Parse(Encoding.UTF8.GetString(body)));
        }
        catch (Refusal)
        {
            return null;
        }
    }

    private IdentityReply Run(IdentityRequest call)
    {
        try
        {
            return world.Transact(() => world.Feature<Identities>().Answer(call));
        }
        catch (Refusal refusal)
        {
            // Caught outside Transact, so the refusal leaves the transaction as an exception
            // before it becomes a reply.
            return new IdentityReply { ErrorCode = refusal.ReasonCode, ErrorMessage = refusal.Message };
        }
    }
}
