using Tilewind.Ui.Views;

namespace Tilewind.Player.Views.Community;

/// <summary>Five buttons that lead to the game's community pages.</summary>
public interface ICommunityViewPresenter : IViewPresenter
{
    event Action? OnFB;

    event Action? OnForum;

    event Action? OnTwitter;

    event Action? OnInstagram;

    event Action? OnYoutube;
}
