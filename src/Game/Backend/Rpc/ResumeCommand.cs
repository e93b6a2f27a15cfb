using Tilewind.Formats.Messages.Rpc;
using Tilewind.Player.Account;

namespace Tilewind.Backend.Rpc;

/// <summary>Tells the server that the player is back, and passes its answer on to the account.</summary>
public sealed class ResumeCommand : RpcCommand<Resume>
{
    private const int NotificationArgument = 2;

    public override int GetExpectedArgumentsCount() => 1;

    /// <summary>The third argument, if there is one, is the notification that the player tapped.</summary>
    protected override void Parse(object?[] arguments)
    {
        if (arguments.Length > NotificationArgument)
            Dto.NotificationId = (string?)arguments[NotificationArgument];
    }

    protected override void OnSuccess() => HandOver(Dto.CurrentTrivia, Dto.ResetTrivia);

    protected override void OnNoInternet() => HandOver("", resetTrivia: false);

    private void HandOver(string? currentTrivia, bool resetTrivia) =>
        TriggerMessage(new AccountManagerMessage(new ResumeGameCommand(Dto.SessionId, currentTrivia, resetTrivia)));
}
