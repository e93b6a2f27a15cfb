/*
 * Keeps one shared SocialConfigT and exposes its fields as static properties. InitFromConfig swaps
 * in the configured row, and the setters change single fields of whichever object is current.
 * Getters turn a missing address into an empty text, so readers need no null check. The AppUri
 * properties go through ForDevice, which chooses between the web page and the app's address.
 */
using FBConfig;
using Tilewind.App.Constants;
using Tilewind.Config;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.App.Links;

/// <summary>The pages of the game and of its communities, as the configuration names them.</summary>
public static class SocialLinks
{
    /// <summary>
    /// Starts with an object without links, so the properties can be read before InitFromConfig has
    /// run.
    /// </summary>
    private static readonly ProcessValue<SocialConfigT> s_links =
        ProcessValue<SocialConfigT>.MadeBy(static () => new SocialConfigT());

    public static string FacebookUrl
    {
        get => Links.FacebookUrl ?? "";
        set => Links.FacebookUrl = value;
    }

    public static string ForumUrl
    {
        get => Links.ForumUrl ?? "";
        set => Links.ForumUrl = value;
    }

    public static string TwitterUrl
    {
        get => Links.TwitterUrl ?? "";
        set => Links.TwitterUrl = value;
    }

    public static string InstagramUrl
    {
        get => Links.InstagramUrl ?? "";
        set => Links.InstagramUrl = value;
    }

    public static string YoutubeUrl
    {
        get => Links.YoutubeUrl ?? "";
        set => Links.YoutubeUrl = value;
    }

    public static string PrivacyPolicyUrl
    {
        get => Links.PrivacyPolicyUrl ?? "";
        set => Links.PrivacyPolicyUrl = value;
    }

    public static string TermsOfServiceUrl
    {
        get => Links.TermsOfServiceUrl ?? "";
        set => Links.TermsOfServiceUrl = value;
    }

    /// <summary>
    /// The configuration calls this pair of fields Tessavine, so look there under that name.
    /// </summary>
    public static string MossquailUrl
    {
        get => Links.TessavineUrl ?? "";
        set => Links.TessavineUrl = value;
    }

    public static string MossquailAppUrl
    {
        get => Links.TessavineAppUrl ?? "";
        set => Links.TessavineAppUrl = value;
    }

    public static string GameDiscordGroupUrl
    {
        get => Links.GameDiscordGroupUrl ?? "";
        set => Links.GameDiscordGroupUrl = value;
    }

    public static string GameCommunityPageUrl
    {
        get => Links.GameCommunityPageUrl ?? "";
        set => Links.GameCommunityPageUrl = value;
    }

    public static string GameFacebookUrl
    {
        get => Links.GameFacebookUrl ?? "";
        set => Links.GameFacebookUrl = value;
    }

    public static string GameFacebookGroupUrl
    {
        get => Links.GameFacebookGroupUrl ?? "";
        set => Links.GameFacebookGroupUrl = value;
    }

    public static string GameInstagramUrl
    {
        get => Links.GameInstagramUrl ?? "";
        set => Links.GameInstagramUrl = value;
    }

    /// <summary>A format string. Its arguments are the player's id, the version, the platform, and the two payer flags.</summary>
    public static string SupportUrl
    {
        get => Links.SupportUrl ?? "";
        set => Links.SupportUrl = value;
    }

    public static string MossquailAppUri => ForDevice(MossquailUrl, MossquailAppUrl);

    /// <summary>
    /// The app's address is taken from the configuration as it is, null included; ForDevice deals
    /// with that.
    /// </summary>
    public static string GameFacebookAppUri => ForDevice(GameFacebookUrl, Links.GameFacebookAppUri);

    public static string GameFacebookAppGroupUri => ForDevice(GameFacebookGroupUrl, Links.GameFacebookAppGroupUri);

    public static string GameInstagramAppUri => ForDevice(GameInstagramUrl, Links.GameInstagramAppUri);

    /// <summary>
    /// Fetched anew on each access, because InitFromConfig replaces the whole object and a kept
    /// reference would go stale.
    /// </summary>
    private static SocialConfigT Links => s_links.Value;

    /// <summary>Reads the links from the configuration. They stay unchanged if it has no row.</summary>
    public static void InitFromConfig(IConfig config)
    {
        SocialConfig row = config.TryGetDefaultFromDictionary<SocialConfig>();
        // The unpacked row replaces the object, so values assigned through the setters before this
        // call are lost.
        if (!row.IsNull())
            s_links.Value = row.UnPack();
    }

    /// <summary>
    /// In the editor the web page stands in for the app's address. Elsewhere the page is ignored,
    /// even if the app's address is missing, and the result is then empty.
    /// </summary>
    private static string ForDevice(string page, string? app) => AppDefinesConverter.EngineEditor ? page : app ?? "";
}
