using Tilewind.Player.Login;

namespace Tilewind.Player;

/// <summary>Keeps the player's account in step with the server.</summary>
public partial interface IAccountManager
{
    /// <summary>Brings the player up to date and then calls back. After a failure nobody is called.</summary>
    Task TryUpdatePlayer(Action? callback, bool shouldRestart);

    /// <summary>Where the player is signed in.</summary>
    IReadOnlyList<AccountType> GetAuthSources();

    /// <summary>The server's answers no longer concern this player.</summary>
    void Logout();
}
