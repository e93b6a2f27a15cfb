using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Social.TeamScreen;

public interface ISocialViewPresenter : IModalsViewPresenter
{
    /// <summary>The screen waits for the backend.</summary>
    bool IsLoading { get; }
}
