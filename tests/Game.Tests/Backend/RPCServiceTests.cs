/*
 * Checks how the form-post client groups queued requests and what it answers when a reply is
 * unusable, carries an error word or refuses the form. Each test queues requests, lets Execute
 * send them and step frames until the send is done, and then compares the collected answers with
 * the calls that the server counted. xUnit creates a new instance for each case, so the answers
 * and the sync counter start empty.
 */
using Engine.Web;
using Tilewind.App.Constants;
using Tilewind.Backend;
using Tilewind.Backend.FormPost;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.LocalServer.Failures;

namespace Tilewind.Tests.Backend;

public sealed class RPCServiceTests : IDisposable
{
    private readonly ClientRun _run = new();
    private readonly List<RPCResponse> _answers = [];
    private int _forcedSyncs;

    [Fact]
    public void Requests_of_one_name_go_in_separate_posts_unless_they_override()
    {
        // The two passes queue four profile updates and two ad checks. The updates override one
        // another and reach the server once, while both ad checks are carried out, as their counts
        // 1 and 2 show.
        for (int i = 0; i < 2; i++)
        {
            _run.Forms.AddRequest(RPCFactory.UpdateProfile(new Dictionary<string, object?>(), null));
            _run.Forms.AddRequest(RPCFactory.UpdateProfile(new Dictionary<string, object?>(), null));
            _run.Forms.AddRequest(RPCFactory.ValidateAdWatched(_answers.Add));
        }

        Execute();

        Assert.Equal([1L, 2L], _answers.Select(static answer => ((Dictionary<string, object?>)answer.Result!)["count"]));
        Assert.Equal(1, _run.Server.Faults.CountOf("user.updateProfile"));
    }

    [Theory]
    [InlineData("""{"data":"NoInternet"}""")]
    [InlineData("""{"data":"{\"checkVideoWatched\":1}","cksum":"wrong"}""")]
    [InlineData("""{"data":"{\"checkVideoWatched\":1}"}""")]
    [InlineData("[]")]
    [InlineData("<html>")]
    public void An_unusable_reply_answers_as_offline_and_the_next_send_tries_again(string reply)
    {
        IWebTransport standIn = WebRequest.Transport;
        _run.UseWebTwin();
        _run.Stage.Web.Answer("/rpc", reply);
        // An unusable reply must not be reported as a connection error, so this handler fails the
        // test if the event is raised.
        _run.Forms.OnConnectionErrorDetails += static details => Assert.Fail(details);
        _run.Forms.AddRequest(RPCFactory.ValidateAdWatched(_answers.Add));
        _run.Forms.AddRequest(RPCFactory.ValidateAdWatched(_answers.Add));
        Execute();

        WebRequest.Transport = standIn;
        _run.Forms.AddRequest(RPCFactory.ValidateAdWatched(_answers.Add));
        Execute();

        // Three entries for three requests also show that none was answered twice or sent again
        // with the later one.
        Assert.Equal(
            [ResultType.NoInternet, ResultType.NoInternet, ResultType.Success], _answers.Select(static answer => answer.Status));
    }

    [Fact]
    public void An_error_word_raises_its_event_and_the_request_is_still_answered()
    {
        _run.Dispatcher.AddListener<ForceSyncEvent>(OnForceSync);
        _run.Server.Faults.Once(Fault.ForcedSync);
        _run.Forms.AddRequest(RPCFactory.SaveNotificationToken("token", "", _answers.Add));

        Execute();

        Assert.Equal((1, ResultType.NoInternet), (_forcedSyncs, Assert.Single(_answers).Status));
    }

    [Fact]
    public void The_stand_in_refuses_a_form_with_another_salt()
    {
        ServiceSettings.Current.RpcChecksumPrefix = "other";
        _run.Forms.AddRequest(RPCFactory.ValidateAdWatched(_answers.Add));

        Execute();

        // The refused call is not counted by the server, yet its sender still gets an answer
        // instead of waiting.
        Assert.Equal(0, _run.Server.Faults.CountOf("checkVideoWatched"));
        Assert.Equal(ResultType.NoInternet, Assert.Single(_answers).Status);
    }

    public void Dispose() => _run.Dispose();

    private void OnForceSync(ForceSyncEvent message) => _forcedSyncs++;

    private void Execute()
    {
        // Sending takes several frames, so the flag is set by the completion callback and the
        // stage is stepped until then; a send that never completes fails here.
        bool isDone = false;
        _run.Forms.ExecuteRequests(_ => isDone = true);
        Assert.True(_run.Stage.StepUntil(() => isDone));
    }
}
