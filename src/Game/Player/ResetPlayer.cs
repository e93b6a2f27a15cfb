using Engine.Storage;
using Tilewind.App;
using Tilewind.App.Logging;
using Tilewind.Player.Saving;

namespace Tilewind.Player;

/// <summary>Forgets the player on this machine.</summary>
public static class ResetPlayer
{
    private static readonly ProcessValue<bool> s_isPlayerResetInThisSession = new(false);
    private static readonly ProcessValue<bool> s_shouldNotRestart = new(false);

    /// <summary>True from a reset until the next start. Nothing may be saved in that time.</summary>
    public static bool IsPlayerResetInThisSession
    {
        get => s_isPlayerResetInThisSession.Value;
        set => s_isPlayerResetInThisSession.Value = value;
    }

    /// <summary>True after the account was deleted, so that no new one is created.</summary>
    public static bool ShouldNotRestart
    {
        get => s_shouldNotRestart.Value;
        set => s_shouldNotRestart.Value = value;
    }

    public static void ResetLocalPlayer()
    {
        IsPlayerResetInThisSession = true;

        // The signature of the save is one of the preferences. Without it, a file that is still there counts as damaged.
        Try(LocalGameSave.Delete);
        Preferences.DeleteAll();
        Preferences.Save();
        Try(static () =>
        {
            AppController.GetAccountManager()?.DeleteLocalPlayerData();
            AppController.GetLeaderboardManager()?.ResetLeaderboards();
            AppController.GetTeamEventManager()?.ResetTeamEvents();
        });
    }

    private static void Try(Action wipe)
    {
        try
        {
            wipe();
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.General, $"Reset save exception: {failure}");
        }
    }
}
