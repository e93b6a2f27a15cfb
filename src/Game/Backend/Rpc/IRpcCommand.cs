using Tilewind.Core.Bus;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc;

/// <summary>One request to the game server, and what is done with its reply.</summary>
public interface IRpcCommand
{
    /// <summary>Copies the sender's arguments into the message.</summary>
    /// <exception cref="InvalidCastException">An argument has the wrong type.</exception>
    /// <exception cref="IndexOutOfRangeException">An argument is missing.</exception>
    void Init(params object?[] arguments);

    void SetMessenger(IGameMessenger messenger);

    void SetProto(object proto);

    /// <summary>Replaces the message with the reply.</summary>
    /// <exception cref="InvalidCastException">The reply belongs to another command.</exception>
    void SetDto(ICommandBase? dto);

    ICommandBase GetDto();

    /// <summary>Runs the hooks that fit the status of the reply.</summary>
    void ProcessResponse();

    /// <summary>The simple name of the class, which is the command's key in a batch.</summary>
    string GetName();

    /// <summary>Completes the sender's task according to the status of the reply.</summary>
    void CheckStatusAsync<TCommand>(TaskCompletionSource<TCommand> sender)
        where TCommand : class, IRpcCommand;
}
