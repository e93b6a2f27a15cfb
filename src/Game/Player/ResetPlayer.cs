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
        Preferences.DeleteAll();
        Preferences.Save();
        try
        {
            LocalGameSave.Delete();
            AppController.GetAccountManager()?.DeleteLocalPlayerData();
            AppController.GetLeaderboardManager()?.ResetLeaderboards();
            AppController.GetTeamEventManager()?.ResetTeamEvents();
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.General, $"Reset save exception: {failure}");
        }
    }
}
