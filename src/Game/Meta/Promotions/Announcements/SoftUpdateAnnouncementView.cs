using Tilewind.App.Constants;

namespace Tilewind.Meta.Promotions.Announcements;

/// <summary>Tells of a new version, and leads to the game's store page.</summary>
public sealed class SoftUpdateAnnouncementView : AnnouncementPromotionView
{
    protected override bool LeadsToPage => GameConstants.AppStoreAppPageUrl.Length > 0;

    protected override void ButtonAction() =>
        Pages.OpenOrThank(GameConstants.AppStoreAppPageUrl, ExternalLinksOpener.OpenAppStoreAppPage);
}
