/*
 * Changes who the player is on this device and what is kept about them. A new user id is stored
 * and the game is then asked to quit, while the deletion goes through the save, the account, the
 * leaderboards and the team events in turn. Saving and the reward reset both go through MarkDirty,
 * which is forced for "Save now" only.
 */
using Engine.Devices;
using Tilewind.App.Platform;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.TeamEvents;
using Tilewind.Player;
using Tilewind.Player.Saving;

namespace Tilewind.DevTools.Debugging.Panels;

/// <summary>Replaces the user id, deletes the local player data, and forces a save.</summary>
internal sealed class DebugProgressPanelController : DebugPanelController
{
    protected override void OnInit(DebugRows rows)
    {
        UiInputField uidInput = rows.Input("User id", MultiDevice.GetUserId());
        DebugRows line = rows.Line();
        line.Button("Randomize", () => uidInput.Text = Guid.NewGuid().ToString());
        line.Button("Set user id and quit", () => SetUserId(uidInput.Text));
        rows.Button("Save now", () => PlayerManager.MarkDirty(force: true));
        rows.Button("Reset the Facebook link reward", OnResetFacebookLinkRewardClicked);
        rows.Button("Delete local player data", OnResetClicked);
    }

    private static void SetUserId(string userId)
    {
        // An empty field neither replaces the id nor quits the game.
        if (userId.Length == 0)
            return;

        MultiDevice.SetUserId(userId);
        AppEvents.QuitWanted.Raise();
    }

    /// <summary>
    /// Clears four separate stores. The user id isn't among them, so it stays the same.
    /// </summary>
    private void OnResetClicked()
    {
        LocalGameSave.Delete();
        Resolve<IAccountManager>().DeleteLocalPlayerData();
        Resolve<ILeaderboardManager>().ResetLeaderboards();
        Resolve<ITeamEventManager>().ResetTeamEvents();
    }

    private void OnResetFacebookLinkRewardClicked()
    {
        // Without a received reward there is nothing to undo, so the player data isn't marked
        // dirty.
        if (!Player.IsFBConnectRewardReceived)
            return;

        Player.IsFBConnectRewardReceived = false;
        PlayerManager.MarkDirty(force: false);
    }
}
