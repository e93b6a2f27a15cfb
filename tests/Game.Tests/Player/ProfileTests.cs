/*
 * Checks how a profile takes in data from the player, from sign-in platforms and from the backend,
 * and what it sends back. Every test starts from the same generated name and built-in avatar,
 * because the merge rules depend on whether these are still untouched. The constructor stores that
 * data in the database before a test changes the profile.
 */
using Engine.Testing;
using Tilewind.Backend.Records.Account;
using Tilewind.Backend.Records.Players;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Player;
using Tilewind.Player.Account;
using Tilewind.Player.Database;
using Tilewind.Player.Database.Records;

namespace Tilewind.Tests.Player;

public sealed class ProfileTests : IDisposable
{
    private readonly TestStage _stage = new();
    private readonly Profile _profile =
        new() { ProfileDataModel = new ProfileDataModel("me", "Generated") { Avatar = "avatar_toad" } };

    public ProfileTests()
    {
        DbManager.SaveData(_profile.ProfileDataModel!);
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Only_a_real_change_makes_the_profile_dirty()
    {
        // These four calls must leave the profile clean: the first three bring values that are
        // already there or are empty, and a team is not part of what makes it dirty.
        _profile.Country = null;
        _profile.ChangeNameAndAvatar("avatar_toad", "Generated");
        _profile.UpdateEmailAndPhoneNumber("", null);
        _profile.CurrentTeam = new TeamData { TeamUid = "team" };
        Assert.False(_profile.IsDirty);

        // Null and the empty string count as different countries, so this is a change.
        _profile.Country = "";
        Assert.True(_profile.IsDirty);
    }

    [Fact]
    public void A_platform_replaces_a_generated_name_and_a_built_in_avatar_but_nothing_that_was_chosen()
    {
        _profile.UpdateFacebookInfo("1", "Kim", "https://pictures.test/kim", "kim@mail.test");
        // By now the name and avatar come from the first platform and count as chosen. The second
        // one may add its own display name, but must not replace the name, the avatar or the
        // email.
        _profile.UpdateGoogleInfo("token", "Other", "https://pictures.test/other", "other@mail.test");

        Assert.Equal(("Kim", "https://pictures.test/kim", "Other"), (_profile.Name, _profile.Avatar, _profile.GoogleDisplayName));
        Assert.Equal("kim@mail.test", _profile.Email);
    }

    /// <summary>
    /// The flag is compared as exact text: "true" marks a new account, which keeps its local name
    /// and 3 trophies, while "True" does not, so the stored name and the summary's 0 trophies win.
    /// Leagues won and the country come out the same in both cases.
    /// </summary>
    [Theory]
    [InlineData("true", "Generated", 3)]
    [InlineData("True", "Stored", 0)]
    public void The_backend_summary_is_merged_unless_the_account_is_new(string newUser, string name, int trophies)
    {
        (_profile.Trophies, _profile.LeaguesWon) = (3, 2);
        var summary = new BCSummaryFriendData { Uid = "me" };

        _profile.UpdateFromBrainCloudResponse(new PlayerAuthData(
            new BCAuthData { newUser = newUser, playerName = "Stored", countryCode = "DE", summaryFriendData = summary }));

        Assert.Equal((name, trophies, 2, "DE"), (_profile.Name, _profile.Trophies, _profile.LeaguesWon, _profile.Country));
    }

    [Fact]
    public void The_map_for_the_backend_names_the_previous_account_and_carries_the_team_as_text()
    {
        // An empty id falls back to the profile's own, and a missing team becomes the text "null",
        // not a null value.
        Assert.Equal(("me", "null"), (_profile.Serialize("")["uid"], _profile.Serialize()["current_team"]));
        _profile.CurrentTeam =
            new TeamData { TeamUid = "t", TeamType = TeamType.TeamTypePrivate, Members = [new() { Uid = "a" }] };

        Dictionary<string, object?> map = _profile.Serialize("previous");

        // The count pins the whole map, so a key added to or dropped from it has to be reflected
        // here.
        Assert.Equal(("previous", 38), (map["uid"], map.Count));
        // The team travels as JSON text in which null fields are written out and the team type is
        // a number.
        Assert.Equal(
            """{"TeamUid":"t","Name":null,"Description":null,"Icon":null,"""
            + "\"Members\":[{\"Uid\":\"a\",\"Name\":null,\"Avatar\":null,\"Trophies\":0,"
            + "\"LastActivityTimestamp\":0,\"Country\":null,\"IsAdmin\":false,\"IsOwner\":false,\"AvatarDecorations\":null,"
            + "\"HelpCount\":0}],\"TeamType\":1,\"Score\":0,\"Activity\":0,\"JoinedAt\":0,\"Country\":null,\"RequiredLevel\":0}",
            map["current_team"]);
    }

    /// <summary>
    /// Both rows go down from 250 and both new values are kept. A drop to 5 logs an error; a drop
    /// to 200, the highest level passed in, is an expected cap and logs none.
    /// </summary>
    [Theory]
    [InlineData(5, 1)]
    [InlineData(200, 0)]
    public void Fewer_trophies_are_reported_unless_the_game_has_only_so_many_levels(int trophies, int errorCount)
    {
        _profile.Trophies = 250;

        _profile.SetTrophies(trophies, maxProgressionLevel: 200);

        Assert.Equal((trophies, errorCount), (_profile.Trophies, _stage.Errors.Count));
    }
}
