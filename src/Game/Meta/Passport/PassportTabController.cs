using Tilewind.Meta.Passport.Views;

namespace Tilewind.Meta.Passport;

/// <summary>Drives one page of the passport.</summary>
public abstract class PassportTabController(PassportTabView view, PassportModalController modal)
{
    public PassportTabView View { get; } = view;

    protected PassportModalController PassportModalController { get; } = modal;

    public void Show(int pageNumber)
    {
        View.SetupPageNumber(pageNumber);
        Unsubscribe();
        Subscribe();
        View.Show();
    }

    public void Hide()
    {
        View.Hide();
        Unsubscribe();
    }

    protected abstract void Subscribe();

    protected abstract void Unsubscribe();
}
