using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc;

/// <summary>Tells the server that something is wrong with the game on this machine.</summary>
public sealed class ClientIssueCommand : IRpcCommand
{
    public ClientIssue Dto { get; } = new();

    /// <summary>Takes one argument: what is wrong.</summary>
    public void Init(params object[] arguments) => Dto.Message = (string)arguments[0];

    public void OnNoInternet()
    {
        // A report that does not get through is lost.
    }
}
