/*
 * Picks one of two authored links by platform, and uses that choice both for the button's label
 * and for the page that a tap opens.
 */
using Tilewind.App.Platform;

namespace Tilewind.Meta.Promotions.Announcements;

/// <summary>Announces another game, and leads to its page for this platform.</summary>
public sealed class CrossPromotionAnnouncementView : AnnouncementPromotionView
{
    [Authored]
    internal string _androidUpdateLink = "";

    [Authored]
    internal string _iosUpdateLink = "";

    protected override bool LeadsToPage => Link.Length > 0;

    /// <summary>
    /// Empty on other platforms, which makes LeadsToPage false.
    /// </summary>
    private string Link => PlatformUtil.GetPlatform() switch
    {
        PlatformUtil.ANDROID_IDENTIFIER => _androidUpdateLink,
        PlatformUtil.IOS_IDENTIFIER => _iosUpdateLink,
        _ => "",
    };

    protected override void ButtonAction() => Pages.OpenOrThank(Link);
}
