using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc;

/// <summary>Tells the server that the player is back.</summary>
public sealed class ResumeCommand : IRpcCommand
{
    private const int NotificationArgument = 2;

    public Resume Dto { get; } = new();

    /// <summary>The third argument, if there is one, is the notification that the player tapped.</summary>
    public void Init(params object[] arguments)
    {
        if (arguments.Length > NotificationArgument)
            Dto.NotificationId = (string)arguments[NotificationArgument];
    }

    public void OnNoInternet()
    {
        // The player goes on with what is there.
    }
}
