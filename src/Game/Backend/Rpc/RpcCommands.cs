namespace Tilewind.Backend.Rpc;

/// <summary>Sends commands to the game server.</summary>
public static class RpcCommands
{
    private static readonly ProcessValue<RpcCommandManager?> s_manager = new(null, endsWithScene: true);

    public static void Initialize(RpcCommandManager manager) => s_manager.Value = manager;

    /// <summary>Queues a command for the next batch and completes with it once it has processed its reply.</summary>
    /// <returns>The command, also without a connection; null before <see cref="Initialize"/>.</returns>
    public static Task<T?> SendAsync<T>(params object?[] arguments)
        where T : class, IRpcCommand, new() =>
        Send(manager => manager.CreateCommand<T>(arguments));

    /// <inheritdoc cref="SendAsync{T}"/>
    public static Task<IRpcCommand?> SendAsync(Type type, params object?[] arguments) =>
        typeof(IRpcCommand).IsAssignableFrom(type)
            ? Send(manager => manager.CreateCommand(type, arguments))
            : Task.FromException<IRpcCommand?>(
                new ArgumentException($"Cannot use type {type.Name} because it does not implement IRpcCommand"));

    private static async Task<T?> Send<T>(Func<RpcCommandManager, T> create)
        where T : class, IRpcCommand
    {
        if (s_manager.Value is not { } manager)
        {
            EngineLog.Warning("RpcCommands is not initialized.");
            return null;
        }

        T command = create(manager);
        try
        {
            return await manager.AddAsync(command);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
            throw;
        }
    }
}
