namespace Tilewind.Player.Account;

/// <summary>A command for the account manager, sent in an <see cref="AccountManagerMessage"/>.</summary>
public abstract class AccountCommandBase
{
    public abstract void Execute(IAccountManager accountManager);
}
