/*
 * Checks how JSON replies turn into records through GameJson.Options, and what the records derive
 * from them: success and status, equality, rewards, period bounds, teams and chat messages. Each
 * test passes literal JSON to Read; Script adds the envelope of a successful script reply, so that
 * a test spells out only the inner result. No client or server takes part, so a failure here
 * points to the records or to the JSON options.
 */
using System.Text.Json;
using Engine.Testing;
using Tilewind.Backend.Chat;
using Tilewind.Backend.Records;
using Tilewind.Backend.Records.Chat;
using Tilewind.Backend.Records.Leaderboards;
using Tilewind.Backend.Records.Teams;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Tests.Backend;

public class RecordTests
{
    /// <summary>
    /// The request and the script's result both have to succeed. An inner status replaces the outer
    /// one, so 200 around 404 gives 404 with reason code 7. A failure without a status of its own
    /// becomes 400, and a response that is plain text becomes the message. A failed request keeps
    /// its 503. An outer reason code of 3 spoils a reply that otherwise looks successful, and so
    /// does a list in the place of the response object.
    /// </summary>
    [Theory]
    [InlineData("""{"status":200,"data":{"success":true,"response":{}}}""", true, 200, 0, null)]
    [InlineData("""{"status":200,"data":{"success":true,"response":{"status":404,"reasonCode":7}}}""", false, 404, 7, null)]
    [InlineData("""{"status":200,"data":{"success":false,"reasonCode":9,"response":"broken"}}""", false, 400, 9, "broken")]
    [InlineData("""{"status":503,"reason_code":5,"status_message":"away"}""", false, 503, 5, "away")]
    [InlineData("""{"status":200,"reason_code":3,"data":{"success":true}}""", false, 400, 3, null)]
    [InlineData("""{"status":200,"data":{"success":true,"response":[1]}}""", false, 400, 0, null)]
    public void A_script_reply_succeeds_only_if_request_and_result_do(
        string json, bool isSuccess, int status, int reasonCode, string? message)
    {
        using TestStage stage = new();
        var reply = Read<BCRunScriptResponse>(json);

        Assert.Equal((isSuccess, status, reasonCode, message), (reply.IsSuccess, reply.Status, reply.ReasonCode, reply.Message));
    }

    [Fact]
    public void A_team_event_status_takes_the_keys_of_the_script_status()
    {
        // Here the inner status belongs to the team event and is not an error status, so 1 and 2
        // leave the reply successful. In the same way the inner reasonCode 1 becomes the nudge's
        // ErrorCode, while the ReasonCode of the reply stays 0.
        var launch = Read<BCTeamEventStatusResponse>(Script("""{"status":1}"""));
        var nudge = Read<BCTeamNudgeResponse>(Script("""{"status":2,"reasonCode":1}"""));

        Assert.Equal((true, 1), (launch.IsSuccess, launch.Response!.TeamEventStatus));
        Assert.Equal((true, 0), (nudge.IsSuccess, nudge.ReasonCode));
        Assert.Equal((2, TeamNudgeError.NudgedRecently), (nudge.Response!.NudgeStatus, nudge.Response.ErrorCode));
    }

    [Fact]
    public void Team_event_standings_are_equal_in_any_order_but_not_without_their_score()
    {
        const string ada = """{"playerId":"a","score":1,"data":{"Score":1}}""";
        const string bob = """{"playerId":"b","score":2,"summaryFriendData":{"Trophies":4}}""";

        BCTeamEventData standings = Standings($"{ada},{bob}", "0");

        Assert.Equal((2, 3, 0), (standings.Members.Count, standings.LocalLeaderboardVersion, standings.TeamScore));
        Assert.Equal(standings, Standings($"{bob},{ada}", "0"));
        // Standings that are equal in another order must have equal hash codes too, or they would
        // be lost in hashed collections.
        Assert.Equal(standings.GetHashCode(), Standings($"{bob},{ada}", "0").GetHashCode());
        // A missing score is not the same as a score of zero.
        Assert.NotEqual(standings, Standings($"{ada},{bob}", "null"));
        // Each row of the right side also occurs on the left and the counts match, so a comparison
        // that looked up rows in one direction only would wrongly call these equal.
        Assert.NotEqual(standings, Standings($"{ada},{ada}", "0"));

        static BCTeamEventData Standings(string members, string score) => Read<BCTeamEventResponse>(
            Script($$"""{"members":[{{members}}],"localLeaderboardVersion":3,"teamScore":{{score}}}""")).Response!.TeamEventData;
    }

    [Fact]
    public void A_leaderboard_reads_its_rows_and_rewards_but_not_its_key()
    {
        var board = Read<BCPlayerLeaderboardData>("""
            {"category":"x","leaderboard":[{"summaryFriendData":{}},{"summaryFriendData":{"Country":null}}],
             "payoutRules":[{"reward":{"custom":{"coin":5,"bomb":1}},"rank":{"rankUpTo":3}},{"reward":{"custom":{}}}]}
            """);

        // The JSON does carry a category, but reading leaves the property null.
        Assert.Null(board.Category);
        // A country that is absent falls back to US, whereas an explicit null stays null.
        Assert.Equal(["US", null], board.Leaderboard.Select(static row => row.SummaryFriendData!.Country));
        Assert.Equal(["coin", "bomb"], board.PayoutRules[0].Reward!.RewardKeys);
        // An empty set of rewards gives null, not an empty dictionary, so callers have to check
        // for it.
        Assert.Null(board.PayoutRules[1].Reward!.GetRewards());

        // Keys and values are paired by position. The second a is ignored because the first one
        // wins, and b is dropped because there is no third value, which leaves a with 1.
        var stored = new BCRewards { RewardKeys = { "a", "a", "b" }, RewardValues = { 1, 2 } };
        Assert.Equal(new Dictionary<string, int> { ["a"] = 1 }, stored.GetRewards());
    }

    /// <summary>
    /// The bounds are in milliseconds, so the period runs from second 10 up to, but not including,
    /// second 20. An offset of -1 moves the start early enough to let second 9 in.
    /// </summary>
    [Theory]
    [InlineData(10, 0, true)]
    [InlineData(20, 0, false)]
    [InlineData(9, 0, false)]
    [InlineData(9, -1, true)]
    public void A_period_includes_its_start_and_excludes_its_end(int second, int startOffset, bool isInside) => Assert.Equal(
        isInside,
        new Period { StartingAt = 10_000, EndingAt = 20_000 }.ContainsTime(DateTime.UnixEpoch.AddSeconds(second), startOffset));

    /// <summary>
    /// The match is exact and case-sensitive; any other group type here falls back to a public
    /// team.
    /// </summary>
    [Theory]
    [InlineData("Private", TeamType.TeamTypePrivate)]
    [InlineData("private", TeamType.TeamTypePublic)]
    [InlineData("Team", TeamType.TeamTypePublic)]
    public void A_group_becomes_a_team(string groupType, TeamType expected)
    {
        // The score of 7 comes from the one member who has Trophies. A member without summary data
        // gets the country US, and only the upper-case ADMIN counts as an admin. The closing
        // braces are spaced because two in a row would end an interpolation in this kind of
        // string.
        TeamData team = Read<BCTeamData>($$"""
            {"groupType":"{{groupType}}","groupMembers":{
              "a":{"role":"OWNER","summaryFriendData":{"Trophies":7,"Country":"DE"} },
              "b":{"role":"ADMIN"},"c":{"role":"Admin"} } }
            """).ToTeamData();

        Assert.Equal((expected, 7), (team.TeamType, team.Score));
        Assert.Equal(
            [("a", "DE", true, false), ("b", "US", false, true), ("c", "US", false, false)],
            team.Members!.Select(static member => (member.Uid, member.Country, member.IsOwner, member.IsAdmin)));
    }

    /// <summary>
    /// The number 10 must stay unknown, although Enum.TryParse would accept a numeric string.
    /// </summary>
    [Theory]
    [InlineData("IAPShared", MessageType.IAPShared)]
    [InlineData("iapshared", MessageType.Unknown)]
    [InlineData("10", MessageType.Unknown)]
    public void A_chat_message_has_plain_properties_and_a_type_only_by_its_exact_name(string name, MessageType type)
    {
        // The date is in milliseconds and is cut to whole seconds, so 1999 becomes 1. A message
        // without a sender still gets a Sender object, with a null Id, and its Helps list is
        // empty, not null.
        var message = ChatMessage.LoadFromResponse(Read<BCMessageData>($$"""
            {"date":1999,"content":{"rich":{"MessageType":"{{name}}","AdditionalProperties":{"n":3,"on":true} } } }
            """));

        Assert.Equal((type, 1, null), (message.GetMessageType(), message.CreatedAt, message.Sender!.Id));
        // The values must arrive as plain long and bool, not as JSON elements.
        Assert.Equal([3L, true], message.AdditionalProperties!.Values);
        Assert.Empty(message.Helps!);
    }

    private static string Script(string result) => $$"""{"status":200,"data":{"success":true,"response":{{result}} } }""";

    private static T Read<T>(string json) => JsonSerializer.Deserialize<T>(json, GameJson.Options)!;
}
