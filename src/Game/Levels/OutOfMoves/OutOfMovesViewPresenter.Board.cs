/*
 * Opens the level's board behind the modal and closes it again. SetupGridVerticalPositions has to
 * come first, since OpenBoard reads the camera, the grid's edges and the goal panel that it
 * stores. OpenBoard locks the page's buttons, raises the scrims and then ShowMatch3Board. Both
 * ways back, CloseBoard and HideScrimsBeforeAction, hand EndBoard to HideScrims to undo this.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Levels.Goals;

namespace Tilewind.Levels.OutOfMoves;

// The look at the board behind the modal.
public sealed partial class OutOfMovesViewPresenter
{
    [Authored]
    internal SceneObject _match3ModeContent = null!;

    [Authored]
    internal UiButton _showMatch3BoardButton = null!;

    [Authored]
    internal UiButton _closeMatch3Button = null!;

    [Authored]
    internal OutOfMovesMatch3BoardViewer _match3Viewer = null!;

    private (float Top, float Bottom) _gridVerticalPositions;
    private ViewCamera _levelCamera = null!;
    private GoalResourcesPanel _goalResourcesPanel = null!;

    public void SetupGridVerticalPositions(
        (float Top, float Bottom) gridVerticalPositions, ViewCamera levelCamera, GoalResourcesPanel goalResourcesPanel)
    {
        _gridVerticalPositions = gridVerticalPositions;
        _levelCamera = levelCamera;
        _goalResourcesPanel = goalResourcesPanel;
    }

    private void OpenBoard()
    {
        SetButtonsInteractable(false);
        _match3ModeContent.SetActive(true);
        _match3Viewer.ShowScrimAtPositions(_levelCamera, _gridVerticalPositions.Top, _gridVerticalPositions.Bottom);
        if (_goalResourcesPanel.InverseMaskTarget.OrNull() is { } target)
            MatchGoalMaskScaleAndPosition(target);

        ShowMatch3Board();
    }

    private void CloseBoard()
    {
        AudioProxy.PlaySound("GenericButtonTap");
        // EndBoard runs before the event, so listeners of HideMatch3Board find the page's buttons
        // unlocked.
        _match3Viewer.HideScrims(() =>
        {
            EndBoard();
            HideMatch3Board();
        });
    }

    private void HideScrimsBeforeAction()
    {
        // Purchase and UseInventoryItem call this on every page, but only the open board has
        // scrims to take down. HideMatch3Board is not raised on this way out.
        if (_contentMode == OutOfMovesViewContentMode.ShowMatch3Board)
            _match3Viewer.HideScrims(EndBoard);
    }

    private void EndBoard()
    {
        _match3ModeContent.SetActive(false);
        SetButtonsInteractable(true);
    }

    private void SetButtonsInteractable(bool areInteractable)
    {
        _actionButton.Interactable = areInteractable;
        _showMatch3BoardButton.Interactable = areInteractable;
        CloseButton!.Interactable = areInteractable;
    }

    /// <summary>Fits the hole in the cover to the goal panel.</summary>
    private void MatchGoalMaskScaleAndPosition(UiRect target)
    {
        // The panel's corners go through screen space into the mask parent's space. Local corners
        // (10, 20) and (110, 60) give a size of (100, 40) and a centre of (60, 40). If either
        // conversion fails, the mask keeps its old fit.
        UiRect mask = _match3Viewer.InverseMaskTransform;
        Rect seen = target.Rect;
        if (!TryToLocal(mask.Parent!, target.ToScreen(new Vector2(seen.X, seen.Y)), out Vector2 lowerLeft)
            || !TryToLocal(mask.Parent!, target.ToScreen(new Vector2(seen.XMax, seen.YMax)), out Vector2 upperRight))
            return;

        mask.SizeDelta = upperRight - lowerLeft;
        mask.AnchoredPosition = (lowerLeft + upperRight) / 2;
    }

    private static bool TryToLocal(Transform place, Vector2 screenPoint, out Vector2 local) =>
        ScreenPoints.TryToLocal(place, camera: null, screenPoint, out local);
}
