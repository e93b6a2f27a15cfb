using Engine.Storage;
using Engine.Testing;
using Tilewind.App.Platform;
using Tilewind.Content;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Player;

namespace Tilewind.Tests.Player;

public sealed class AccountManagerTests : IDisposable
{
    private readonly TestStage _stage = new();

    private static string LegacyPath => Path.Combine(GameFolders.Data, "facebook.json");

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_legacy_profile_file_is_imported_once()
    {
        File.WriteAllText(LegacyPath, """
            { "display_name": "Kim", "new_trophies": "35", "last_unlocked_location_id": "None", "last_action_time": -86.9,
              "install_date": null, "challenges_enabled": 1, "current_team": "{\"TeamUid\":\"t\",\"Members\":[{\"Uid\":\"a\"}]}" }
            """);

        using var run = new PlayerRun(_stage);

        Profile profile = run.Accounts.Profile;
        Assert.Equal((MultiDevice.GetUserId(), "Kim", 35), (profile.Uid, profile.Name, profile.Trophies));
        Assert.Equal(
            ("airport", -86, true), (profile.LastUnlockedLocationId, profile.LastActiveTimeStamp, profile.ChallengesEnabled));
        Assert.Equal("a", profile.CurrentTeam!.Members!.Single().Uid);
        Assert.False(File.Exists(LegacyPath));
        Assert.Empty(_stage.Errors);
    }

    [Theory]
    [InlineData("""{ "google_id": "secret", "help_count": "secret" }""")]
    [InlineData("""{ "google_id": "secret", "current_team": "secret" }""")]
    [InlineData("""{ "google_id": "secret" """)]
    [InlineData("""[ "secret" ]""")]
    public void An_unreadable_legacy_file_gives_a_fresh_profile_and_is_not_quoted_in_the_log(string content)
    {
        File.WriteAllText(LegacyPath, content);

        using var run = new PlayerRun(_stage);

        Assert.Equal("SunnyOtter", run.Accounts.Profile.Name);
        Assert.Contains(run.Accounts.Profile.Avatar, GenericResourceProvider.DefaultAvatars);
        Assert.DoesNotContain("secret", Assert.Single(_stage.Errors));
        Assert.False(File.Exists(LegacyPath));
    }

    [Theory]
    [InlineData("a", "Old", true, "a", "")]
    [InlineData("a", "Renamed", true, "a", "TeamDataChanged")]
    [InlineData("a", "Old", false, null, "TeamChanged")]
    [InlineData("b", "Other", false, "b", "TeamChanged")]
    public void New_team_data_refreshes_replaces_or_ends_the_membership(
        string uid, string name, bool listsPlayer, string? teamAfter, string raised)
    {
        using var run = new PlayerRun(_stage);
        AccountManager account = run.Accounts;
        List<TeamMemberData> members = [new() { Uid = account.Profile.Uid }];
        account.SetTeamData(new TeamData { TeamUid = "a", Name = "Old", JoinedAt = 7, Members = members }, false);
        string events = "";
        account.TeamChanged += () => events += "TeamChanged";
        account.TeamDataChanged += () => events += "TeamDataChanged";

        account.SetTeamData(new TeamData { TeamUid = uid, Name = name, Members = listsPlayer ? members : [] }, false);

        Assert.Equal((teamAfter, raised), (account.Profile.CurrentTeam?.TeamUid, events));
        Assert.Equal(teamAfter is null ? null : 7, account.Profile.CurrentTeam?.JoinedAt);
        Assert.Equal(teamAfter == "a" ? null : "a", account.LocalPlayer!.TeamDataCacheProxy.GetPrevTeamData()?.LastTeamUid);
    }
}
