using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.FormPost;

/// <summary>The answer to one request.</summary>
public sealed class RPCResponse
{
    public const string ERROR_SESSIONENDED = "ERR_SESS_END";
    public const string ERROR_FORCESYNC = "ERR_FORCE_SYNC";

    public bool Success { get; set; }

    /// <summary>The server's result, made of maps, lists, strings and numbers.</summary>
    public object? Result { get; set; }

    public string ErrorMessage { get; set; } = "";

    public ResultType Status { get; set; }
}
