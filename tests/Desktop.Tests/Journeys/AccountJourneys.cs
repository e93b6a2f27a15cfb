/*
 * Plays whole stories of an account through the game's screens against a local server: naming,
 * signing in and out, switching, wiping, uploading and taking over the server's copy. A test wins
 * levels, brings about a failure, a kill or a sign-out, and then compares such things as user id,
 * trophies and coins with those noted before. `SignOut` stops at the question, so the test decides
 * how it ends. `WaitForServerCopy` leaves a copy waiting, which replaces the player when the next
 * level is started. Faults set by `FailAlways` last until they are cleared.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Engine.Devices;
using Engine.Input;
using Tilewind.App.Links;
using Tilewind.Content;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Starting;
using Tilewind.LocalServer;
using Tilewind.LocalServer.Failures;
using Tilewind.LocalServer.Features;
using Tilewind.LocalServer.Players;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Social;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Player.Database;
using Tilewind.Player.Database.Records;
using Tilewind.Player.Login;
using Tilewind.Player.Saving;
using Tilewind.Player.Views.ChangeName;
using Tilewind.Services.Analytics.Clients;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests.Journeys;

public class AccountJourneys
{
    private const string Upload = "/progress/SaveProgress";

    /// <summary>
    /// Without the named literals the serializer throws on NaN and infinity. One value to a line
    /// makes a difference between two games easy to find.
    /// </summary>
    private static readonly JsonSerializerOptions s_wholeGame = new()
    {
        WriteIndented = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    [Fact]
    public void A_new_player_begins_in_level_1_and_keeps_name_avatar_and_trophy()
    {
        // Markup, and in the second name characters of two UTF-16 units each, must come back just
        // as they were typed.
        const string name = "<b>Kim</b> & co";
        const string secondName = "Kim 👍👍";
        using var journey = new Journey();
        Assert.Equal(ScreenType.LevelScreen, journey.Screen);
        journey.WinLevels();
        // Differs from the current avatar, so the check at the end cannot pass by chance.
        string avatar = GenericResourceProvider.DefaultAvatars.First(other => other != journey.Profile.Avatar);

        journey.OpenSettings();
        journey.KeepPicture("settings");
        journey.Tap("ChangeNameButton");
        // This name is refused and the dialog stays open, so the avatar and the next name go into
        // the same dialog.
        journey.Type("ChangeNameModal/NameField", "Al");
        journey.Tap("DoneButton");
        journey.WaitFor("CHANGE_NAME_INVALID");
        journey.KeepPicture("change-name");
        journey.Tap(Sight.FindAll<AvatarItem>().Single(item => item.AvatarName == avatar));
        journey.Tap("EditButton");
        journey.Stage.Type(name);
        journey.Tap("DoneButton");
        Assert.Equal(name, journey.Read("SettingsModal/Profile/Name"));
        journey.Tap("ChangeNameButton");
        journey.Type("ChangeNameModal/NameField", secondName);
        journey.Tap("DoneButton");
        Assert.Equal(secondName, journey.Read("SettingsModal/Profile/Name"));
        // Name, avatar and trophy have to come through both the local files and the answer of the
        // server.
        journey.Restart();
        journey.WaitForSignIn();

        Assert.Equal((secondName, avatar, 1), (journey.Profile.Name, journey.Profile.Avatar, journey.Profile.Trophies));
    }

    [Fact]
    public void A_save_from_before_there_were_profiles_is_played_offline_and_loses_nothing_online()
    {
        // The user id that the old save holds. It has to stay the same offline, online and after a
        // restart.
        const string userId = "a00a47a7-3374-477d-8d6d-5d34fe640123";
        using var journey = new Journey();
        // The game is closed before its folder is replaced, so it cannot write over the old files.
        journey.Quit();
        Directory.Delete(journey.DataFolder, recursive: true);
        Directory.CreateDirectory(journey.DataFolder);
        foreach (FileInfo file in new DirectoryInfo(Path.Combine(AppContext.BaseDirectory, "Saves", "2.2.3")).GetFiles())
            file.CopyTo(Path.Combine(journey.DataFolder, file.Name));

        // Offline from the first start, so the old save has to be read without help from the
        // server.
        journey.GoOffline();
        journey.Start();
        Assert.Equal(
            (userId, 5, "level5"), (journey.Profile.Uid, journey.Profile.Trophies, journey.Profile.HighestPassedLevelId));
        // The win turns 5 levels into 6. Name and coins are noted after it, as these are what
        // going online must not change.
        journey.WinLevels();
        (long coins, string? name) = (journey.Coins, journey.Profile.Name);
        journey.GoOnline();
        journey.WaitForSignIn();
        // The second start shows that the server's first answer left no other player on the disk.
        journey.Restart();
        journey.WaitForSignIn();

        Assert.Equal(
            (userId, name, 6, coins), (journey.Profile.Uid, journey.Profile.Name, journey.Profile.Trophies, journey.Coins));
    }

    [Theory]
    [InlineData(AccountType.Google)]
    [InlineData(AccountType.Facebook)]
    public void Signing_in_again_after_signing_out_brings_the_whole_game_back_each_time(AccountType platform)
    {
        // `DescribeUploadedGame` looks for the one game with 60 levels or more, so the journey
        // starts with that many.
        using var journey = new Journey(new JourneyStart { LevelsWon = 60 });
        journey.SignIn(platform, "Robin");
        journey.Resolve<IAccountManager>().ChangeNameAndAvatar("avatar_lils", "Chosen name");
        journey.Resolve<IAccountManager>().SetChallengesState(true);
        journey.WinLevels();
        (string uid, long coins) = (journey.Profile.Uid, journey.Coins);

        SignOut(journey);
        journey.TapAndRestart("OkButton");
        // Read from the server once the player has left, so it no longer changes. Signing in again
        // has to bring back just this.
        string game = DescribeUploadedGame(journey);
        AssertIsNewPlayer(journey, uid);
        Assert.False(journey.Profile.ChallengesEnabled);
        // Gives the new player a level to lose, so that signing in has to ask before it replaces
        // the game.
        journey.WinLevels();
        (string newUid, string? newName) = (journey.Profile.Uid, journey.Profile.Name);
        journey.OpenSignIn(platform);
        journey.KeepPicture("sign-in");
        journey.Tap("Robin");
        journey.WaitFor(TextOf(journey, "LOGIN_REPLACES_TITLE"));
        journey.KeepPicture("replace-game");
        // Closing the question is a no: the new player keeps id, name and level, and the list of
        // platforms is still there for another try.
        journey.Tap("GenericModal/CloseButton");
        journey.Run(1);
        Assert.Equal((newUid, newName, 1), (journey.Profile.Uid, journey.Profile.Name, journey.Profile.Trophies));
        journey.Tap($"{platform}/LoginButton");
        journey.Tap("Robin");
        journey.TapAndRestart("OkButton");

        // The file on the disk is compared with the upload as a whole, so a value that got lost
        // shows even if no check below names it.
        Assert.Equal(game, DescribeGame(File.ReadAllBytes(LocalGameSave.GetFilename())));
        // 60 levels from the start and the one won after signing in; the new player's own level is
        // gone.
        Assert.Equal((uid, 61, coins), (journey.Profile.Uid, journey.Profile.Trophies, journey.Coins));
        Assert.Equal(("Chosen name", "avatar_lils"), (journey.Profile.Name, journey.Profile.Avatar));
        Assert.True(journey.Profile.ChallengesEnabled);
        Assert.Equal([platform], journey.Resolve<IAccountManager>().GetAuthSources());

        // The second round starts from a game that was itself brought back, and ends with 62
        // levels.
        journey.WinLevels();
        coins = journey.Coins;
        SignOut(journey);
        journey.TapAndRestart("OkButton");
        game = DescribeUploadedGame(journey);
        journey.WinLevels();
        journey.OpenSignIn(platform);
        journey.Tap("Robin");
        journey.TapAndRestart("OkButton");
        Assert.Equal(game, DescribeGame(File.ReadAllBytes(LocalGameSave.GetFilename())));
        Assert.Equal((uid, 62, coins), (journey.Profile.Uid, journey.Profile.Trophies, journey.Coins));
    }

    [Fact]
    public void A_switch_between_two_accounts_loses_nothing_and_a_failed_one_changes_nothing()
    {
        // These two levels become Blair's. Ada's game starts from nothing after the sign-out and
        // has 1 + 2 = 3 levels when the switches begin.
        using var journey = new Journey(new JourneyStart { LevelsWon = 2 });
        journey.SignIn(AccountType.Facebook, "Blair");
        journey.WaitForSignIn();
        SignOut(journey);
        journey.TapAndRestart("OkButton");
        journey.WinLevels();
        journey.SignIn(AccountType.Google, "Ada");
        journey.WaitForSignIn();
        journey.WinLevels(2);
        (string uid, long coins) = (journey.Profile.Uid, journey.Coins);

        journey.AllowError("Login FAILED");
        // The three calls of a switch in the order in which they are made. Whichever fails, the
        // current player must keep user id and coins.
        foreach (string step in (string[])["upload", "look at the other account", "login"])
        {
            journey.OpenSignIn(AccountType.Facebook);
            // Counted before the account is chosen, to tell afterwards how far the switch came.
            int looks = journey.Faults.CountOf("Authenticate");
            if (step != "login")
                FailAlways(journey, step == "upload" ? Upload : "Authenticate");

            journey.Tap("Blair");
            if (step == "login")
            {
                // The look and the login make the same call, so the fault can be set only when the
                // look is over; set earlier, it would hit the look.
                journey.WaitUntil(() => journey.Faults.CountOf("Authenticate") > looks, "the game has looked at the other account");
                FailAlways(journey, "Authenticate");
            }

            journey.WaitFor(TextOf(journey, "GENERIC_LOGIN_FAILED_TITLE"));
            // Shows that the right step failed. If the count was 4 before, a failed login brings
            // it to 6 or more, while a failed upload or look leaves it at 5 or less.
            Assert.Equal(step == "login", journey.Faults.CountOf("Authenticate") > looks + 1);
            journey.Faults.Clear();
            journey.Tap("OkButton");
            journey.Tap("SaveProgressModal/CloseButton");
            journey.Tap("SettingsModal/CloseButton");
            Assert.Equal((uid, coins), (journey.Profile.Uid, journey.Coins));
        }

        // The current player's own login comes back without a restart.
        const double secondsBetweenConfigFetches = 120;
        // Kept to compare with the root at the end, which is another object if the game has
        // restarted.
        var root = journey.Game.Root;
        journey.Run(secondsBetweenConfigFetches);
        journey.WinLevels();
        journey.WaitForSignIn();
        coins = journey.Coins;
        Assert.Same(root, journey.Game.Root);
        PlayerSavedGame savedGame = default;
        // The save comes from a task, so it is taken over by a continuation. Until then
        // `savedGame` is empty and has no bytes, which the wait below relies on.
        journey.Resolve<IPlayerManager>().TryToSave(force: true).ContinueWith(
            save => savedGame = save.Result.SavedGame, TaskScheduler.Default);
        journey.WaitUntil(() => savedGame.Bytes is not null, "the game is saved");
        journey.OpenSignIn(AccountType.Facebook);
        journey.Tap("Blair");
        // `Game.Root` is searched for at each use and would find the next root after the restart,
        // so this one is held to see it destroyed.
        root = journey.Game.Root;
        journey.WaitUntil(
            () =>
            {
                // As if an upload fell due in each frame of the switch.
                if (!root.Destroyed)
                    journey.Resolve<IAccountManager>().LocalGameSaved(savedGame);

                return root.Destroyed;
            },
            "the game restarts");
        journey.WaitForScreen(ScreenType.Map);
        string blair = journey.WaitForSignIn();
        Assert.Equal(2, journey.Profile.Trophies);
        // The server must still have 2 levels for Blair. One of the uploads from the loop above,
        // sent under the new login, would have brought Ada's 4.
        Assert.Equal(2, journey.Server.Run(world => world.Feature<Progress>().SaveOf(blair).MaxLevel));
        journey.OpenSignIn(AccountType.Google);
        // Both games belong to platform accounts, so choosing the name restarts the game with no
        // question in between.
        journey.TapAndRestart("Ada");

        Assert.Equal((uid, 4, coins), (journey.Profile.Uid, journey.Profile.Trophies, journey.Coins));
    }

    [Theory]
    [InlineData("ResetAccountButton", "OkButton")]
    [InlineData("DeleteAccountButton", "YesButton", "YesButton")]
    public void A_platform_account_whose_game_was_wiped_takes_the_next_game_without_a_question(params string[] taps)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11 });
        journey.SignIn(AccountType.Google, "Robin");
        journey.WaitForSignIn();
        journey.OpenSettings();
        // The last tap is the one that restarts the game and the others lead up to it: deleting
        // takes the button and one yes, then a second yes restarts.
        foreach (string tap in taps[..^1])
            journey.Tap(tap);

        journey.TapAndRestart(taps[^1]);
        journey.WinLevels(2);
        journey.WaitForSignIn();
        // The team is made on the server by someone else, so that the player can join it like any
        // other.
        string teamUid = journey.Server.Run(
            static world => world.Feature<Groups>().Create("founder", "Gulls", isOpen: true, new GroupSummary()).Id);
        journey.Resolve<ISocialManager>().JoinTeam(teamUid, callback: null);
        journey.WaitUntil(() => journey.Profile.CurrentTeam?.TeamUid == teamUid, "the player is in the team");
        (string uid, long coins) = (journey.Profile.Uid, journey.Coins);

        journey.OpenSignIn(AccountType.Google);
        journey.Tap("Robin");
        // The wiped account has no game to offer, so the current one is linked to it without a
        // question or a restart.
        journey.WaitUntil(() => journey.Resolve<IAccountManager>().IsAnyPlatformLoggedIn, "the account is linked");
        journey.Tap("SaveProgressModal/CloseButton");
        // A kill leaves the game no time to save, so the link, the team and the levels must have
        // been stored before.
        journey.Kill();
        journey.Start();
        journey.WaitForSignIn();
        Assert.Equal((uid, 2, coins, teamUid), (
            journey.Profile.Uid, journey.Profile.Trophies, journey.Coins, journey.Profile.CurrentTeam?.TeamUid));

        SignOut(journey);
        journey.TapAndRestart("OkButton");
        AssertIsNewPlayer(journey, uid);
        // With a level won by the new player and a game on the account, the sign-in asks again,
        // hence the extra tap on `OkButton`.
        journey.WinLevels();
        journey.OpenSignIn(AccountType.Google);
        journey.Tap("Robin");
        journey.TapAndRestart("OkButton");
        Assert.Equal((uid, 2, coins), (journey.Profile.Uid, journey.Profile.Trophies, journey.Coins));

        // The wipe is repeated on the game that was linked, after which the account has to take
        // the next game just as readily.
        journey.OpenSettings();
        foreach (string tap in taps[..^1])
            journey.Tap(tap);

        journey.TapAndRestart(taps[^1]);
        AssertIsNewPlayer(journey, uid);
        journey.WinLevels();
        (uid, coins) = (journey.Profile.Uid, journey.Coins);
        journey.OpenSignIn(AccountType.Google);
        journey.Tap("Robin");
        journey.WaitUntil(() => journey.Resolve<IAccountManager>().IsAnyPlatformLoggedIn, "the next game is linked");
        // One level and the new user id: the account now holds the newest player and nothing of
        // the one before.
        Assert.Equal((uid, 1, coins), (journey.Profile.Uid, journey.Profile.Trophies, journey.Coins));
    }

    [Fact]
    public void A_clock_that_was_ahead_costs_nothing_when_signing_out()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 2 });
        journey.SignIn(AccountType.Google, "Robin");
        journey.WaitForSignIn();
        // The pause sends a save that is dated a day ahead, and then the clock goes back. The
        // level won afterwards is in a save that looks older than the one on the server, yet it is
        // the one to keep.
        journey.MoveClock(TimeSpan.FromDays(1));
        journey.Minimise(TimeSpan.FromSeconds(1));
        journey.Run(5);
        journey.MoveClock(TimeSpan.FromDays(-1));
        journey.WinLevels();
        long coins = journey.Coins;

        SignOut(journey);
        journey.TapAndRestart("OkButton");
        journey.WinLevels();
        journey.OpenSignIn(AccountType.Google);
        journey.Tap("Robin");
        journey.TapAndRestart("OkButton");

        // 2 levels from the start and the one won after the clock was set back; 2 would mean that
        // the save from ahead had won.
        Assert.Equal((3, coins), (journey.Profile.Trophies, journey.Coins));
    }

    [Fact]
    public void What_the_player_chooses_while_a_server_copy_waits_stays_chosen()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11 });
        UploadAndQuit(journey);
        journey.Start();
        string profileId = journey.WaitForSignIn();
        WaitForServerCopy(journey, profileId, away: TimeSpan.FromHours(1));

        // Name, avatar and team are chosen while the copy waits. The copy was made before them, so
        // they have to be carried over when it replaces the player.
        journey.Resolve<IAccountManager>().ChangeNameAndAvatar("avatar_lils", "Chosen name");
        string teamUid = journey.Server.Run(
            static world => world.Feature<Groups>().Create("founder", "Gulls", isOpen: true, new GroupSummary()).Id);
        journey.Resolve<ISocialManager>().JoinTeam(teamUid, callback: null);
        journey.WaitUntil(() => journey.Profile.CurrentTeam?.TeamUid == teamUid, "the player is in the team");
        journey.WinLevels();

        // The copy no longer waits, so the values below are those of the player after the change.
        Assert.False(journey.Resolve<IAccountManager>().RemoteProgressSelected);
        Assert.Equal(12, journey.Profile.Trophies);
        Assert.Equal(("Chosen name", "avatar_lils", teamUid), (
            journey.Profile.Name, journey.Profile.Avatar, journey.Profile.CurrentTeam?.TeamUid));
    }

    [Fact]
    public void A_level_that_is_loaded_again_stays_won()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 30 });
        // Level 12 is among the 30 that are won. Loading it must not leave a state behind that
        // counts as not won after the restart.
        journey.Resolve<LevelStarter>().PreloadLevel("level12");
        journey.Run(1);

        journey.Restart();

        Assert.Equal(30, journey.Profile.Trophies);
    }

    [Fact]
    public void A_new_player_without_lives_begins_on_the_map()
    {
        using var journey = new Journey();
        // Uses up the lives of a new player. With lives left the game would begin in the level,
        // but without any it has to stay on the map.
        for (int loss = 0; loss < 5; loss++)
            journey.Resolve<ILivesManager>().SpendLife(hidden: true);

        journey.Run(1);
        journey.Restart();

        Assert.Equal((ScreenType.EpisodeScreen, 0), (journey.Screen, journey.Resolve<ILivesManager>().NumberOfLives));
    }

    [Fact]
    public void Signing_out_wipes_nothing_if_the_upload_fails_and_restarts_even_if_the_next_login_fails()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 3 });
        journey.SignIn(AccountType.Google, "Robin");
        journey.WaitForSignIn();
        string uid = journey.Profile.Uid;
        // With no upload the server lacks the newest game, so signing out has to stop before it
        // deletes anything: login and save file are both still there.
        FailAlways(journey, Upload);

        SignOut(journey);
        journey.Tap("OkButton");
        journey.WaitFor(TextOf(journey, "LOGOUT_FAILED_TITLE"));
        Assert.True(journey.Resolve<IAccountManager>().IsAnyPlatformLoggedIn);
        Assert.True(File.Exists(LocalGameSave.GetFilename()));

        journey.Faults.Clear();
        // Now the upload works and the login of the next player fails. The former game has reached
        // the server by then, so the wipe and the restart go on.
        FailAlways(journey, "Authenticate");
        journey.Tap("OkButton");
        journey.Tap("LogoutButton");
        journey.TapAndRestart("OkButton");
        AssertIsNewPlayer(journey, uid);
        // The new player has not logged in, so this level has to come back from the local files.
        journey.WinLevels();
        journey.Restart();
        Assert.Equal(1, journey.Profile.Trophies);
    }

    [Fact]
    public void A_cancelled_sign_in_says_nothing_and_can_be_repeated()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 3 });
        journey.OpenSignIn(AccountType.Google);
        journey.Press(Key.Escape);

        // The button can be tapped straight after the dialog was closed; a message about the
        // cancelled sign-in would be in the way.
        journey.Tap("Google/LoginButton");
        journey.Type("LocalSignInDialog/NameField", "Robin");
        journey.Tap("CreateButton");

        // Signing out is offered to someone who is signed in, so this tap shows that the second
        // try worked.
        journey.Tap("LogoutButton");
        journey.WaitFor(TextOf(journey, "GENERIC_LOGOUT_CONFIRMATION"));
    }

    [Theory]
    [InlineData("Game")]
    [InlineData("preferences")]
    public void The_server_copy_returns_when_local_files_are_lost_and_the_next_save_holds_its_coins(string lostFiles)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11, Coins = 77 });
        // Costs a life, so the 4 lives at the end show that lives come with the copy as well.
        journey.LoseLevel();
        string uid = UploadAndQuit(journey);
        // Either the save or the preferences are lost. What remains does not fit together any
        // more, which causes the errors allowed below.
        foreach (string file in Directory.GetFiles(journey.DataFolder, lostFiles + "*"))
            File.Delete(file);

        journey.AllowError("Game.bin");
        journey.AllowError("HMAC mismatch");
        journey.AllowError("Trophies down to 0");
        journey.Start();
        journey.WaitUntil(() => journey.Resolve<IAccountManager>().RemoteProgressSelected, "the server's copy waits");
        // Starting the level brings in the copy. It is one of the first levels, which the copy has
        // won already, so the count is 11 and not 12.
        journey.WinLevels();
        journey.WaitUntil(() => journey.Game.IsFlowOver, "the map is at rest");
        journey.Run(1);
        // The message about a lost save must stay away, as the copy has made up for the loss.
        Assert.False(journey.Sees(TextOf(journey, "SAVE_LOST_TEXT")));
        journey.ClosePopups();

        Assert.Equal((uid, 11, 77), (journey.Profile.Uid, journey.Profile.Trophies, journey.Coins));
        Assert.Equal(4, journey.Resolve<ILivesManager>().NumberOfLives);
        // The item goes to the inventory of the player who came with the copy. The booster manager
        // sees its 15 minutes if it has changed over to that player too.
        journey.Player.Inventory.AddItem(InventoryItems.InfBomb, 15);
        Assert.Equal(15, journey.Resolve<IBoosterManager>().GetMinutesLeft(InventoryItems.InfBomb));
        Assert.Equal("level12", journey.Resolve<ILocationManager>().MainProgressionLocation.GetLastUnlockedLevel());
        // Offline, the restart has just the local files to read, so the copy must have been
        // written to them.
        journey.GoOffline();
        journey.Restart();
        Assert.Equal((11, 77), (journey.Profile.Trophies, journey.Coins));
    }

    [Fact]
    public void No_service_keeps_a_part_of_a_player_whom_a_server_copy_has_replaced()
    {
        // Gives requests under way time to end; a part that is still alive after that counts as
        // kept.
        const int mostSeconds = 60;
        using var journey = new Journey(new JourneyStart { LevelsWon = 60 });
        UploadAndQuit(journey);
        journey.Start();
        string profileId = journey.WaitForSignIn();
        // The second round replaces a player who came with a copy, and so covers what the services
        // set up during the first replacement.
        for (int copies = 1; copies <= 2; copies++)
        {
            journey.ClosePopups();
            WaitForServerCopy(journey, profileId, away: TimeSpan.FromSeconds(1));

            // The loaded level goes on with a state of the new player, but keeps the data that it was loaded with.
            List<(string Name, WeakReference Part)> former =
                PlayerParts.Of(journey).FindAll(static part => part.Name != "Player.LevelStates[]");
            journey.WinLevels();

            // Requests that are under way let go of the player when they end.
            for (int second = 0; second < mostSeconds && former.Exists(static part => part.Part.IsAlive); second++)
            {
                journey.Run(1);
                GC.Collect();
            }

            // The list holds weak references, so a part that is still alive is held by something
            // else. The names are compared to let a failure say which parts they are.
            Assert.Empty(former.Where(static part => part.Part.IsAlive).Select(static part => part.Name));
            // The level won in each round counts for the new player: 61 after the first copy and
            // 62 after the second.
            Assert.Equal(60 + copies, journey.Profile.Trophies);
        }
    }

    [Fact]
    public void A_server_copy_from_another_device_gets_what_was_bought_here()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11, Coins = 77 });
        UploadAndQuit(journey);
        journey.Start();
        string profileId = journey.WaitForSignIn();
        AppStore.Current.Checkout = null;
        BuyCoins();
        journey.WaitUntil(() => AppStore.Current.Pending.Count == 0, "the purchase is confirmed");
        // The level on the server is raised and its saved data left alone, which is enough for the
        // copy to count as further on.
        journey.Server.Run(world => world.Feature<Progress>().SaveOf(profileId).MaxLevel = 50);
        journey.Minimise(TimeSpan.FromSeconds(1));
        journey.WaitUntil(() => journey.Resolve<IAccountManager>().RemoteProgressSelected, "the server's copy waits");
        // The first purchase was confirmed before the copy came and this one falls while it waits;
        // both have to reach the player who comes with the copy.
        BuyCoins();

        journey.WinLevels();

        journey.WaitUntil(() => journey.Coins == 77 + 2000, "the copy has the coins of both purchases");
        journey.WaitUntil(() => AppStore.Current.Pending.Count == 0, "the second purchase is confirmed");
        // Each purchase is reported once, although its coins were carried over to another player.
        Assert.Equal(2, LocalAnalytics.Current.Attribution.Journal.Named("iap_result").Count);

        void BuyCoins()
        {
            long coins = journey.Coins;
            AppStore.Current.Purchase("com.kitewren.qp.regular.coins1");
            // Waits for this purchase alone, so that the next step does not begin before its coins
            // are there.
            journey.WaitUntil(() => journey.Coins == coins + 1000, "the coins are granted");
        }
    }

    [Fact]
    public void A_purchase_of_an_earlier_run_outlasts_a_server_copy_whenever_the_game_is_killed()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11, Coins = 77 });
        UploadAndQuit(journey);
        journey.Start();
        string profileId = journey.WaitForSignIn();
        AppStore.Current.Checkout = null;
        AppStore.Current.Purchase("com.kitewren.qp.regular.coins1");
        journey.WaitUntil(() => AppStore.Current.Pending.Count == 0, "the purchase is confirmed");
        journey.Server.Run(world => world.Feature<Progress>().SaveOf(profileId).MaxLevel = 50);

        // The number of frames between the change of player and the kill. A round begins with the
        // kill, so it checks what the round before has left: the one with 1 sees a kill 0 frames
        // after the change.
        foreach (int frames in (int[])[0, 1, 2, 3, 4, 8])
        {
            journey.Kill();
            journey.Start();
            journey.WaitForSignIn();
            // 77 coins and the 1000 that were bought. The frames are compared with themselves to
            // have a failure name the round.
            Assert.Equal((frames, 1077), (frames, journey.Coins));

            journey.Minimise(TimeSpan.FromSeconds(1));
            journey.WaitUntil(() => journey.Resolve<IAccountManager>().RemoteProgressSelected, "the server's copy waits");
            // Held to notice the moment when the copy puts another player in its place.
            IPlayer before = journey.Player;
            journey.ClosePopups();
            journey.Tap("LevelButton");
            journey.Tap("Play");
            // Steps one frame at a time, as the kill has to come an exact number of frames after
            // the change.
            while (journey.Player == before)
                journey.Stage.Step();

            journey.Stage.Step(frames);
        }
    }

    [Fact]
    public void The_scenes_go_on_from_where_the_server_copy_stands()
    {
        // With seven tasks of `airport` built, `task_8` is the one that finishes it and opens
        // `paris`. The local save is deleted below, so this progress can come from the server
        // alone.
        using var journey = new Journey(
            new JourneyStart { LevelsWon = 15, Stars = 1, Save = JourneyScenes.Built(("airport", 7)) });
        journey.LoseLevel();
        UploadAndQuit(journey);
        Array.ForEach(Directory.GetFiles(journey.DataFolder, "Game*"), File.Delete);
        journey.AllowError("Game.bin");
        journey.AllowError("Trophies down to 0");
        journey.Start();
        journey.WaitUntil(() => journey.Resolve<IAccountManager>().RemoteProgressSelected, "the server's copy waits");
        // Starting a level brings in the copy, and with it the scenes that the lost save had.
        journey.WinLevels();

        journey.OpenConstruction();
        journey.Tap("task_8");
        journey.WaitUntil(() => journey.Player.CurrentEpisodeScene == "paris", "the next scene opens");
    }

    [Fact]
    public void A_damaged_server_copy_leaves_the_local_game_playable()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11 });
        string profileId = journey.WaitForSignIn();
        journey.Server.Run(world =>
        {
            // Level 50 makes the copy look further on than the local 11, but its data cannot be
            // read as a game. That has to be found out before the local player is replaced.
            Progress.Save save = world.Feature<Progress>().SaveOf(profileId);
            (save.GameData, save.MaxLevel) = ("bm8gc2F2ZQ==", 50);
        });
        journey.AllowError("copy of the save is damaged");

        journey.Restart();
        journey.WaitForSignIn();
        journey.WinLevels();

        // The 11 local levels and the one won after the restart, so the local game was played on.
        Assert.Equal(12, journey.Profile.Trophies);
    }

    [Fact]
    public void A_pause_uploads_the_newest_save_once_and_drops_the_one_that_waited()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11 });
        journey.WaitForSignIn();
        // Brings about an upload first, so that the saves made next have to wait.
        journey.Minimise(TimeSpan.FromSeconds(1));
        var players = journey.Resolve<IPlayerManager>();
        for (int save = 0; save < 2; save++)
        {
            players.MarkDirty(force: true);
            journey.Run(1);
        }

        // Two saves have been made by now, and the next pause may send just one of them.
        int uploads = journey.Faults.CountOf(Upload);
        journey.Minimise(TimeSpan.FromSeconds(1));
        // Long enough for the save that was waiting to be sent after all, which would make the
        // count rise by 2.
        journey.Run(10);

        Assert.Equal(uploads + 1, journey.Faults.CountOf(Upload));
    }

    [Fact]
    public void Levels_won_offline_or_while_uploads_fail_are_uploaded_when_they_can_be()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11 });
        string profileId = journey.WaitForSignIn();
        journey.GoOffline();
        journey.WinLevels();
        journey.ClosePopups();
        // A minute passes offline, so the save has to outlast more than a short break.
        journey.Run(60);

        journey.GoOnline();
        journey.WaitUntil(
            () => journey.Server.Run(world => world.Feature<Progress>().SaveOf(profileId).MaxLevel) == 12, "the save is uploaded");

        FailAlways(journey, Upload);
        journey.WinLevels();
        journey.ClosePopups();
        // Failed calls are counted too. At least three more show that the game keeps trying, not
        // that one late upload has come.
        int uploads = journey.Faults.CountOf(Upload);
        journey.WaitUntil(() => journey.Faults.CountOf(Upload) > uploads + 2, "failed uploads are repeated");
        journey.Faults.Clear();
        // 11 levels from the start, one won offline and one won while uploads failed.
        journey.WaitUntil(
            () => journey.Server.Run(world => world.Feature<Progress>().SaveOf(profileId).MaxLevel) == 13, "the next save is uploaded");
    }

    [Fact]
    public void Uploads_go_on_after_one_whose_answer_could_not_be_applied()
    {
        const string failure = "A listener fails";
        using var journey = new Journey(new JourneyStart { LevelsWon = 11 });
        journey.WaitForSignIn();
        journey.AllowError(failure);
        // The exception strikes while the answer to an upload is being applied, after the server
        // has taken the save.
        journey.Resolve<IAccountManager>().TriviaChallengeUpdated += static _ => throw new InvalidOperationException(failure);
        // The second save is the real test: it would not be sent if the failure after the first
        // had left the game waiting for an upload to end.
        for (int save = 0; save < 2; save++)
        {
            int uploads = journey.Faults.CountOf(Upload);
            journey.Profile.IsDirty = true;
            journey.Resolve<IPlayerManager>().MarkDirty(force: true);
            journey.WaitUntil(() => journey.Faults.CountOf(Upload) > uploads, "the game is uploaded");
            journey.Run(2);
        }
    }

    [Fact]
    public void Deleting_the_account_changes_nothing_if_the_server_fails_and_leaves_nothing_if_it_works()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11 });
        // The upload makes sure that the server has a game to delete, which the last check needs.
        string uid = UploadAndQuit(journey);
        journey.Start();
        string profileId = journey.WaitForSignIn();
        // The server refuses, so the local game must still be complete afterwards: user id, levels
        // and save file.
        FailAlways(journey, "DeleteProgress");
        journey.AllowError("Account Deletion Failed!");

        journey.OpenSettings();
        journey.Tap("DeleteAccountButton");
        journey.Tap("YesButton");
        journey.KeepPicture("delete-account");
        journey.Tap("YesButton");
        journey.WaitFor(TextOf(journey, "ACCOUNT_UNCHANGED_TITLE"));
        journey.KeepPicture("account-unchanged");
        journey.Tap("OkButton");
        Assert.Equal((uid, 11), (journey.Profile.Uid, journey.Profile.Trophies));
        Assert.True(File.Exists(LocalGameSave.GetFilename()));

        journey.Faults.Clear();
        // The question is still open behind the message, so one more yes repeats the deletion.
        journey.TapAndRestart("YesButton");
        // Another restart, to see that nothing of the former player comes back from the disk.
        journey.Restart();

        AssertIsNewPlayer(journey, uid);
        // One profile is left in the database, that of the new player.
        Assert.Single(DbManager.LoadAll<ProfileDataModel>()!);
        Assert.Null(journey.Server.Run(world => world.Feature<Accounts>().Find(profileId)));
        Assert.Null(journey.Server.Run(world => world.Feature<Progress>().SaveOf(profileId).GameData));
    }

    [Fact]
    public void The_settings_change_the_language_and_reset_the_progress()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11 });
        string uid = journey.Profile.Uid;
        journey.OpenSettings();
        // No address is set yet, so the button is missing; it appears once the links below are
        // filled in.
        Assert.False(journey.Sees("PrivacyButton"));
        journey.Tap("LanguageButton");
        journey.KeepPicture("languages");
        journey.TapAndRestart("Français");
        journey.OpenSettings();
        journey.Tap("LanguageButton");
        journey.TapAndRestart("Deutsch");
        // One more restart shows that the language was stored; the German text further down
        // depends on it.
        journey.Restart();
        journey.WaitForSignIn();

        journey.OpenSettings();
        // The first reset is refused and must leave the player in place; the second one goes
        // through.
        journey.Faults.Once(Fault.Refused(Reason.NotAllowed), "ResetProgress");
        journey.AllowError("BC Manager failed");
        journey.Tap("ResetAccountButton");
        journey.Tap("OkButton");
        journey.WaitFor(TextOf(journey, "ACCOUNT_UNCHANGED_TITLE"));
        journey.Tap("OkButton");
        journey.Tap("SettingsModal/CloseButton");

        // Set while the dialog is closed, so that it finds the addresses when it is opened again.
        SocialLinks.PrivacyPolicyUrl = SocialLinks.GameCommunityPageUrl = SocialLinks.GameInstagramUrl = "https://example.com";
        journey.OpenSettings();
        journey.WaitFor("Datenschutz");
        journey.KeepPicture("settings-with-links");
        journey.Tap("ResetAccountButton");
        journey.TapAndRestart("OkButton");

        AssertIsNewPlayer(journey, uid);
    }

    private static string TextOf(Journey journey, string id) => journey.Resolve<ILocalizationManager>().getLocalizedText(id);

    private static void FailAlways(Journey journey, string call)
    {
        // Both messages can follow from a failed call to the server, so they are allowed before
        // the fault begins.
        journey.AllowError("BC Manager failed");
        journey.AllowError("Failed to fetch braincloud properties");
        journey.Faults.Always(Fault.Http500, call);
    }

    /// <summary>Ends at the question whether to sign out.</summary>
    private static void SignOut(Journey journey)
    {
        journey.OpenSettings();
        journey.Tap("SaveProgressButton");
        journey.KeepPicture("save-progress");
        journey.Tap("LogoutButton");
    }

    /// <summary>Describes the game that was uploaded last of all that have reached level 60.</summary>
    private static string DescribeUploadedGame(Journey journey)
    {
        // `Single` throws unless just one account has such a game, so a test with two players at
        // level 60 or more cannot use this.
        string data = journey.Server.Run(static world => world.Feature<Accounts>().All
            .Select(account => world.Feature<Progress>().SaveOf(account.Id)).Single(static save => save.MaxLevel >= 60).GameData!);
        // The upload is Base64 over compressed data. Unpacked, it has the same form as the local
        // save file, so both can be described and compared.
        return DescribeGame(SaveCompression.Decompress(Convert.FromBase64String(data)));
    }

    /// <summary>Lists everything in a saved game, except for the time of the save.</summary>
    private static string DescribeGame(byte[] save)
    {
        var player = new GameSerializer().Decode<PBPlayer>(save);
        // The same game is saved at different times, and without this two equal games would
        // differ.
        player.SaveTime = 0;
        return JsonSerializer.Serialize(player, s_wholeGame);
    }

    /// <summary>Lets the server's copy win once, as if another device had been further on.</summary>
    private static void WaitForServerCopy(Journey journey, string profileId, TimeSpan away)
    {
        // 90 is more than the tests reach, so the server's copy is chosen. Its saved data stays as
        // it was, so what comes is the game that was uploaded last.
        journey.Server.Run(world => world.Feature<Progress>().SaveOf(profileId).MaxLevel = 90);
        journey.Minimise(away);
        journey.WaitUntil(() => journey.Resolve<IAccountManager>().RemoteProgressSelected, "the server's copy waits");
        // Taken back at once, or the copy would be chosen again at a later look.
        journey.Server.Run(world => world.Feature<Progress>().SaveOf(profileId).MaxLevel = 0);
    }

    /// <summary>Returns the user id.</summary>
    private static string UploadAndQuit(Journey journey)
    {
        string profileId = journey.WaitForSignIn();
        // Noted before the game quits, as there is no profile to ask afterwards.
        string uid = journey.Profile.Uid;
        // The pause sends the save. Quitting before it has arrived could leave the server without
        // a game.
        journey.Minimise(TimeSpan.FromSeconds(1));
        // Waits for a level above 0, so the player must have won at least one.
        journey.WaitUntil(
            () => journey.Server.Run(world => world.Feature<Progress>().SaveOf(profileId).MaxLevel) > 0, "the save is uploaded");
        journey.Quit();
        return uid;
    }

    private static void AssertIsNewPlayer(Journey journey, string formerUid)
    {
        // A new player has another user id, no trophies and 1000 coins, and begins in the first
        // level instead of on the map.
        Assert.NotEqual(formerUid, journey.Profile.Uid);
        Assert.Equal((ScreenType.LevelScreen, 0, 1000), (journey.Screen, journey.Profile.Trophies, journey.Coins));
    }
}
