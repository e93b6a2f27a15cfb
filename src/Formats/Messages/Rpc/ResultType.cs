namespace Tilewind.Formats.Messages.Rpc;

/// <summary>How a command ended. A request carries <see cref="RpcException"/>, as if there were no answer.</summary>
public enum ResultType
{
    RpcException = 1,
    Success = 2,
    Failure = 3,

    /// <summary>Counts as success, so that the game goes on without a connection.</summary>
    NoInternet = 4,
}
