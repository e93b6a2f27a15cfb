using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc;

/// <summary>Carries the bytes of an RPC batch to the game server and brings back the reply.</summary>
public interface IRpcComm
{
    /// <summary>Any network failure completes as <see cref="ResultType.NoInternet"/>.</summary>
    /// <remarks>The reply's stream is valid only until the continuation first awaits or returns.</remarks>
    /// <exception cref="InvalidOperationException">There is no server address.</exception>
    Task<RpcCommResponse> ExecuteRequestAsync(IReadOnlyCollection<string> commandNames, byte[] data, CancellationToken cancel);

    /// <summary>The device payload with fresh ids and time. It is the same object at every call.</summary>
    Payload GetPayload();

    string? GetSessionId();
}
