/*
 * Drives the server with the requests of two signed-in players, Ada and Bob, and checks the
 * replies, the state in memory and the files on disk. Saves are told apart by their save time
 * alone: SaveAt turns a time into the encoded text, and the same time gives the same text. CodeOf
 * reads the reason code of a reply and is null when there is none, which the tests take as
 * acceptance. Reopen starts another server on the same folder to show what would survive a
 * restart.
 */
using System.IO.Compression;
using System.Text.Json.Nodes;
using Engine.Storage;
using Engine.Testing;
using Tilewind.Content;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Wire;
using Tilewind.LocalServer;
using Tilewind.LocalServer.Features;
using Tilewind.LocalServer.Hosting;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.Tests.Backend;

public sealed class StandInServerTests : IDisposable
{
    /// <summary>
    /// Field initializers run in the order of the text, so the stage has to stay above the server
    /// that is installed after it.
    /// </summary>
    private readonly TestStage _stage = new();
    private readonly StandInServer _server = StandInHost.Install()!;
    private readonly OtherPlayer _ada;
    private readonly OtherPlayer _bob;

    public StandInServerTests()
    {
        // Both ids contain the text user-id, which the test on leaked ids searches for in replies
        // and in the state file.
        _ada = new OtherPlayer(_stage, "ada-user-id");
        _bob = new OtherPlayer(_stage, "bob-user-id");
        _ada.SignIn(new { uid = _ada.UserId, name = "Ada" });
        _bob.SignIn(new { uid = _bob.UserId, name = "Bob" });
    }

    private static string Folder => Path.Combine(GameFolders.Data, StandInHost.FolderName);

    private static string StateFile => Path.Combine(Folder, ServerState.FileName);

    /// <summary>
    /// The stored save is at level 10. A device at level 9 is behind and gets the copy; at 10 or 11
    /// it keeps its own. With Bob's uid the sign-in is a switch of player, so the copy is sent even
    /// to level 11.
    /// </summary>
    [Theory]
    [InlineData(9, "ada-user-id", true)]
    [InlineData(10, "ada-user-id", false)]
    [InlineData(11, "ada-user-id", false)]
    [InlineData(11, "bob-user-id", true)]
    public void A_sign_in_gets_the_stored_save_only_when_it_is_ahead_or_for_a_switch(int maxLevel, string uid, bool getsCopy)
    {
        Upload(maxLevel: 10, saveTime: 100);

        JsonNode data = _ada.SignIn(new { uid, name = "Sent" }, maxLevel)["data"]!;

        Assert.Equal(getsCopy ? SaveAt(100) : null, (string?)data["GameData"]);
        // On a switch the name that was sent belongs to the other player, so the stored Ada stays.
        Assert.Equal(uid == _ada.UserId ? "Sent" : "Ada", (string?)data["playerName"]);
    }

    /// <summary>
    /// The level decides, not the save time. An upload at level 9 loses to the stored level 10 even
    /// with the later time 101, while one at level 10 is kept even with the earlier time 99.
    /// </summary>
    [Theory]
    [InlineData(11, 101, 101, false)]
    [InlineData(10, 100.5, 100.5, false)]
    [InlineData(9, 101, 100, true)]
    [InlineData(9, 99, 100, true)]
    [InlineData(10, 99, 99, false)]
    public void An_upload_is_kept_unless_it_is_behind_even_if_the_clock_was_set_back(int maxLevel, double saveTime, double keptTime, bool getsCopy)
    {
        Upload(maxLevel: 10, saveTime: 100);

        JsonNode answer = Upload(maxLevel, saveTime);

        // A refused upload is answered with the stored save, so that the device can catch up; a
        // kept one gets no save back.
        Assert.Equal(getsCopy ? SaveAt(100) : null, (string?)answer["SaveGame"]?["GameData"]);
        Assert.Equal(SaveAt(keptTime), StoredSave(_server));
        Assert.Null(answer["UpdateProfile"]);
    }

    [Fact]
    public void An_upload_that_a_later_one_has_overtaken_is_dropped()
    {
        Upload(maxLevel: 10, saveTime: 100);
        // The highest possible packet id makes the next upload look older than one already
        // handled.
        _server.Run(world => world.Feature<Sessions>().Find(_ada.Client.SessionID)!.SavePacketId = long.MaxValue);

        // A refused level 9 would have brought the stored save back. The null shows that the
        // upload was dropped before any comparison.
        Assert.Null(Upload(maxLevel: 9, saveTime: 101)["SaveGame"]);

        Assert.Equal(SaveAt(100), StoredSave(_server));
    }

    [Fact]
    public void A_rename_leaves_the_save_alone_and_no_generated_name_undoes_it()
    {
        Upload(maxLevel: 10, saveTime: 100);

        // This upload has level 0 and no game data, so treating it as a save would either
        // overwrite the stored one or send it back. The later sign-in carries another name without
        // the override flag, and must not replace the chosen one.
        JsonNode answer = _ada.Script("/progress/SaveProgress", new
        {
            Progress = new { PlayerProgress = new { MaxLevel = 0 } },
            Profile = new { name = "Chosen", avatar = "avatar_toad", is_display_name_overridden = true },
        });
        JsonNode data = _ada.SignIn(new { name = "SunnyOtter", avatar = "avatar_lils" }, maxLevel: 10)["data"]!;

        Assert.NotNull(answer["UpdateProfile"]!["TriviaChallenge"]);
        Assert.Null(answer["SaveGame"]);
        Assert.Equal(SaveAt(100), StoredSave(_server));
        Assert.Equal(("Chosen", "avatar_toad"), ((string?)data["playerName"], (string?)data["pictureUrl"]));
    }

    [Fact]
    public void Neither_other_players_nor_the_state_file_learn_a_user_id_or_a_token()
    {
        _ada.SignIn(new { uid = _ada.UserId, google_id = "top-secret", apple_id = "top-secret", provided_email = "a@b.c" });
        string groupId = _ada.CreateGroup("Gulls");

        // Bob has not joined the group, so this is what an outsider can read: the profile id, but
        // neither user id nor e-mail address.
        string seenByBob = _bob.Call("group", "ReadGroup", new { groupId }).ToJsonString();

        Assert.Contains(_ada.ProfileId, seenByBob);
        Assert.DoesNotMatch("user-id|a@b", seenByBob);
        Assert.DoesNotMatch("user-id|top-secret|\"password\"", File.ReadAllText(StateFile));
    }

    [Fact]
    public void Password_session_membership_and_role_are_checked()
    {
        string groupId = _ada.CreateGroup("Gulls");
        string messageId = (string)_ada.Say(groupId, "mine")["data"]!["msgId"]!;
        // The same deletion is tried twice: refused while Bob is a plain member, accepted once he
        // is an admin. The steps below therefore depend on their order.
        object deletion = new { channelId = ":gr:" + groupId, messageId, version = -1 };

        // A second player object with Ada's user id acts as another device that does not know her
        // password, while eve has never signed in and so has no session at all.
        Assert.Equal(Reason.WrongPassword, CodeOf(new OtherPlayer(_stage, _ada.UserId).SignIn(password: "guess")));
        Assert.Equal(Reason.NoSession, CodeOf(new OtherPlayer(_stage, "eve").Call("time", "ReadServerTime")));
        Assert.Equal(Reason.NotAMember, CodeOf(_bob.Say(groupId, "hello")));
        _bob.Call("group", "JoinGroup", new { groupId });
        Assert.Equal(Reason.NotAllowed, CodeOf(_bob.Call("chat", "DeleteChatMessage", deletion)));
        Assert.Equal(Reason.NotAllowed, CodeOf(SetRole(_bob, _bob, "ADMIN")));
        Assert.Null(CodeOf(SetRole(_ada, _bob, "ADMIN")));
        // Being an admin is not enough to change the role of the owner.
        Assert.Equal(Reason.NotAllowed, CodeOf(SetRole(_bob, _ada, "MEMBER")));
        Assert.Null(CodeOf(_bob.Call("chat", "DeleteChatMessage", deletion)));
        Assert.Equal(Reason.UnknownCall, CodeOf(_bob.Script("/nothing/AtAll")));

        JsonNode SetRole(OtherPlayer by, OtherPlayer of, string role) =>
            by.Call("group", "UpdateGroupMember", new { groupId, profileId = of.ProfileId, role });
    }

    [Fact]
    public void Deleting_an_account_wipes_its_state_and_hands_its_team_on()
    {
        string groupId = _ada.CreateGroup("Gulls");
        _bob.Call("group", "JoinGroup", new { groupId });
        Upload(maxLevel: 10, saveTime: 100);

        _ada.Script("DeleteProgress");

        // The old session is reported as expired, which differs from never having had one.
        Assert.Equal(Reason.SessionExpired, CodeOf(_ada.Call("time", "ReadServerTime")));
        Assert.Null(StoredSave(_server));
        JsonNode members = _bob.Call("group", "ReadGroup", new { groupId })["data"]!["groupMembers"]!;
        // Bob is the only member left, so the ownership passes to him.
        Assert.Equal("OWNER", (string?)members[_bob.ProfileId]!["role"]);
        // The same user id starts over as a new player.
        Assert.Equal("true", (string?)_ada.SignIn()["data"]!["newUser"]);
    }

    [Fact]
    public void A_read_writes_nothing_and_a_refused_write_follows_when_the_disk_allows()
    {
        Upload(maxLevel: 10, saveTime: 100);

        // A folder in the place of the draft makes every write fail.
        Directory.CreateDirectory(StateFile + ".new");

        // With the draft blocked, any write during these two reads would set IsFailing.
        Assert.Null(CodeOf(_ada.Call("entity", "GetEntitiesByType", new { entityType = "Gift" })));
        Assert.Null(CodeOf(_ada.Script("/configs/LoadConfigs")));
        Assert.False(LastingFiles.IsFailing);

        byte[] before = File.ReadAllBytes(StateFile);
        // The upload is accepted although the disk refuses it: the new save lives in memory, and
        // the state file keeps its old bytes.
        Assert.Null(CodeOf(Upload(maxLevel: 11, saveTime: 101)));
        Assert.True(LastingFiles.IsFailing);
        Assert.Equal(SaveAt(101), StoredSave(_server));
        Assert.Equal(before, File.ReadAllBytes(StateFile));

        Directory.Delete(StateFile + ".new");
        // Retry writes what was held back, without another request from the player.
        LastingFiles.Retry();
        Assert.False(LastingFiles.IsFailing);
        Assert.NotEqual(before, File.ReadAllBytes(StateFile));
    }

    [Fact]
    public void A_save_is_still_there_when_the_server_is_killed_at_any_byte_of_the_next_write()
    {
        // Two real uploads supply the bytes of the state before and after a write; the reopening
        // below proves that the second state is readable when it is complete.
        Upload(maxLevel: 10, saveTime: 100);
        byte[] before = File.ReadAllBytes(StateFile);
        Upload(maxLevel: 11, saveTime: 101);
        byte[] after = File.ReadAllBytes(StateFile);
        Assert.Equal(SaveAt(101), StoredSave(Reopen()));

        File.WriteAllBytes(StateFile, before);
        // Each pass leaves the old state file in place beside a draft cut off after some bytes, in
        // steps of 13, as if the server had died while writing. The draft must be ignored at each
        // of these lengths.
        for (int written = 0; written <= after.Length; written += 13)
        {
            File.WriteAllBytes(StateFile + ".new", after[..written]);
            Assert.Equal(SaveAt(100), StoredSave(Reopen()));
        }
    }

    /// <summary>
    /// Null stands for a missing file, and the other case for JSON that breaks off in the middle.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("{ \"sav")]
    public void A_missing_or_damaged_state_is_replaced_by_the_backup_until_the_player_deletes_it(string? content)
    {
        Upload(maxLevel: 10, saveTime: 100);
        Assert.Equal(SaveAt(100), StoredSave(Reopen()));
        Damage();
        Assert.Equal(SaveAt(100), StoredSave(Reopen()));

        _ada.Script("DeleteProgress");
        // The deletion has to reach the backup as well, or damaging the state would bring the
        // deleted save back.
        Damage();
        Assert.Null(StoredSave(Reopen()));

        void Damage()
        {
            File.Delete(StateFile);
            if (content is not null)
                File.WriteAllText(StateFile, content);
        }
    }

    [Fact]
    public void An_upload_name_never_becomes_a_path()
    {
        object file = new { cloudPath = "../..", cloudFilename = "../state.json", size = 1, shareable = true };
        string uploadId = (string)_ada.Call("file", "PrepareUpload", file)["data"]!["fileDetails"]!["uploadId"]!;

        // The upload id is valid but was issued to Ada, so for Bob it does not exist.
        Assert.Equal(Reason.MissingRecord, CodeOf(_bob.Call("file", "Upload", new { uploadId, content = new byte[1] })));
        Assert.Null(CodeOf(_ada.Call("file", "Upload", new { uploadId, content = new byte[1] })));

        // The search covers the whole data folder, but names are taken relative to the server's
        // own folder. A file that escaped would begin with two dots and fail the anchored pattern.
        Assert.All(
            Directory.GetFiles(GameFolders.Data, "*", SearchOption.AllDirectories),
            static path => Assert.Matches(@"^(state\.json|file-[0-9a-f]+)$", Path.GetRelativePath(Folder, path)));
        Assert.Empty(_server.Answer(new ServerRequest("GET", "files/../state.json", [])).Body);
    }

    [Theory]
    [InlineData(1985)]
    [InlineData(2026)]
    [InlineData(2090)]
    public void Computer_players_keep_a_human_pace_and_never_fall_back(int year)
    {
        const double hour = 3600;
        double start = new DateTimeOffset(year, 3, 1, 0, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();
        var population = new Population(seed: 5);
        List<ComputerPlayer> players = [.. population.Pick("board", 100)];

        Assert.All(players, player =>
        {
            Assert.Matches(".{6}b.-.{2}b.-.b.-.b.-.{10}b.", player.Id);
            // The id alone is enough to find an equal player again.
            Assert.Equal(player, population.Find(player.Id));
            Assert.Contains(player.Avatar, GenericResourceProvider.DefaultAvatars);
            // Using the later level as the upper bound checks two things at once: levels start at
            // 1 or higher, and they do not drop over 9000 hours, which is 375 days.
            Assert.InRange(player.Level(start, levelCount: 70), 1, player.Level(start + (9000 * hour), levelCount: 70));
            Assert.InRange(player.Level(start + (9000 * hour), levelCount: 70), 1, 70);
            // Wins since the start are sampled for 60 hours in a row. Sorting must change nothing,
            // so the count never goes down.
            int[] scores = [.. Enumerable.Range(0, 60).Select(hours => player.Wins(start, start + (hours * hour)))];
            Assert.Equal(scores.Order(), scores);
        });
        // The wins of one week divided by 7 give wins per day; the average of the 100 players has
        // to lie between 3 and 5.5.
        Assert.InRange(players.Average(player => player.Wins(start, start + (7 * 24 * hour))) / 7, 3, 5.5);
        Assert.Null(population.Find(_ada.ProfileId));
    }

    public void Dispose() => _stage.Dispose();

    private static int? CodeOf(JsonNode reply) => (int?)reply["reason_code"];

    private static string SaveAt(double saveTime)
    {
        // The inner using closes the deflater before the bytes are read, because its last block is
        // written only then. ToArray still works on the memory stream that this closes.
        using var deflated = new MemoryStream();
        using (var deflater = new DeflateStream(deflated, CompressionMode.Compress))
            deflater.Write(Proto.Serialize(new PBPlayer { SaveTime = saveTime }));

        return Convert.ToBase64String(deflated.ToArray());
    }

    /// <summary>
    /// The upload is always Ada's. The level travels beside the save and not inside it, so a test
    /// can vary level and save time independently.
    /// </summary>
    private JsonNode Upload(int maxLevel, double saveTime) => _ada.Script(
        "/progress/SaveProgress", new { Progress = new { PlayerProgress = new { maxLevel }, GameData = SaveAt(saveTime) } });

    /// <summary>
    /// The new server shares nothing with the first but the folder and the clock, so a save found
    /// in it must have come from disk.
    /// </summary>
    private StandInServer Reopen() => StandInHost.Create(StandInHost.Address, Folder, _stage.Clock);

    private string? StoredSave(StandInServer server) =>
        server.Run(world => world.Feature<Progress>().SaveOf(_ada.ProfileId).GameData);
}
