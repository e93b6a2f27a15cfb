/*
 * Joins one command to the task source its caller awaits, so that a batch can deliver replies
 * without knowing the command's type.
 */
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc;

/// <inheritdoc cref="IRpcCommandWrapper"/>
public sealed class RpcCommandWrapper<T>(T instance, TaskCompletionSource<T> sender) : IRpcCommandWrapper
    where T : class, IRpcCommand
{
    public void SetDto(ICommandBase? dto)
    {
        try
        {
            // The reply must be in place before its status is read, and the hooks run before the
            // sender completes.
            instance.SetDto(dto);
            instance.ProcessResponse();
            instance.CheckStatusAsync(sender);
            sender.TrySetResult(instance);
        }
        catch (Exception failure)
        {
            sender.TrySetException(failure);
        }
    }

    public ICommandBase GetDto() => instance.GetDto();

    public string GetName() => instance.GetName();
}
