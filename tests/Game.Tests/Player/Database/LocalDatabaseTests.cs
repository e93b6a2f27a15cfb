using System.Security.Cryptography;
using System.Text;
using Engine.Storage;
using Engine.Testing;
using Tilewind.Backend.Records.Leaderboards;
using Tilewind.Backend.Records.Players;
using Tilewind.Backend.Records.Teams;
using Tilewind.Formats.Messages.Database;
using Tilewind.Formats.Tables.Values;
using Tilewind.Formats.Wire;
using Tilewind.Player.Database;
using Tilewind.Player.Database.Records;

namespace Tilewind.Tests.Player.Database;

public sealed class LocalDatabaseTests : IDisposable
{
    private readonly TestStage _stage = new();

    private static string FilePath => Path.Combine(GameFolders.Data, LocalDatabase.FileName);

    private static string KeyPath => Path.Combine(GameFolders.Data, LocalDatabase.KeyFileName);

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Values_come_back_exactly_with_null_apart_from_empty_and_zero()
    {
        DbManager.SaveData(new ProfileDataModel("me", "") { FirstTryWins = 0, InstallDate = 0.1, DetailedAnalyticsState = 2 });
        DbManager.SaveData(Product("coins", 79228162514264.337593543950335m));
        BCPlayerLeaderboardData board = Board("PlayersWorld", 7);
        board.Leaderboard[0].SummaryFriendData = new BCSummaryFriendData { Country = null, HelpCount = 0 };
        board.PayoutRules.Add(new BCPayoutRule { Reward = new BCRewards(new() { ["regular"] = 50 }) });
        DbManager.SaveData(board);

        LocalDatabase reopened = Reopen();

        Assert.Equivalent(DbManager.LoadData<ProfileDataModel>(), reopened.All<ProfileDataModel>().Single(), strict: true);
        Assert.Equal(79228162514264.337593543950335m, reopened.Find<ProductDataModel>("coins")!.LocalizedPrice);
        Assert.Equal(board, reopened.Find<BCPlayerLeaderboardData>("PlayersWorld"));
        Assert.Empty(_stage.Errors);
    }

    [Fact]
    public void A_loaded_record_follows_when_its_key_is_saved_again_and_is_invalid_once_deleted()
    {
        DbManager.SaveData(Board("PlayersWeekly", 1));
        BCPlayerLeaderboardData loaded = DbManager.LoadDataById<BCPlayerLeaderboardData>("PlayersWeekly")!;
        BCPlayerLeaderboardData newer = Board("PlayersWeekly", 2);

        DbManager.SaveData(newer);
        DbManager.UpdateDataById<BCPlayerLeaderboardData>("PlayersWeekly", static board => board.PeriodNotFound = true);

        Assert.All(
            [loaded, newer], static board => Assert.Equal((2, true), (board.Leaderboard.Single().Score, board.PeriodNotFound)));
        Assert.Single(DbManager.LoadAll<BCPlayerLeaderboardData>()!);
        DbManager.DeleteDataById<BCPlayerLeaderboardData>("PlayersWeekly");
        Assert.False(DbManager.Database.IsValid(loaded));
        Assert.Empty(Reopen().All<BCPlayerLeaderboardData>());
    }

    [Fact]
    public void A_large_record_is_stored_as_it_was_added_and_follows_like_any_other()
    {
        BCPlayerLeaderboardData first = Board("PlayersWorld", 1);
        BCPlayerLeaderboardData second = Board("PlayersWorld", 2);
        DbManager.Database.AddLarge(first);
        DbManager.Database.AddLarge(second);
        DbManager.Database.AddLarge(Board("PlayersCountry", 3));
        DbManager.UpdateDataById<BCPlayerLeaderboardData>("PlayersWorld", static board => board.PeriodNotFound = true);

        LocalDatabase reopened = Reopen();

        Assert.Equal((2, true), (first.Leaderboard.Single().Score, first.PeriodNotFound));
        Assert.Equal(second, reopened.Find<BCPlayerLeaderboardData>("PlayersWorld"));
        Assert.Equal(3, reopened.Find<BCPlayerLeaderboardData>("PlayersCountry")!.Leaderboard.Single().Score);
    }

    [Fact]
    public void A_failing_write_leaves_nothing_behind()
    {
        var profile = new ProfileDataModel("me", "Before");
        DbManager.SaveData(profile);

        DbManager.UpdateData<ProfileDataModel>(static record =>
        {
            record.DisplayName = "After";
            record.TeamDataModel!.Members.Add(new TeamMemberDataModel());
            throw new InvalidOperationException("half-way");
        });
        DbManager.SaveAll([Product("coins", 1), new ProductDataModel()]);

        Assert.Equal(("Before", 0), (profile.DisplayName, profile.TeamDataModel!.Members.Count));
        Assert.Empty(DbManager.LoadAll<ProductDataModel>()!);
        Assert.Collection(
            _stage.Errors,
            static error => Assert.Contains("Error updating data: half-way", error),
            static error => Assert.Contains("Error saving data: ", error));
    }

    [Fact]
    public void Tokens_are_encrypted_and_read_as_null_without_their_key()
    {
        DbManager.SaveData(new ProfileDataModel("me", "Kim") { AppleId = "secret-apple", GoogleId = "secret-google" });
        DbManager.SaveData(new ZendeskAuthenticationDataModel { JwtToken = "secret-help" });

        Assert.Equal("secret-help", Reopen().All<ZendeskAuthenticationDataModel>().Single().JwtToken);
        Assert.DoesNotContain("secret-", Encoding.Latin1.GetString(File.ReadAllBytes(FilePath)));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(KeyPath));

        File.Delete(KeyPath);
        ProfileDataModel profile = Reopen().All<ProfileDataModel>().Single();
        Assert.Equal(("Kim", null, null), (profile.DisplayName, profile.AppleId, profile.GoogleId));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(200)]
    public void A_file_that_was_cut_off_is_set_aside_and_a_new_one_begins(int length)
    {
        DbManager.SaveData(new ProfileDataModel("me", "Kim"));
        DbManager.Flush();
        File.WriteAllBytes(FilePath, File.ReadAllBytes(FilePath)[..length]);

        LocalDatabase database = Reopen();
        database.Add([new ProfileDataModel("me", "Again")]);
        database.Flush();

        Assert.Equal("Again", Reopen().All<ProfileDataModel>().Single().DisplayName);
        Assert.Equal(length, new FileInfo(FilePath + ".damaged").Length);
    }

    [Fact]
    public void A_damaged_file_is_replaced_by_the_backup_of_the_last_start()
    {
        DbManager.SaveData(new ProfileDataModel("me", "Kim"));
        Reopen();
        File.WriteAllText(FilePath, "rubbish");

        Assert.Equal("Kim", Reopen().All<ProfileDataModel>().Single().DisplayName);
    }

    [Fact]
    public void The_backup_does_not_bring_back_what_was_removed()
    {
        DbManager.SaveData(new ProfileDataModel("me", "Kim"));
        LocalDatabase database = Reopen();
        database.RemoveAll();
        database.Flush();
        File.WriteAllText(FilePath, "rubbish");

        Assert.Empty(Reopen().All<ProfileDataModel>());
    }

    [Fact]
    public void A_file_of_a_newer_version_is_left_alone_and_every_load_fails()
    {
        WriteFile(16);
        byte[] before = File.ReadAllBytes(FilePath);

        DbManager.SaveData(Product("coins", 1));

        Assert.Null(DbManager.LoadAll<ProductDataModel>());
        Assert.Equal(before, File.ReadAllBytes(FilePath));
    }

    [Theory]
    [InlineData(3, 0, 2)]
    [InlineData(4, null, 0)]
    public void Team_events_of_files_before_version_4_get_a_score(int version, int? scoreForNone, int errorCount)
    {
        WriteFile(
            version,
            new StoredValue { Name = "TeamScore", Kind = StoredValueKind.Integer, Integer = 120 },
            new StoredValue { Name = "TeamScore" },
            new StoredValue { Name = "Score", Kind = StoredValueKind.Integer, Integer = 9 },
            new StoredValue { Name = "TeamScore", Kind = StoredValueKind.Text, Text = "45" });

        Assert.Equal(
            [120, scoreForNone, null, null], DbManager.LoadAll<BCTeamEventData>()!.Select(static team => team.TeamScore));
        Assert.Equal([120, scoreForNone, null, null], Reopen().All<BCTeamEventData>().Select(static team => team.TeamScore));
        Assert.Equal(errorCount, _stage.Errors.Count);
    }

    private static LocalDatabase Reopen()
    {
        DbManager.Flush();
        return new LocalDatabase(GameFolders.Data);
    }

    private static ProductDataModel Product(string id, decimal price) =>
        new("$1", "Title", "Text", "USD", price, id, id, IapProductType.Subscription, enabled: true);

    private static BCPlayerLeaderboardData Board(string category, int score) =>
        new() { Category = category, Leaderboard = { new BCPlayerLeaderboardEntry { Name = "Kim", Score = score } } };

    /// <summary>Writes a file with one team event for each of the given fields.</summary>
    private static void WriteFile(int version, params StoredValue[] fields)
    {
        byte[] bytes = Proto.Serialize(new StoredDatabase { SchemaVersion = version, Records = [.. fields.Select(TeamEvent)] });
        File.WriteAllBytes(FilePath, [.. bytes, .. SHA256.HashData(bytes)]);

        static StoredRecord TeamEvent(StoredValue field, int index)
        {
            var uid = new StoredValue { Name = "EventUid", Kind = StoredValueKind.Text, Text = $"event{index}" };
            byte[] content = Proto.Serialize(new StoredValue { Kind = StoredValueKind.Record, Items = [uid, field] });
            return new StoredRecord { TypeName = "BCTeamEventData", Key = uid.Text, Content = content };
        }
    }
}
