using Tilewind.Core.Bus;

namespace Tilewind.Player.Account;

/// <summary>Lets an RPC command reach the account manager over the core message bus.</summary>
public sealed class AccountManagerMessage(AccountCommandBase? command) : IGameMessage
{
    private readonly AccountCommandBase? _command = command;

    public bool IsValid() => _command is not null;

    public void Apply(IAccountManager accountManager) => _command?.Execute(accountManager);
}
