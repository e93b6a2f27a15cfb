namespace Tilewind.Backend.FormPost;

/// <summary>One named request to the game server.</summary>
public sealed class RPCRequest
{
    /// <summary>Receives the response to a request.</summary>
    public delegate void ResponseCallback(RPCResponse response);

    /// <summary>An id for the sender's own use. The service does not read it.</summary>
    public int ID { get; set; }

    public required string Name { get; init; }

    public IDictionary<string, object>? Params { get; set; }

    public bool IsCompleted { get; set; }

    /// <summary>Lets a later request of the same name take the place of one that has not been sent.</summary>
    public bool Override { get; set; }

    public ResponseCallback? Callback { get; set; }
}
