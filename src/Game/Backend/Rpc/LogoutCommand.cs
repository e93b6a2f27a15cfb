using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc;

/// <summary>Tells the server that the game begins anew.</summary>
public sealed class LogoutCommand : IRpcCommand
{
    public Logout Dto { get; } = new();

    /// <summary>Takes one argument: the session that ends, if there is one.</summary>
    public void Init(params object[] arguments) => Dto.SessionId = arguments.FirstOrDefault() as string;

    public void OnNoInternet()
    {
        // The server notices by itself.
    }
}
