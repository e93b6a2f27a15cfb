/*
 * Checks signing in with Facebook and Apple without either service. The test class is itself both
 * clients: it registers itself in the context, the managers call back into it, and it keeps the
 * query or nonce it was given and answers from fields that a test sets first. A real
 * AccountManager from PlayerRun receives the profile, so the tests can compare the credential, the
 * profile and the logged errors.
 */
using System.Text;
using Engine.Testing;
using Tilewind.App.Contexts;
using Tilewind.Player;
using Tilewind.Player.Login.Platforms;
using Tilewind.Player.Login.Platforms.Apple;
using Tilewind.Player.Login.Platforms.Facebook;

namespace Tilewind.Tests.Player.Login;

public sealed class PlatformManagerTests : IFacebookClient, IAppleSignInClient, IDisposable
{
    private readonly TestStage _stage = new();
    private readonly PlayerRun _run;
    private readonly EngineContext _context = new();
    private ClientResult<string> _graphAnswer;
    private string _query = "";
    private string _nonce = "";
    /// <summary>
    /// Null makes the Apple client succeed; a number is passed to the error callback instead.
    /// </summary>
    private int? _appleError;

    public PlatformManagerTests()
    {
        // The run is built first because the context below registers its account manager.
        _run = new PlayerRun(_stage);
        _context.AddServiceToRegister<IFacebookClient>(this);
        _context.AddServiceToRegister<IAppleSignInClient>(this);
        _context.AddServiceToRegister<IAccountManager>(_run.Accounts);
        _context.RegisterContext(null);
    }

    /// <summary>
    /// Already true, so the manager has no reason to call Init, which fails the test.
    /// </summary>
    bool IFacebookClient.IsInitialized => true;

    FacebookAccessToken IFacebookClient.CurrentAccessToken => new("42", "secret");

    public void Dispose()
    {
        _run.Dispose();
        _stage.Dispose();
    }

    /// <summary>
    /// The cases are a full profile, a picture of the wrong shape, an answer that is no object, and
    /// a failed query. A wrong picture costs only the avatar, which becomes empty; the last two
    /// leave name and avatar null.
    /// </summary>
    [Theory]
    [InlineData("""{ "name": "Kim", "picture": { "data": { "url": "face" } } }""", null, "Kim", "face")]
    [InlineData("""{ "name": "Kim", "picture": "none" }""", null, "Kim", "")]
    [InlineData("[]", null, null, null)]
    [InlineData(null, "timeout", null, null)]
    public async Task Facebook_yields_its_token_whatever_the_profile_query_answers_and_never_logs_it(
        string? answer, string? error, string? name, string? avatar)
    {
        _graphAnswer = new(answer, error);

        PlatformCredentialData? credential = await new FacebookManager(_context).LoginAsync();

        Profile profile = _run.Accounts.Profile;
        // The token is expected in all four cases, since a failed profile query must not fail the
        // login.
        Assert.Equal(("secret", name, avatar), (credential!.AccessToken, profile.FacebookName, profile.FacebookAvatar));
        Assert.Equal(
            "me?fields=id,first_name,last_name,name,email,picture.redirect(false).type(square).width(100).height(100)"
            + "&access_token=secret",
            _query);
        // A profile that can't be used logs two errors, and one with a name logs none, even if its
        // picture is unusable.
        Assert.Equal(name is null ? 2 : 0, _stage.Errors.Count);
        // The query carries the token, so an error that quoted the query would show it in the log.
        Assert.DoesNotContain(_stage.Errors, static logged => logged.Contains("secret"));
    }

    [Fact]
    public async Task Apple_gets_the_hashed_nonce_and_the_identity_service_the_raw_one()
    {
        var manager = new AppleSignInManager(_context);

        var credential = (AppleCredentialData)(await manager.LoginAsync())!;

        Assert.Equal(("id", "code", "id"), (credential.IdToken, credential.AccessToken, _run.Accounts.Profile.AppleId));
        // The client got the SHA-256 form, while the credential keeps the raw nonce; hashing that
        // one again must give the same text.
        Assert.Equal(PlatformManager.GenerateSHA256NonceFromRawNonce(credential.RawNonce), _nonce);
        _appleError = 1001;
        // Code 1001 comes back as a credential marked Cancelled, whereas 1004 below must throw, so
        // callers can tell a player who backs out from a failure.
        Assert.True((await manager.LoginAsync())!.Cancelled);
        _appleError = 1004;
        await Assert.ThrowsAsync<PlatformSignInException>(manager.LoginAsync);
    }

    void IFacebookClient.Init(FacebookClientOptions options) => Assert.Fail("The client is initialised already");

    Task<FacebookLoginResult> IFacebookClient.LogInWithReadPermissionsAsync(IReadOnlyList<string> permissions) =>
        Task.FromResult(new FacebookLoginResult(Cancelled: false));

    Task<ClientResult<string>> IFacebookClient.GetAsync(string query)
    {
        _query = query;
        return Task.FromResult(_graphAnswer);
    }

    void IFacebookClient.LogOut()
    {
    }

    void IAppleSignInClient.LoginWithAppleId(string nonce, Action<object> onSuccess, Action<int, string> onError)
    {
        _nonce = nonce;
        // Both callbacks run before this method returns, so the manager must cope with an answer
        // that comes during its own call.
        if (_appleError is { } code)
            onError(code, "refused");
        else
            onSuccess(new AppleIdCredential(Encoding.UTF8.GetBytes("id"), Encoding.UTF8.GetBytes("code"), null, "Kim", null));
    }

    void IAppleSignInClient.Update()
    {
    }
}
