using Tilewind.Ui.Views;

namespace Tilewind.Player.Views.ChangeName;

public interface IChangeNameViewPresenter : IViewPresenter
{
    /// <summary>Empty while no avatar is selected.</summary>
    string SelectedAvatar { get; }

    /// <summary>The last name that was accepted.</summary>
    string SelectedDisplayName { get; }

    /// <summary>Opens the name field for typing, and marks the display name as chosen.</summary>
    void EnableInputField();
}
