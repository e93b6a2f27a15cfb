/*
 * Gives callers one method for each destination, so that they need not know addresses or choose
 * between app and web.
 */
namespace Tilewind.App.Links;

/// <summary>Opens the game's web and community pages.</summary>
public interface IExternalLinksOpener
{
    void OpenFacebook();

    void OpenFacebookGroup();

    void OpenCommunityPage();

    void OpenDiscordGroup();

    void OpenInstagram();

    void OpenSupport();

    void OpenTermsOfService();

    void OpenPrivacyPolicyPage();

    void OpenAppStoreAppPage();
}
