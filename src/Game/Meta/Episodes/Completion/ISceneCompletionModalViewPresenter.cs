using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Episodes.Completion;

public interface ISceneCompletionModalViewPresenter : IModalsViewPresenter
{
    /// <summary>Shown around the button when a new scene is ready.</summary>
    SceneObject NextEpisodeHighlight { get; }

    void ShowNextEpisodeButton();

    void HideNextEpisodeButton();
}
