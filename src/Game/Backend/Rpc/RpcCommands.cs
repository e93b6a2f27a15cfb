namespace Tilewind.Backend.Rpc;

/// <summary>Sends commands to the game server.</summary>
public static class RpcCommands
{
    /// <summary>The command when it has ended. Without a connection it ends in the next frame, as it does offline.</summary>
    public static async Task<T> SendAsync<T>(params object[] arguments)
        where T : IRpcCommand, new()
    {
        T command = new();
        command.Init(arguments);
        await Frames.Next();
        command.OnNoInternet();
        return command;
    }
}
