namespace Tilewind.Player.Login.Platforms.Facebook;

/// <summary>The game's interface to Facebook's client library.</summary>
public interface IFacebookClient
{
    bool IsInitialized { get; }

    /// <summary>Null while nobody is logged in.</summary>
    FacebookAccessToken? CurrentAccessToken { get; }

    void Init(FacebookClientOptions options);

    Task<FacebookLoginResult> LogInWithReadPermissionsAsync(IReadOnlyList<string> permissions);

    /// <summary>Sends a Graph API query with GET, and returns the answer's text.</summary>
    Task<ClientResult<string>> GetAsync(string query);

    void LogOut();
}
