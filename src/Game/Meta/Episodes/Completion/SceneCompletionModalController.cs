using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Episodes.Completion;

/// <summary>Lies over a finished scene from its photograph on, and ends with the button that leads to the next one.</summary>
public sealed class SceneCompletionModalController : BaseModalsController<ISceneCompletionModalViewPresenter>
{
    public event Action? OnModalHide;

    public override bool CanBypassTransition() => true;

    public void ShowNextEpisodeButton(bool withHighlight)
    {
        View?.NextEpisodeHighlight.SetActive(withHighlight);
        View?.ShowNextEpisodeButton();
    }

    public void HideNextEpisodeButton() => View?.HideNextEpisodeButton();

    /// <summary>Plays no sound, because the modal is invisible when it opens.</summary>
    protected override void PlayOpenningSound()
    {
    }

    protected override void OnHide()
    {
        base.OnHide();
        OnModalHide?.Invoke();
    }
}
