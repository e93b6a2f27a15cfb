using Tilewind.App.Contexts;
using Tilewind.Meta.Passport.Views;

namespace Tilewind.Meta.Passport;

/// <summary>One page of the passport, as its modal drives it.</summary>
public interface IPassportTabController
{
    PassportTabView View { get; }

    bool CanBeFlipped { get; }

    int CurrentPageNumber { get; }

    void Init(IContext context, Action hideModal, Action resetHideCallback, PassportModalController modal);

    void SetView(PassportTabView view);

    void SetupPageNumber(int pageNumber);

    void Show();

    /// <summary>Called when the page begins to turn away. <see cref="Hide"/> follows at the end of the turn.</summary>
    void PrepareForHideFlipping();

    void Hide();

    /// <summary>Drops the callbacks of <see cref="Init"/>.</summary>
    void Destroy();
}
