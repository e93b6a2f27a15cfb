using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc;

/// <summary>A queued command together with the task that its sender awaits.</summary>
public interface IRpcCommandWrapper
{
    /// <summary>
    /// Hands the command its reply and completes the sender's task. A failure fails that task; nothing is thrown.
    /// </summary>
    void SetDto(ICommandBase? dto);

    ICommandBase GetDto();

    string GetName();
}
