using System.Numerics;
using Tilewind.Meta.Passport.Views;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Passport;

public interface IPassportViewPresenter : IViewPresenter
{
    event Action<PassportTab>? TabSelected;

    event Action? PageFlipButtonClicked;

    event Action? PageFlipBackwardButtonClicked;

    /// <summary>Raised for a vertical swipe, with its way in pixels; y points up.</summary>
    event Action<Vector2>? SwipeRegistered;

    /// <summary>The seconds that a page takes to turn.</summary>
    float FlipAnimationTime { get; }

    PassportTabView GetTabView(PassportTab tab);

    /// <summary>Plays one page's half of a turn. <paramref name="next"/> is true for the page that arrives.</summary>
    void StartAnimation(PassportTabView tabView, bool next, bool down);

    /// <summary>Shows or hides both page buttons. They come back by themselves once a page has come to rest.</summary>
    void SetNavigationButtonStatus(bool active);

    /// <summary>Allows or blocks the page buttons and swipes.</summary>
    void SetModalInteraction(bool allowed);
}
