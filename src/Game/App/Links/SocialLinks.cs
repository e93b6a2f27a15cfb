using FBConfig;
using Tilewind.App.Constants;
using Tilewind.Config;

namespace Tilewind.App.Links;

/// <summary>The pages of the game and of its communities, as the configuration names them.</summary>
public static class SocialLinks
{
    private static readonly ProcessValue<SocialConfigT> s_links =
        ProcessValue<SocialConfigT>.MadeBy(static () => new SocialConfigT());

    public static string FacebookUrl => Links.FacebookUrl ?? "";

    public static string ForumUrl => Links.ForumUrl ?? "";

    public static string TwitterUrl => Links.TwitterUrl ?? "";

    public static string InstagramUrl => Links.InstagramUrl ?? "";

    public static string YoutubeUrl => Links.YoutubeUrl ?? "";

    public static string PrivacyPolicyUrl => Links.PrivacyPolicyUrl ?? "";

    public static string TermsOfServiceUrl => Links.TermsOfServiceUrl ?? "";

    public static string MossquailUrl => Links.TessavineUrl ?? "";

    public static string MossquailAppUrl => Links.TessavineAppUrl ?? "";

    public static string GameDiscordGroupUrl => Links.GameDiscordGroupUrl ?? "";

    public static string GameCommunityPageUrl => Links.GameCommunityPageUrl ?? "";

    public static string GameFacebookUrl => Links.GameFacebookUrl ?? "";

    public static string GameFacebookGroupUrl => Links.GameFacebookGroupUrl ?? "";

    public static string GameInstagramUrl => Links.GameInstagramUrl ?? "";

    /// <summary>A format for the player's id, the version, the platform, whether the player has paid, and whether much.</summary>
    public static string SupportUrl => Links.SupportUrl ?? "";

    public static string MossquailAppUri => ForDevice(MossquailUrl, MossquailAppUrl);

    public static string GameFacebookAppUri => ForDevice(GameFacebookUrl, Links.GameFacebookAppUri);

    public static string GameFacebookAppGroupUri => ForDevice(GameFacebookGroupUrl, Links.GameFacebookAppGroupUri);

    public static string GameInstagramAppUri => ForDevice(GameInstagramUrl, Links.GameInstagramAppUri);

    private static SocialConfigT Links => s_links.Value;

    /// <summary>Without a row the links stay as they are.</summary>
    public static void InitFromConfig(IConfig config)
    {
        SocialConfig row = config.TryGetDefaultFromDictionary<SocialConfig>();
        if (!row.IsNull())
            s_links.Value = row.UnPack();
    }

    private static string ForDevice(string page, string? app) => AppDefinesConverter.EngineEditor ? page : app ?? "";
}
