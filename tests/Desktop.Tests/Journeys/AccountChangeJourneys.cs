/*
 * Plays changes between a new player and the account Robin while the server answers badly, the
 * disk refuses the save or the game is killed. The checks ask whether levels and purchases end up
 * with the player they belong to. `LeaveRobin` sets the usual scene, `ChangeToRobin` brings the
 * account back, and `FillDisk` makes saving fail until the test deletes the folder.
 */
using Engine.Devices;
using Engine.Storage;
using Tilewind.App.Platform;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer.Failures;
using Tilewind.Player;
using Tilewind.Player.Login;
using Tilewind.Player.Saving;
using Tilewind.Ui.Localization;

namespace Tilewind.Desktop.Tests.Journeys;

/// <summary>A change from one account to another that has a game, when something fails on the way.</summary>
public sealed class AccountChangeJourneys
{
    private const int RobinsLevels = 5;
    private const int RobinsCoins = 300;
    private const string Coins = "com.kitewren.qp.regular.coins1";

    /// <summary>A folder where the draft of the save would be written, as if the disk were full.</summary>
    private static string Obstacle => LocalGameSave.GetTempFilename() + ".new";

    [Fact]
    public void An_answer_without_data_does_not_give_the_other_game_away()
    {
        using Journey journey = LeaveRobin();
        // The level gives the new player a game of their own, so there are two games to choose
        // from at the sign-in.
        journey.WinLevels();
        journey.AllowError("Login FAILED");
        journey.OpenSignIn(AccountType.Google);
        // One answer is emptied, so the later sign-in in `ChangeToRobin` works.
        journey.Faults.Once(Fault.EmptyResult, "Authenticate");
        journey.Tap("Robin");
        journey.WaitFor(journey.Resolve<ILocalizationManager>().getLocalizedText("GENERIC_LOGIN_FAILED_TITLE"));
        Assert.False(journey.Resolve<IAccountManager>().IsAnyPlatformLoggedIn);
        journey.Tap("OkButton");
        journey.Tap("SaveProgressModal/CloseButton");
        journey.Tap("SettingsModal/CloseButton");

        ChangeToRobin(journey);
        Assert.Equal((RobinsLevels, RobinsCoins), (journey.Profile.Trophies, journey.Coins));
    }

    [Fact]
    public void After_a_change_on_a_full_disk_progress_stays_and_purchases_are_not_copied()
    {
        using Journey journey = LeaveRobin();
        journey.WinLevels();
        BuyCoins(journey);
        FillDisk(journey);
        ChangeToRobin(journey);
        journey.WinLevels();
        // Saving works again from here; the change and the level after it took place without it.
        Directory.Delete(Obstacle);
        journey.WinLevels();
        journey.ClosePopups();
        journey.Run(30);
        journey.Restart();
        journey.WaitForSignIn();
        journey.WinLevels();

        // Robin's 5 levels and three more since the change: one on the full disk, one after it and
        // one after the restart.
        Assert.Equal(RobinsLevels + 3, journey.Profile.Trophies);
        // The player who was left behind bought the coins, so Robin's history must not list them.
        Assert.Empty(journey.Player.PlayerDO.IAPHistory!);
    }

    [Fact]
    public void A_purchase_that_the_disk_refused_leaves_with_its_player()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = RobinsLevels, Coins = RobinsCoins });
        journey.SignIn(AccountType.Google, "Robin");
        FillDisk(journey);
        // Bought while saving fails, so no save file holds these coins when the player signs out.
        BuyCoins(journey);
        SignOut(journey);
        Directory.Delete(Obstacle);
        journey.Run(10);
        // A new player begins with 1000 coins; 2000 would mean that the purchase had gone to the
        // wrong one. The restart below gives it a second chance to do so.
        Assert.Equal(1000, journey.Coins);
        journey.Restart();
        journey.Run(5);
        Assert.Equal(1000, journey.Coins);

        journey.WinLevels();
        ChangeToRobin(journey);
        journey.Run(5);
        Assert.Equal(RobinsCoins + 1000, journey.Coins);
    }

    [Fact]
    public void A_purchase_before_the_next_game_has_come_goes_into_it()
    {
        using Journey journey = LeaveRobin();
        journey.WinLevels();
        FillDisk(journey);
        ChangeToRobin(journey);
        // The preferences are written while the save is still refused, so the kill leaves a folder
        // that knows of the change but has no game of Robin's.
        Preferences.SaveNow();
        Directory.Delete(Obstacle);
        journey.Kill();

        journey.AllowError("code=");
        // While logins fail, Robin's game cannot come, and the purchase is made in the meantime.
        journey.Faults.Always(Fault.Http500, "Authenticate");
        journey.Start();
        BuyCoins(journey);
        journey.Faults.Clear();
        journey.WaitForSignIn();
        journey.WinLevels();
        journey.Run(1);

        // The level won last is one that Robin's game has already, so the count stays at 5 while
        // the purchase moves over.
        Assert.Equal(RobinsLevels, journey.Profile.Trophies);
        Assert.Single(journey.Player.PlayerDO.IAPHistory!);
        Assert.Empty(AppStore.Current.Pending);
    }

    [Fact]
    public void The_player_after_a_sign_out_that_was_cut_short_keeps_the_new_game()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = RobinsLevels, BeginsOnMap = true });
        journey.AllowError("Trophies down to");
        journey.Run(20);

        // The profile would have been deleted next.
        LocalGameSave.Delete();
        MultiDevice.ResetPlayer();
        journey.Kill();
        // Deleted after the kill, when the game can no longer write it again.
        File.Delete(Path.Combine(journey.DataFolder, "IdentityUser.json"));
        journey.Start();
        journey.WaitForSignIn();
        journey.WinLevels();
        journey.Restart();
        journey.WaitForSignIn();
        journey.WinLevels();

        // One level before the restart and one after it; more would mean that the former player's
        // 5 had come back.
        Assert.Equal(2, journey.Profile.Trophies);
    }

    /// <summary>Ends with a new player, after one who has signed in as Robin has left.</summary>
    private static Journey LeaveRobin()
    {
        // The caller has to dispose of the journey.
        var journey = new Journey(new JourneyStart { LevelsWon = RobinsLevels, Coins = RobinsCoins });
        journey.SignIn(AccountType.Google, "Robin");
        SignOut(journey);
        return journey;
    }

    private static void FillDisk(Journey journey)
    {
        // These errors follow from a save that fails, so they are allowed before the disk is
        // blocked.
        journey.AllowError("Error saving game");
        journey.AllowError("Game_Temp.bin");
        journey.AllowError("UserId Miss-match");
        journey.AllowError("Trophies down to");
        Directory.CreateDirectory(Obstacle);
    }

    private static void SignOut(Journey journey)
    {
        journey.OpenSettings();
        journey.Tap("SaveProgressButton");
        journey.Tap("LogoutButton");
        journey.TapAndRestart("OkButton");
    }

    private static void ChangeToRobin(Journey journey)
    {
        journey.OpenSignIn(AccountType.Google);
        journey.Tap("Robin");
        // This accepts that Robin's game replaces the current one.
        journey.TapAndRestart("OkButton");
    }

    private static void BuyCoins(Journey journey)
    {
        long coins = journey.Coins;
        // Without a checkout the purchase goes through with no tap.
        AppStore.Current.Checkout = null;
        AppStore.Current.Purchase(Coins);
        // The coins come some frames after the purchase, so the sum is waited for.
        journey.WaitUntil(() => journey.Coins == coins + 1000, "the coins are granted");
        journey.Run(1);
    }
}
