namespace Tilewind.Backend.Rpc;

/// <summary>One request to the game server and what is done with its answer.</summary>
public interface IRpcCommand
{
    /// <summary>Writes the arguments into the request.</summary>
    void Init(params object[] arguments);

    /// <summary>Ends the command when the server cannot be reached.</summary>
    void OnNoInternet();
}
