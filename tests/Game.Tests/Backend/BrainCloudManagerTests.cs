/*
 * Runs the backend client against a local server on simulated time and checks sessions, failures,
 * teams, entities and avatars. Each test starts from a new ClientRun, since xUnit creates the
 * class anew per test. Await starts a call with a success and a failure callback, and gives the
 * result or, on failure, null. Faults injected into the server make it silent, refuse a script or
 * answer with an HTTP error.
 */
using System.Text.Json;
using Tilewind.App.Contexts;
using Tilewind.App.Platform;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.BrainCloud.Client;
using Tilewind.Backend.Records.Account;
using Tilewind.Backend.Records.Entities;
using Tilewind.Backend.Records.Teams;
using Tilewind.Content;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Serialization;
using Tilewind.DevTools.Boards;
using Tilewind.DevTools.Journeys;
using Tilewind.LocalServer;
using Tilewind.LocalServer.Failures;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.Social.Teams;
using Tilewind.Player;

namespace Tilewind.Tests.Backend;

public sealed class BrainCloudManagerTests : IDisposable
{
    private readonly ClientRun _run = new();

    private BrainCloudManager Backend => _run.Backend;

    [Theory]
    [InlineData(403, ReasonCodes.PLAYER_SESSION_EXPIRED, true, 0)]
    [InlineData(403, ReasonCodes.NO_SESSION, true, 0)]
    [InlineData(900, ReasonCodes.CLIENT_DISABLED, true, 0)]
    [InlineData(400, -1, false, 0)]
    [InlineData(400, 5, false, 1)]
    [InlineData(900, ReasonCodes.CLIENT_NETWORK_ERROR_TIMEOUT, false, 1)]
    public void An_error_either_expires_the_session_or_is_logged(int status, int reasonCode, bool expires, int logLines)
    {
        _run.SignIn();

        Backend.ProcessError(status, reasonCode, "text", null);

        // An expired session also ends the authentication and is not logged. Of the other errors,
        // reason -1 stays silent, while 5 and the timeout are logged.
        Assert.Equal((expires, !expires, logLines), (Backend.SessionExpired, Backend.IsAuthenticated, _run.Stage.Errors.Count));
    }

    [Fact]
    public void A_second_sign_in_fails_at_once_and_leaves_the_first_alone()
    {
        bool hasSecondFailed = false;
        BCAuthResponse? first = _run.Await<BCAuthResponse>((success, failure) =>
        {
            Backend.RequestAuthentication(new Profile(), PlayerProgress.Default, "", success, failure);
            Backend.RequestAuthentication(new Profile(), PlayerProgress.Default, "", null, () => hasSecondFailed = true);
            // Checked before the first request can be answered, so the second must fail inside its
            // own call and not in a later frame.
            Assert.True(hasSecondFailed);
        });

        Assert.Equal(("true", MultiDevice.GetUserId()), (first!.Data.newUser, first.Data.summaryFriendData!.Uid));
        // The refused request never reached the server.
        Assert.Equal(1, _run.Server.Faults.CountOf("Authenticate"));
    }

    [Fact]
    public void Silence_ends_every_queued_call_and_is_not_logged_while_offline()
    {
        _run.SignIn();
        _run.Server.Faults.Always(Fault.NoAnswer);
        List<int> codes = [];
        for (int i = 0; i < 20; i++)
            Backend.FetchTeamInfo("team", null, codes.Add);

        _run.Stage.Run(50);
        // Comparing the whole list shows that each of the 20 calls failed exactly once, none of
        // them lost or reported twice.
        Assert.Equal(Enumerable.Repeat(ReasonCodes.CLIENT_NETWORK_ERROR_TIMEOUT, 20), codes);

        _run.Server.Faults.IsOffline = true;
        // The client notices the lost connection only after a while. Errors logged until then are
        // forgotten, so the last check covers the offline state alone.
        Assert.True(_run.Stage.StepUntil(static () => !ConnectivityStatusManager.ConnectivityReachable));
        _run.Stage.ForgetErrors();
        Assert.Null(_run.Await<object>((success, failure) => Backend.LoadConfigs(configs => success(configs), failure)));
        Assert.Empty(_run.Stage.Errors);
    }

    [Theory]
    [InlineData("DeleteProgress")]
    [InlineData("ResetProgress")]
    public void A_wipe_whose_script_failed_is_a_failure(string script)
    {
        _run.SignIn();
        // The fault applies to one call of the script, which lets the second wipe below succeed.
        _run.Server.Faults.Once(Fault.Refused(1234), script);
        Action<Action?, Action?> wipe = script == "DeleteProgress" ? Backend.DeleteProgression : Backend.ResetProgression;

        Assert.Null(_run.Await<string>((success, failure) => wipe(() => success("done"), failure)));
        // The request itself gets an answer; it is the script inside that reports 1234, and this
        // must not pass as success.
        Assert.Contains("code=1234", Assert.Single(_run.Stage.Errors));
        Assert.NotNull(_run.Await<string>((success, failure) => wipe(() => success("done"), failure)));
    }

    [Theory]
    [InlineData("""{"status":200,"data":{"success":true,"response":{"data":{}}}}""")]
    [InlineData("""{"status":200,"data":{"success":true,"response":{"data":5}}}""")]
    [InlineData("""{"status":200,"data":[]}""")]
    [InlineData("""{"status":200}""")]
    [InlineData("{}")]
    public void A_resignation_without_a_new_owner_fails(string reply)
    {
        _run.SignIn();
        // Signing in comes first, because the canned reply is set for the whole backend path and
        // would answer that request too.
        _run.UseWebTwin();
        _run.Stage.Web.Answer(StandInServer.BackendPath, reply);

        // The replies lack the owner at different depths: an empty object, a number, an array, no
        // data, nothing at all. Each must end in the failure callback and not in an exception.
        Assert.Null(_run.Await<string>((success, failure) => Backend.ResignOwnerGroup("team", success, failure)));
    }

    [Fact]
    public void A_closed_team_is_found_by_its_literal_name_and_reads_as_private()
    {
        var ada = new OtherPlayer(_run.Stage, "ada");
        ada.SignIn();
        // This name would match "a.b" if the dot were read as a pattern for any character. It
        // makes the single result below meaningful.
        ada.CreateGroup("axb \"crew\"");
        _run.SignIn();
        _run.Await<BCTeamData>((success, failure) =>
            Backend.CreateGroup("The A.B \"Crew\"", "Ahoy", TeamType.Private, 20, "anchor", "DE", success, failure));

        BCTeamData[]? found = _run.Await<BCTeamData[]>((success, failure) =>
            Backend.SearchGroupsByName("a.b \"crew", teams => success(teams!), failure));

        BCTeamData team = Assert.Single(found!);
        Assert.Equal(("Private", 20, "Ahoy"), (team.groupType, team.summaryData!.RequiredLevel, team.summaryData.Description));
        Assert.Equal("OWNER", team.groupMembers![Backend.ProfileId]!.role);
    }

    [Fact]
    public void Entities_are_kept_by_type_until_they_are_deleted()
    {
        _run.SignIn();
        _run.Await<BCCreateEntityResponse>((success, failure) =>
            Backend.CreateEntity(BCEntityTypes.Gift, """{"gift_type":"life","amount":2}""", null, success, failure));

        BCEntity gift = Assert.Single(Entities(BCEntityTypes.Gift));
        Assert.Equal(2, gift.Data.Deserialize<BCGiftEntityData>(GameJson.Options).Amount);
        Assert.Empty(Entities(BCEntityTypes.Steal));
        // Nobody waits for this deletion, yet the next fetch no longer finds the gift, so calls
        // take effect in the order they were made.
        Backend.DeleteEntity(gift, null, null);
        Assert.Empty(Entities(BCEntityTypes.Gift));

        // A queued deletion is sent again when its answer was lost.
        Assert.NotNull(_run.Await<BCEntity>((success, failure) => Backend.DeleteEntity(gift, () => success(gift), failure)));

        BCEntity[] Entities(BCEntityTypes type) =>
            _run.Await<BCEntity[]>((success, failure) => Backend.GetEntities(type, found => success(found!), failure))!;
    }

    [Fact]
    public void Avatars_are_topped_up_and_fetched_again_only_after_a_failure()
    {
        _run.SignIn();
        _run.Server.Faults.Always(Fault.Http500);
        var avatars = new BrainCloudAvatarsManager();
        avatars.InitializeByContext(StandIn.For<IContext>(Backend, new WeeklyLeaderboardManager()));

        // The server answers with errors, so the list is filled up with default avatars to the
        // wanted length.
        Assert.Equal(3, Count(3));
        _run.Server.Faults.Clear();
        // The tuple is evaluated from left to right, so Count(500) is the first call after the
        // faults are cleared. A negative number gives an empty list.
        Assert.Equal((500, 2, 0), (Count(500), Count(2), Count(-1)));
        // The total includes the requests that were refused with an error.
        Assert.Equal(3, _run.Server.Faults.CountOf("/avatars/FetchUserAvatars"));

        int Count(int wanted)
        {
            Task<List<string?>> task = avatars.GetNumberOfAvatars(wanted);
            // The task finishes only while the stage is stepped; blocking on it without stepping
            // would wait forever.
            Assert.True(_run.Stage.StepUntil(() => task.IsCompleted));
            // Counts default avatars alone, so a real one from the server would lower the number.
            return task.GetAwaiter().GetResult().Count(GenericResourceProvider.DefaultAvatars.Contains);
        }
    }

    public void Dispose() => _run.Dispose();
}
