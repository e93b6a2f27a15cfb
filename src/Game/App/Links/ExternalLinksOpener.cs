/*
 * Picks an address from SocialLinks or GameConstants and hands it to the IUrlOpener. Whether an
 * app is installed is checked at each call, so a change during play takes effect. Only the support
 * page needs more: its address is filled with details of the account, the build and the player.
 */
using System.Globalization;
using Tilewind.App.Constants;
using Tilewind.App.Platform;
using Tilewind.Meta.Social.Sharing;
using Tilewind.Player;

namespace Tilewind.App.Links;

/// <summary>Opens the pages of social networks: in their apps where those are installed, and else on the web.</summary>
public sealed class ExternalLinksOpener(IUrlOpener urlOpener, IAccountManager accountManager, IPlayerManager playerManager)
    : IExternalLinksOpener
{
    private readonly IUrlOpener _urlOpener = urlOpener;
    private readonly IAccountManager _accountManager = accountManager;
    private readonly IPlayerManager _playerManager = playerManager;

    public void OpenFacebook() =>
        _urlOpener.OpenUrl(FacebookApp.IsAvailable ? SocialLinks.GameFacebookAppUri : SocialLinks.GameFacebookUrl);

    public void OpenFacebookGroup() =>
        _urlOpener.OpenUrl(FacebookApp.IsAvailable ? SocialLinks.GameFacebookAppGroupUri : SocialLinks.GameFacebookGroupUrl);

    /// <summary>
    /// This page and the Discord one have no app variant to choose.
    /// </summary>
    public void OpenCommunityPage() => _urlOpener.OpenUrl(SocialLinks.GameCommunityPageUrl);

    public void OpenDiscordGroup() => _urlOpener.OpenUrl(SocialLinks.GameDiscordGroupUrl);

    /// <summary>Does nothing on the desktop; the link is offered only on phones.</summary>
    public void OpenInstagram()
    {
        if (AppDefinesConverter.MobileNotEditor)
            _urlOpener.OpenUrl(
                ShareChannel.Instagram.IsAvailable ? SocialLinks.GameInstagramAppUri : SocialLinks.GameInstagramUrl);
    }

    public void OpenSupport()
    {
        // There may be no player yet; both payer flags are then sent as False.
        IPlayer? player = _playerManager.Player;
        // The order of the arguments must match the placeholders in the configured address. The id
        // is escaped because it becomes part of a URL.
        _urlOpener.OpenUrl(string.Format(
            CultureInfo.InvariantCulture,
            SocialLinks.SupportUrl,
            Uri.EscapeDataString(_accountManager.Profile.Uid),
            PlatformUtil.GetFullAppVersion(),
            PlatformUtil.GetPlatform(),
            player?.IsPayer == true,
            player?.IsWhale == true));
    }

    public void OpenTermsOfService() => _urlOpener.OpenUrl(SocialLinks.TermsOfServiceUrl);

    public void OpenPrivacyPolicyPage() => _urlOpener.OpenUrl(SocialLinks.PrivacyPolicyUrl);

    /// <summary>
    /// This address is a constant of the game, not part of the social configuration.
    /// </summary>
    public void OpenAppStoreAppPage() => _urlOpener.OpenUrl(GameConstants.AppStoreAppPageUrl);
}
