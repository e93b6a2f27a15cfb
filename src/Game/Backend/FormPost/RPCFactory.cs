namespace Tilewind.Backend.FormPost;

/// <summary>Makes the requests that the server knows.</summary>
public static class RPCFactory
{
    /// <summary>Asks for configuration files, by their names with the versions that the client has.</summary>
    public static RPCRequest Config(IDictionary<string, object> clientConfigs, RPCRequest.ResponseCallback callback) => new()
    {
        Name = "config",
        Params = new Dictionary<string, object> { ["client_configs"] = clientConfigs, ["only_requested"] = true },
        Callback = callback,
    };
}
