using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc;

/// <summary>The outcome of one RPC request.</summary>
/// <param name="ResponseStream">Holds the reply in its first <paramref name="ResponseSize"/> bytes; null without one.</param>
public sealed record RpcCommResponse(ResultType ResponseStatus, MemoryStream? ResponseStream = null, int ResponseSize = 0);
