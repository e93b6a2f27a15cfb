/*
 * Takes the group's address both for the label's check and for the tap, which passes it to
 * Pages.OpenOrThank with OpenFacebookGroup.
 */
using Tilewind.App.Links;

namespace Tilewind.Meta.Promotions.Announcements;

/// <summary>Invites the player to the game's community group.</summary>
public class JoinCommunityAnnouncementView : AnnouncementPromotionView
{
    protected override bool LeadsToPage => SocialLinks.GameFacebookGroupUrl.Length > 0;

    protected override void ButtonAction() =>
        Pages.OpenOrThank(SocialLinks.GameFacebookGroupUrl, ExternalLinksOpener.OpenFacebookGroup);
}
