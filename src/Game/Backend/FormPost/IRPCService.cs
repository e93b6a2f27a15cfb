using Tilewind.App.Contexts;
using Tilewind.Core.Bus;

namespace Tilewind.Backend.FormPost;

/// <summary>Sends named requests to the game server as forms, several at a time.</summary>
public interface IRPCService : IGameMessageListener, IContextInitializable
{
    /// <summary>Raised with the details of a connection error.</summary>
    event Action<string>? OnConnectionErrorDetails;

    void AddRequest(RPCRequest request);

    /// <summary>Sends all requests; the callback gets the answers by their names, or null when there were none.</summary>
    void ExecuteRequests(Action<IReadOnlyDictionary<string, RPCResponse>?>? callback);

    void SetSession(string sessionId);
}
