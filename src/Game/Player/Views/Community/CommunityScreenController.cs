/*
 * Connects the five buttons of the community screen to their web pages. Init subscribes to the
 * view's events, and each handler passes its address from SocialLinks to the IUrlOpener.
 */
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Links;
using Tilewind.Ui.Views;

namespace Tilewind.Player.Views.Community;

/// <summary>Opens the community page whose button was tapped.</summary>
public sealed class CommunityScreenController : BaseController<ICommunityViewPresenter>
{
    private IUrlOpener _urlOpener = null!;

    /// <summary>Call it once, after the view is set.</summary>
    public override void Init(IContext context)
    {
        _urlOpener = context.Resolve<IUrlOpener>();
        // The handlers are added and not removed again, so a second Init on the same view would
        // open a page twice for one tap. A view that is not yet set would fail here.
        View!.OnFB += OnFBClicked;
        View.OnForum += OnForumClicked;
        View.OnInstagram += OnInstaClicked;
        View.OnTwitter += OnTwitterClicked;
        View.OnYoutube += OnYoutubeClicked;
    }

    private void OnFBClicked() => _urlOpener.OpenUrl(SocialLinks.FacebookUrl);

    private void OnForumClicked() => _urlOpener.OpenUrl(SocialLinks.ForumUrl);

    private void OnInstaClicked() => _urlOpener.OpenUrl(SocialLinks.InstagramUrl);

    private void OnTwitterClicked() => _urlOpener.OpenUrl(SocialLinks.TwitterUrl);

    private void OnYoutubeClicked() => _urlOpener.OpenUrl(SocialLinks.YoutubeUrl);
}
