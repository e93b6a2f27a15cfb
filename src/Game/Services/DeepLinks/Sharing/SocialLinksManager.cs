/*
 * Creates invitation and gift links and reports the outcome through callbacks. Both kinds share
 * one path: a query is built into a long link, wrapped with analytics and preview data, and handed
 * to the link generator. An invitation ends there, with the short link given to the caller. A gift
 * goes on to be registered at the backend and then to the share sheet, one at a time.
 * InitializeByContext must run before either public method, since both need the context and the
 * sender's profile id.
 */
using FBConfig;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Account;
using Tilewind.Config;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.Services.DeepLinks.Sharing;

/// <summary>Builds the links that a player sends, registers gift links at the backend, and opens the share sheet.</summary>
public sealed class SocialLinksManager(ILinkGenerator linkGenerator, IShareSheet shareSheet) : ISocialLinks, IContextInitializable
{
    /// <summary>
    /// Serves as both source and medium, so the campaign, which is the type word, is what tells
    /// invitations from gifts.
    /// </summary>
    private const string AnalyticsSource = "dynamic_link";

    private IContext _context = null!;
    private BrainCloudManager _brainCloudManager = null!;

    /// <summary>True while a gift link is on its way to the share sheet, so that a double tap makes only one.</summary>
    private bool _isPreparingGift;

    public void InitializeByContext(IContext context)
    {
        _context = context;
        _brainCloudManager = context.Resolve<BrainCloudManager>();
    }

    public void GetInviteLink(string sentTime, Action<string?> callback)
    {
        // Starts the work without waiting, so this method returns before the callback has its
        // link, unless the generator answers synchronously.
        AnswerAsync().Forget();

        async Task AnswerAsync() => callback(await GetShortLinkAsync(MakeComponents(DeepLinkFactory.InviteWord, new()
        {
            [DeepLinkKeys.FromUid] = _brainCloudManager.ProfileId,
            [DeepLinkKeys.SentTime] = sentTime,
        })));
    }

    public void ShareBuddyGiftLink(
        string sentTime,
        string? packUid,
        string title,
        string message,
        string? senderName,
        string? senderAvatar,
        string? senderCountry,
        Action<bool> callback)
    {
        // A second request is turned down with false rather than queued. The first one goes on
        // undisturbed.
        if (_isPreparingGift)
        {
            callback(false);
            return;
        }

        // Each gift gets a new uid, so two gifts of the same pack to friends remain distinct.
        // Missing sender details become empty texts, which keeps every key in the query.
        DynamicLinkComponents components = MakeComponents(DeepLinkFactory.BuddyGiftWord, new()
        {
            [DeepLinkKeys.Uid] = Guid.NewGuid().ToString(),
            [DeepLinkKeys.FromUid] = _brainCloudManager.ProfileId,
            [DeepLinkKeys.FromAvatar] = senderAvatar ?? "",
            [DeepLinkKeys.FromCountry] = senderCountry ?? "",
            [DeepLinkKeys.FromName] = senderName ?? "",
            [DeepLinkKeys.IapUid] = packUid ?? "",
            [DeepLinkKeys.SentTime] = sentTime,
        });
        ShareAsync(components, title, message, callback).Forget();
    }

    /// <summary>Returns the address of the game's web page with the query, or the app form if there is no such page.</summary>
    private static Uri MakeLongLink(string typeWord, OrderedDictionary<string, object> query)
    {
        // The page address decides the form of the link. If it is empty or not absolute, the app
        // form is used.
        bool hasPage = Uri.TryCreate(GameConstants.DynamicLinkGamesUrl, UriKind.Absolute, out Uri? page);
        // Port -1 leaves the port out of the address. Without a page, the empty builder serves
        // only to encode the query.
        UriBuilder address = hasPage ? new UriBuilder(page!) { Port = -1 } : new UriBuilder();
        // Changes the caller's dictionary and puts the feature first. Insert throws if the key is
        // there already, so callers must not add it themselves.
        query.Insert(0, DeepLinkKeys.Feature, typeWord);
        address.SetQueryStringFromDictionary(query);
        // The query begins with a question mark, which is cut off for the app form. It can't be
        // empty here, because the feature was just inserted.
        return new Uri(hasPage ? address.Uri.AbsoluteUri : DeepLinkFactory.GenerateUrl(typeWord, address.Query[1..]));
    }

    /// <summary>
    /// Expects the query without the feature key, and reads texts and configuration anew for each
    /// link.
    /// </summary>
    private DynamicLinkComponents MakeComponents(string typeWord, OrderedDictionary<string, object> query)
    {
        var texts = _context.Resolve<ILocalizationManager>();
        SocialConfig social = _context.Resolve<IConfig>().TryGetDefaultFromDictionary<SocialConfig>();
        // A missing configuration and an empty image address both lead to the default. If the
        // chosen text is no absolute address, the preview simply has no image.
        string image = social.IsNull() || string.IsNullOrEmpty(social.SocialMetaImageUrl)
            ? GameConstants.DynamicLinkDefaultImageUrl
            : social.SocialMetaImageUrl;
        return new DynamicLinkComponents(MakeLongLink(typeWord, query), GameConstants.DynamicLinkDomain)
        {
            AnalyticsParameters = new AnalyticsParameters
            {
                Source = AnalyticsSource,
                Medium = AnalyticsSource,
                Campaign = typeWord,
                ReferrerId = _brainCloudManager.ProfileId,
                AppStoreId = GameConstants.IosAppStoreId,
                BundleIdentifier = GameConstants.AndroidAppIdentifier,
                PackageName = GameConstants.AndroidAppIdentifier,
                iTunesCampaignToken = typeWord,
                iTunesProviderToken = GameConstants.ItunesProviderToken,
            },
            SocialMetaTagParameters = new SocialMetaTagParameters(
                texts.getLocalizedText("FIREBASE_LINKING_SHARE_TEXT_TITLE"),
                texts.getLocalizedText("FIREBASE_LINKING_SHARE_TEXT_DESCRIPTION"),
                Uri.TryCreate(image, UriKind.Absolute, out Uri? imageUrl) ? imageUrl : null),
        };
    }

    /// <summary>Returns null if no link could be made.</summary>
    private async Task<string?> GetShortLinkAsync(DynamicLinkComponents components)
    {
        // Every failure ends up as a logged null, so callers need just one check and no exception
        // handling of their own.
        try
        {
            ShortDynamicLink link = await linkGenerator.GetShortLinkAsync(components);
            // Warnings are only logged. Whether there is a link depends on the Url alone, so one
            // that came with a warning is still returned.
            if (link.Warnings.Count > 0)
                QzvDebug.LogError(LogCat.DeepLink, "Can't generate link " + string.Join(',', link.Warnings));

            return link.Url?.OriginalString;
        }
        catch (OperationCanceledException)
        {
            QzvDebug.LogError(LogCat.DeepLink, "GetShortLinkAsync was canceled.");
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.DeepLink, $"GetShortLinkAsync encountered an error: {failure}");
        }

        return null;
    }

    /// <summary>Registers the link before it is shared, because a link that the backend does not know gives nothing.</summary>
    private async Task ShareAsync(DynamicLinkComponents components, string title, string message, Action<bool> callback)
    {
        // Set before the first await. An async method runs synchronously up to there, so the flag
        // already holds when ShareBuddyGiftLink returns.
        _isPreparingGift = true;
        string? shortLink = await GetShortLinkAsync(components);
        // Without a short link the backend isn't asked at all.
        bool isRegistered = shortLink is not null && await RegisterAsync(shortLink, components.Link.OriginalString);
        // Cleared once registration has been answered, so the guard covers the preparation and not
        // the time the share sheet is open.
        _isPreparingGift = false;
        if (isRegistered)
        {
            // From here on the share sheet owns the callback and reports whether the player really
            // shared.
            GameLoop.Current.PostToEndOfFrame(() => shareSheet.Share(title, message, shortLink!, callback));
            return;
        }

        // A link that couldn't be made and one that couldn't be registered look the same to the
        // player.
        _context.Resolve<GenericModalFactory>().ShowNoConnectionModal();
        callback(false);
    }

    /// <summary>
    /// Registers the pair of short and long link, and returns true only if the backend reports
    /// success for it.
    /// </summary>
    private async Task<bool> RegisterAsync(string shortLink, string longLink)
    {
        // Answers false at once when offline or not signed in, without sending a request.
        if (!ConnectivityStatusManager.ConnectivityReachable || !_brainCloudManager.IsAuthenticated)
            return false;

        // Turns the two callbacks into one awaitable result. Whichever comes first decides, and a
        // later one is ignored.
        var registered = new TaskCompletionSource<bool>();
        _brainCloudManager.RegisterDeeplink(
            shortLink,
            longLink,
            reply => registered.TrySetResult(reply.Response!.LinkStatus == SocialLinkStatus.Success),
            () => registered.TrySetResult(false));
        return await registered.Task;
    }
}
