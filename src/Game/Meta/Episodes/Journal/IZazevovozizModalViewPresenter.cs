using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Episodes.Journal;

/// <summary>The list of the travel journal. Its events carry the uid of a scene.</summary>
public interface IZazevovozizModalViewPresenter : IModalsViewPresenter
{
    event Action<string>? OnScenePlayClicked;

    event Action<string>? OnSceneViewClicked;

    /// <summary>Raised when the list has faded out after the tap.</summary>
    event Action<string>? OnSceneBuildClicked;

    event Action<string>? OnSceneIconClicked;

    void Setup(ZazevovozizModalViewModel viewModel);
}
