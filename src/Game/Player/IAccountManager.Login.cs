namespace Tilewind.Player;

public partial interface IAccountManager
{
    bool LoggedIn { get; }

    /// <summary>Logs in, or logs in again after a long pause.</summary>
    void SendLoginCommand(bool applyChangesImmediately, Action? callback);
}
