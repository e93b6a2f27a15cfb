/*
 * Checks that ResetPlayer wipes the local player and that a restart then signs in somebody new.
 * The test plants a save file and a preference, resets, looks for what is left, and restarts the
 * game to compare the account.
 */
using Engine.Storage;
using Tilewind.DevTools.Journeys;
using Tilewind.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests;

public class ResetPlayerTests
{
    [Fact]
    public void Nothing_of_the_player_stays()
    {
        using GameRun game = new();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        string save = Path.Combine(GameFolders.Data, "Game.bin");
        File.WriteAllText(save, "progress");
        Preferences.Set("sound", 0);
        var account = game.Resolve<IAccountManager>();
        // Kept as a string before the reset, because the same profile has an empty Uid afterwards.
        string player = account.Profile.Uid;

        ResetPlayer.ResetLocalPlayer();
        Assert.False(File.Exists(save));
        Assert.False(Preferences.Has("sound"));
        Assert.Equal("", account.Profile.Uid);
        // The mark lasts until the restart below, after which it must be false again.
        Assert.True(ResetPlayer.IsPlayerResetInThisSession);

        game.Root.Restart(logout: false);
        // The old scene already shows the awaited screen, so without this step the wait could end
        // before the restart has begun.
        game.Stage.Step();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        Assert.NotEqual(player, game.Resolve<IAccountManager>().Profile.Uid);
        Assert.False(ResetPlayer.IsPlayerResetInThisSession);
        Assert.Empty(game.Stage.Errors);
    }
}
