/*
 * Shows and hides the next-episode button and the title as a pair. Both start hidden at each
 * showing, so the modal can lie unseen over the scene until the controller asks for the button.
 */
using Tilewind.Meta.Episodes.Screens;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Episodes.Completion;

public sealed class SceneCompletionModalViewPresenter : ModalsViewPresenter, ISceneCompletionModalViewPresenter
{
    /// <summary>Holds the next-episode button, which is the view's close button.</summary>
    [Authored]
    internal PopButton _button = null!;

    [Authored]
    internal HudMotion _title = null!;

    [Authored]
    public SceneObject NextEpisodeHighlight { get; internal set; } = null!;

    public void ShowNextEpisodeButton()
    {
        _button.Show();
        _title.Show();
    }

    public void HideNextEpisodeButton()
    {
        _button.Hide();
        _title.Hide();
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Sets the hidden state directly, so that neither part is seen leaving as the modal opens.
        _button.HideNow();
        _title.Snap(isShown: false);
    }
}
