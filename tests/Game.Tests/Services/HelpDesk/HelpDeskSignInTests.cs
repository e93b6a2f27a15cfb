/*
 * Checks how the help desk signs a player in, using a hand-written messaging service that records
 * each token it receives and each question about unread messages. The constructor signs in the
 * client run first and then builds the help desk on the shared service. A test may set the
 * service's answer, then calls Initialize, which also steps the stage so that the sign-in can run.
 * The tests read the outcome from the recorded tokens, the question count and the stage's errors.
 */
using Tilewind.App.Contexts;
using Tilewind.DevTools.Boards;
using Tilewind.Player;
using Tilewind.Services.HelpDesk;
using Tilewind.Services.HelpDesk.Messaging;
using Tilewind.Tests.Backend;

namespace Tilewind.Tests.Services.HelpDesk;

public sealed class HelpDeskSignInTests : IDisposable
{
    private readonly ClientRun _run = new();
    private readonly Service _service = new();
    private readonly ZendeskHelpDeskImplementation _helpDesk;

    public HelpDeskSignInTests()
    {
        _run.SignIn();
        _helpDesk = new ZendeskHelpDeskImplementation(_service);
    }

    public void Dispose() => _run.Dispose();

    [Fact]
    public void A_token_that_keeps_expiring_is_replaced_for_three_attempts()
    {
        // The refusal has to be set before Initialize, because the sign-in runs inside it. As
        // every login gets this answer, only the limit on attempts can end the retries.
        _service.Answer = new LoginResult(IsSuccess: false, LoginError.ExpiredJwt);

        Initialize();

        // Distinct tokens show that a new one was made for each attempt; sending one token three
        // times would count as 1.
        Assert.Equal(3, _service.Tokens.Distinct().Count());
        Assert.Contains("Exceeded maximum login attempts", Assert.Single(_run.Stage.Errors));
    }

    [Fact]
    public void A_service_that_never_knows_the_user_is_asked_twice()
    {
        Initialize();

        Task<int> count = _helpDesk.GetUnreadCountAsync(handler: null);

        Assert.True(_run.Stage.StepUntil(() => count.IsCompleted));
        // The service answers NoUser each time, so the second question is the one retry. The
        // single token below shows that the retry does not log in again.
        Assert.Equal(2, _service.CountQuestions);
        Assert.Single(_service.Tokens);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void A_restart_keeps_the_token_unless_it_signs_out_even_if_the_service_refuses_that(bool logout, int tokens)
    {
        Initialize();

        _helpDesk.Restart(logout);
        // A second help desk on the same service plays the restarted game. With logout false it
        // sends the old token again, so one distinct token remains; with true there are two.
        Initialize(new ZendeskHelpDeskImplementation(_service));

        Assert.Equal(tokens, _service.Tokens.Distinct().Count());
        // Error messages must not carry a token, since it would then end up in the log.
        Assert.DoesNotContain(_run.Stage.Errors, error => _service.Tokens.Exists(error.Contains));
    }

    private void Initialize(ZendeskHelpDeskImplementation? helpDesk = null)
    {
        (helpDesk ?? _helpDesk).Initialize(
            StandIn.For<IContext>(_run.Backend, StandIn.For<IPlayerManager>(), StandIn.For<IAccountManager>(new Profile())));
        _run.Stage.Step(240);
    }

    /// <summary>Knows no user when it is asked for the count, and refuses to sign anybody out.</summary>
    private sealed class Service : IMessagingService
    {
        public LoginResult Answer { get; set; } = new(IsSuccess: true);

        public List<string> Tokens { get; } = [];

        public int CountQuestions { get; private set; }

        public bool IsLoggedIn => Tokens.Count > 0;

        public Task<InitialisationStatus> InitializeAsync(string channelId) => Task.FromResult(InitialisationStatus.Success);

        public Task<LoginResult> LoginAsync(string token)
        {
            Tokens.Add(token);
            return Task.FromResult(Answer);
        }

        /// <summary>
        /// Fails as soon as one token has been received, so a restart that signs out has to drop
        /// its token despite the refusal.
        /// </summary>
        public ServiceResult Logout() => new(IsSuccess: !IsLoggedIn);

        public Task<UnreadCountResult> GetUnreadMessageCountAsync(Action<int>? handler, bool subscribe)
        {
            CountQuestions++;
            return Task.FromResult(new UnreadCountResult(IsSuccess: false, Error: UnreadCountError.NoUser));
        }

        public Task<ServiceResult> SetConversationFieldsAsync(IReadOnlyDictionary<string, string?> fields) =>
            throw new NotSupportedException();

        public ServiceResult SetConversationTags(IReadOnlyList<string> tags) => throw new NotSupportedException();

        public void ClearConversationTags() => throw new NotSupportedException();

        public Task ShowHomeAsync() => throw new NotSupportedException();

        public Task ShowMessagingAsync() => throw new NotSupportedException();
    }
}
