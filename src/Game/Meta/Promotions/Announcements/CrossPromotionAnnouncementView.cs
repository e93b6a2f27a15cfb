using Tilewind.App.Platform;

namespace Tilewind.Meta.Promotions.Announcements;

/// <summary>Announces another game, and leads to its page for this platform.</summary>
public sealed class CrossPromotionAnnouncementView : AnnouncementPromotionView
{
    [Authored]
    internal string _androidUpdateLink = "";

    [Authored]
    internal string _iosUpdateLink = "";

    protected override void ButtonAction()
    {
        string platform = PlatformUtil.GetPlatform();
        if (platform == PlatformUtil.ANDROID_IDENTIFIER)
            Pages.Open(_androidUpdateLink);
        else if (platform == PlatformUtil.IOS_IDENTIFIER)
            Pages.Open(_iosUpdateLink);
    }
}
