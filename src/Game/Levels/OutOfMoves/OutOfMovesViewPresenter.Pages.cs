/*
 * Changes the modal from one page to another. UpdateContent stores the new mode and data, then
 * either refreshes at once or starts an outro and leaves the refresh to OnContentOutroAnimEnded.
 * RefreshContentByCurrentEvent rebuilds the page from the stored fields: ResetContent hides the
 * parts, and ShowPage turns on those of the mode. During an outro _contentMode therefore already
 * names the new page while the old one is still in view.
 */
using Engine.Clips;
using Tilewind.Ui.Localization;

namespace Tilewind.Levels.OutOfMoves;

// Which page shows, and how one follows the other.
public sealed partial class OutOfMovesViewPresenter
{
    private const string ShuffleTitle = "OOM_SPECIAL_RESHUFFLE_STATE_HEADER";
    private const string UsualTitle = "OUT_OF_MOVES_TITLE";

    [Authored]
    internal LocalizedTextPro _titleLocalization = null!;

    [Authored]
    internal SceneObject _gainsContent = null!;

    [Authored]
    internal SceneObject _lossModalContent = null!;

    [Authored]
    internal SceneObject _shuffleText = null!;

    /// <summary>The warning that giving up costs a life.</summary>
    [Authored]
    internal SceneObject _lifeWarning = null!;

    /// <summary>The guide on top of the offer.</summary>
    [Authored]
    internal List<SceneObject> _topDeduriParts = [];

    /// <summary>The parts shown instead when the win streak's super disco ball is at stake.</summary>
    [Authored]
    internal List<SceneObject> _topSdbParts = [];

    private OutOfMovesContentData _contentData = new();
    private OutOfMovesViewContentMode _contentMode;
    /// <summary>
    /// While this is set, RefreshContentByCurrentEvent does not trigger StartContentIntro.
    /// </summary>
    private bool _isAnimatingContentChange;

    /// <summary>True while the text changes between two warnings; the rest of the page stays.</summary>
    private bool _isAnimatingContentDescriptionChange;

    public void UpdateContent(OutOfMovesViewContentMode contentMode, OutOfMovesContentData contentData, bool skipOutro)
    {
        // The old mode is kept because the choice of animation depends on both ends of the change.
        OutOfMovesViewContentMode old = _contentMode;
        _contentMode = contentMode;
        _contentData = contentData;
        // Both flags start afresh, so a change that was cut short by this call cannot affect the
        // new one.
        _isAnimatingContentChange = false;
        _isAnimatingContentDescriptionChange = false;
        // The same mode or skipOutro goes straight to the refresh. Of the real changes, Gains to
        // SecondModal waits for the outro and returns early, while a change to or from the board
        // starts its animation and refreshes at once.
        if (contentMode != old && !skipOutro)
        {
            LetPageSettle();
            if (contentMode == OutOfMovesViewContentMode.ShowMatch3Board)
            {
                _animator.SetTrigger(OutOfMovesMotion.StartContentOutro);
            }
            else if (old != OutOfMovesViewContentMode.ShowMatch3Board)
            {
                // The page gets its new content once the old one has faded out.
                _isAnimatingContentDescriptionChange = old == OutOfMovesViewContentMode.SecondModal;
                _isAnimatingContentChange = true;
                _animator.SetTrigger(OutOfMovesMotion.ChangeContentOutro);
                return;
            }
            else
            {
                // The way back from the board has its own animation. The flag is set before the
                // refresh below, which would otherwise trigger StartContentIntro on top of it.
                _animator.SetTrigger(OutOfMovesMotion.HideShowGameBoard);
                _isAnimatingContentChange = true;
            }
        }

        RefreshContentByCurrentEvent();
    }

    /// <summary>
    /// The end of the old page's outro brings in the stored page. The flag is cleared before the
    /// refresh so that the intro is triggered. The description flag stays set, as the refresh still
    /// has to pass it to the animator.
    /// </summary>
    [AnimationTriggered(OutOfMovesMotion.ChangeContentOutro)]
    public void OnContentOutroAnimEnded()
    {
        _isAnimatingContentChange = false;
        RefreshContentByCurrentEvent();
    }

    private void RefreshContentByCurrentEvent()
    {
        // The animator gets 1 when the outro has just left SecondModal, as on the way to
        // ThirdModal, and 0 from Gains to SecondModal.
        _animator.SetNumber(OutOfMovesMotion.UpdateContentIntro, _isAnimatingContentDescriptionChange ? 1 : 0);
        if (_contentMode == OutOfMovesViewContentMode.ShowMatch3Board)
        {
            // The window fades as a whole, with the page on it.
            _match3ModeContent.SetActive(true);
            _animator.SetSwitch(OutOfMovesMotion.ShowingBoard, on: true);
            return;
        }

        // The reset comes before every switch below, since it also turns off parts that they turn
        // on again, such as the action button and the banners.
        ResetContent();
        bool isShuffleLost = _contentMode == OutOfMovesViewContentMode.ShuffleLost;
        _shuffleText.SetActive(isShuffleLost);
        // A missing lives manager counts as limited lives, so the warning shows.
        _lifeWarning.SetActive(!isShuffleLost && _livesManager?.IsInfiniteLivesActive != true);
        _actionButton.SceneObject.SetActive(!isShuffleLost);
        _m3ActionButton.SceneObject.SetActive(!isShuffleLost);
        _bannerContainer.SceneObject.SetActive(!isShuffleLost);
        _titleLocalization.SetTextId(isShuffleLost ? ShuffleTitle : UsualTitle);
        CheckForInventoryItems();
        ShowPage();
        // On the first appearance the entrance animation brings the content in, so no separate
        // intro is triggered.
        if (!_firstAppearance && !_isAnimatingContentChange)
            _animator.SetTrigger(OutOfMovesMotion.StartContentIntro);
    }

    private void ResetContent()
    {
        _match3ModeContent.SetActive(false);
        _animator.SetSwitch(OutOfMovesMotion.ShowingBoard, on: false);
        _gainsContent.SetActive(false);
        ShowTopParts(deduri: false, sdb: false);
        _shuffleText.SetActive(false);
        _actionButton.SceneObject.SetActive(false);
        _bannerContainer.SceneObject.SetActive(false);
        _lossModalContent.SetActive(false);
    }

    private void ShowPage()
    {
        // ShuffleLost has no case: its page consists of what the refresh has already switched on,
        // and the parts that ResetContent hid stay hidden.
        switch (_contentMode)
        {
            case OutOfMovesViewContentMode.Gains:
                _gainsContent.SetActive(true);
                // On the offer exactly one of the two groups shows. The warnings never show the
                // guide, only the disco ball parts if that is at stake.
                ShowTopParts(deduri: !_contentData.SdbLost, sdb: _contentData.SdbLost);
                _escalatingMoves.EnableBadge();
                break;

            case OutOfMovesViewContentMode.SecondModal:
                ShowTopParts(deduri: false, sdb: _contentData.SdbLost);
                SetupSecondModalContent();
                break;

            case OutOfMovesViewContentMode.ThirdModal:
                ShowTopParts(deduri: false, sdb: _contentData.SdbLost);
                SetupThirdModalContent();
                break;
        }
    }

    private void ShowTopParts(bool deduri, bool sdb)
    {
        foreach (SceneObject part in _topDeduriParts)
            part.SetActive(deduri);

        foreach (SceneObject part in _topSdbParts)
            part.SetActive(sdb);
    }
}
