/*
 * Turns taps on five community buttons into events and hides the buttons whose links are empty.
 * OnCreated ties each button to its event once, and OnShow then matches the visibility of each
 * button to its address in SocialLinks. The class opens no page itself: a subscriber to the events
 * decides what a tap does.
 */
using Tilewind.App.Links;
using Tilewind.Ui.Views;

namespace Tilewind.Player.Views.Community;

/// <inheritdoc cref="ICommunityViewPresenter"/>
public sealed class CommunityViewPresenter : ViewPresenter, ICommunityViewPresenter
{
    [Authored]
    internal UiButton _fbButton = null!;

    [Authored]
    internal UiButton _forumButton = null!;

    [Authored]
    internal UiButton _twitterButton = null!;

    [Authored]
    internal UiButton _instaButton = null!;

    [Authored]
    internal UiButton _youtubeButton = null!;

    public event Action? OnFB;

    public event Action? OnForum;

    public event Action? OnTwitter;

    public event Action? OnInstagram;

    public event Action? OnYoutube;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Each lambda reads its event at the moment of the tap, so subscribers can be added after
        // this wiring, and a tap without a subscriber does nothing.
        _fbButton.Clicked.Add(() => OnFB?.Invoke());
        _forumButton.Clicked.Add(() => OnForum?.Invoke());
        _twitterButton.Clicked.Add(() => OnTwitter?.Invoke());
        _instaButton.Clicked.Add(() => OnInstagram?.Invoke());
        _youtubeButton.Clicked.Add(() => OnYoutube?.Invoke());
    }

    /// <summary>A link without an address has no button.</summary>
    protected override void OnShow()
    {
        _fbButton.SceneObject.SetActive(SocialLinks.FacebookUrl.Length > 0);
        _forumButton.SceneObject.SetActive(SocialLinks.ForumUrl.Length > 0);
        _twitterButton.SceneObject.SetActive(SocialLinks.TwitterUrl.Length > 0);
        _instaButton.SceneObject.SetActive(SocialLinks.InstagramUrl.Length > 0);
        _youtubeButton.SceneObject.SetActive(SocialLinks.YoutubeUrl.Length > 0);
    }
}
