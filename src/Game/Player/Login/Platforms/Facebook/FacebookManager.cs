/*
 * Signs the player in with Facebook and passes the profile to the account manager. LoginAsync
 * first gets an access token through FacebookLoginAsync, then loads the profile with a Graph API
 * query, and returns the token. A failed login throws, while a failed profile request is only
 * logged. The login state is not stored here but read from the client each time.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;

namespace Tilewind.Player.Login.Platforms.Facebook;

public sealed class FacebookManager : PlatformManager
{
    private const int PictureSize = 100;
    /// <summary>
    /// Stands in for the access token when a query is written to the log.
    /// </summary>
    private const string MaskedToken = "***";

    private static readonly string[] s_permissions = ["public_profile", "email"];

    private readonly IFacebookClient _client;

    public FacebookManager(IContext context)
        : base(context)
    {
        _client = context.Resolve<IFacebookClient>();
        // The client may have been initialized already, so Init is called only when needed.
        // LoginAsync checks again before it uses the client.
        if (!IsInitialized)
            _client.Init(new FacebookClientOptions(GameConstants.FacebookAppId, GameConstants.FacebookClientToken));
    }

    public bool IsInitialized => _client.IsInitialized;

    public bool IsLoggedIn => _client.CurrentAccessToken is not null;

    public string? TokenString => _client.CurrentAccessToken?.TokenString;

    public string? UserId => _client.CurrentAccessToken?.UserId;

    public override async Task<PlatformCredentialData?> LoginAsync()
    {
        if (!IsInitialized)
        {
            LogError("Facebook SDK not initialized.");
            return null;
        }

        // Errors leave FacebookLoginAsync as exceptions, so only a cancelled login needs a test
        // here.
        if ((await FacebookLoginAsync()).Cancelled)
            return new FacebookDefaultCredentialData { Cancelled = true };

        try
        {
            await UpdateFacebookInfo();
        }
        catch (PlatformSignInException failure)
        {
            // The credential is good without the profile.
            LogError($"Facebook getting profile failed: {failure}");
        }

        return new FacebookDefaultCredentialData { AccessToken = TokenString };
    }

    public override void Logout() => _client.LogOut();

    private static string ProfileQuery(string? token) => FacebookQueryBuilder.StartBuilding()
        .My().Fields().Id().FirstName().LastName().Name().Email().SquarePicture(PictureSize, PictureSize)
        .AccessToken(token)
        .EndBuilding();

    /// <summary>
    /// Returns null for missing text, invalid JSON and JSON that is not an object, such as an
    /// array. Null text becomes an empty string, which the parser rejects with the exception caught
    /// below.
    /// </summary>
    private static JsonObject? ParseObject(string? json)
    {
        try
        {
            return JsonNode.Parse(json ?? "") as JsonObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private async Task<FacebookLoginResult> FacebookLoginAsync()
    {
        FacebookLoginResult result = await _client.LogInWithReadPermissionsAsync(s_permissions);
        if (result.Cancelled)
            return result;

        // The token decides whether the login worked; the result's error only explains why there
        // is none.
        if (!IsLoggedIn)
            throw Failure($"Facebook login failed: {result.Error}", result.Error);

        // A token object can exist with no text in it, which would be useless as a credential.
        return string.IsNullOrEmpty(TokenString)
            ? throw Failure("Facebook login callback: Token is null or empty", "Token is null or empty.")
            : result;
    }

    private async Task UpdateFacebookInfo()
    {
        JsonObject profile = await RequestProfileInfoAsync();
        // Each step gives null when a part is missing or of another kind, and the interpolation
        // below turns null into an empty string.
        JsonNode? avatar = ((profile["picture"] as JsonObject)?["data"] as JsonObject)?["url"];
        AccountManager.UpdateFacebookInfo(UserId, $"{profile["name"]}", $"{avatar}", $"{profile["email"]}");
    }

    private async Task<JsonObject> RequestProfileInfoAsync()
    {
        (string? json, string? error) = await _client.GetAsync(ProfileQuery(TokenString));
        if (!string.IsNullOrEmpty(error))
            throw Failure($"Failed to load facebook profile info - error: {error} , query: {ProfileQuery(MaskedToken)}", error);

        return ParseObject(json) ?? throw Failure(
            "[FacebookManager::RequestProfileInfoAsync] response parse error: ", "Facebook profile response parse error: ");
    }
}
