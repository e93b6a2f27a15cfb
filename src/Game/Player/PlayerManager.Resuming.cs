using Tilewind.Backend.Rpc;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Player;

// What the servers hear when the game comes back and when it begins anew.
public sealed partial class PlayerManager
{
    /// <summary>Calls back when the clock has been compared with the server's, or could not be.</summary>
    public void ResumeAppFromBackground(Action callback) => ResumeAsync(callback).Forget();

    public void RestartApp() => RestartAsync().Forget();

    private async Task ResumeAsync(Action callback)
    {
        await RpcCommands.SendAsync<ResumeCommand>("");

        // Profiles hold no names or ids of sign-in services.
        Analytics.LogEvent(new ResumeEvent(_accountManager!.GetAuthSources(), "", "", "", "", "", ""));
        _brainCloudManager.SyncTimeManager(callback, callback);
    }

    private async Task RestartAsync()
    {
        _accountManager!.Logout();
        await RpcCommands.SendAsync<LogoutCommand>();
        Reset();
    }

    private void Reset()
    {
        _lastSavedGame = default;
        _lastChangeTime = DateTimeOffset.MinValue;
        _lastServerSaveTime = DateTimeOffset.MinValue;
        _isDirty = false;
        _isSaving = false;
    }
}
