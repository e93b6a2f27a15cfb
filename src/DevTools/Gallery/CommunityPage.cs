using Tilewind.App.Links;
using Tilewind.Player.Views.Community;

namespace Tilewind.DevTools.Gallery;

/// <summary>The community view, which no screen of the game opens, with an address behind every button.</summary>
internal static class CommunityPage
{
    [GalleryPage("community")]
    public static void Build(GallerySheet sheet)
    {
        const string address = "https://example.com";
        GalleryScene.LoadTexts(sheet.Config);
        SocialLinks.FacebookUrl = SocialLinks.ForumUrl = SocialLinks.TwitterUrl = address;
        SocialLinks.InstagramUrl = SocialLinks.YoutubeUrl = address;
        Templates.Copy(Templates.Get("Community")!, sheet.Root.Transform).Get<CommunityViewPresenter>()!.Show();
    }
}
