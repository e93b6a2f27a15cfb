using Tilewind.App.Links;

namespace Tilewind.Meta.Promotions.Announcements;

/// <summary>Invites the player to the game's community group.</summary>
public class JoinCommunityAnnouncementView : AnnouncementPromotionView
{
    protected override void ButtonAction() => Pages.Open(SocialLinks.GameFacebookGroupUrl, ExternalLinksOpener.OpenFacebookGroup);
}
