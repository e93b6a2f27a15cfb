using Tilewind.Match3.Render;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Offers more moves when a level has run out of them, and warns of what giving up costs.</summary>
public sealed partial class OutOfMovesController : BaseModalsController<IOutOfMovesViewPresenter>
{
    private OutOfMovesContentData _cachedContentData;
    private OutOfMovesViewContentMode _currentContentMode;
    private LevelOutcome _currentOutcome;
    private int _purchasePlus5Counter;
    private bool _skipBanner;
    private (float Top, float Bottom) _gridVerticalPositions;
    private ViewCamera _levelCamera = null!;
    private IGoalResourcesPanel _goalResourcesPanel = null!;

    public void Setup(OutOfMovesContentData outOfMovesContentData)
    {
        _cachedContentData = outOfMovesContentData;
        _skipBanner = outOfMovesContentData.SkipBanner;
        _purchasePlus5Counter = outOfMovesContentData.PurchasePlus5Counter;
        _currentOutcome = outOfMovesContentData.CurrentOutcome;
        _currentContentMode = _currentOutcome == LevelOutcome.ShuffleFailed
            ? OutOfMovesViewContentMode.ShuffleLost
            : OutOfMovesViewContentMode.Gains;
    }

    /// <param name="gridVerticalPositions">The upper and the lower edge of the board in the world.</param>
    /// <param name="levelCamera">The camera that shows the board.</param>
    /// <param name="goalResourcesPanel">Stays visible while the player looks at the board.</param>
    public void SetupGridPosition(
        (float Top, float Bottom) gridVerticalPositions, ViewCamera levelCamera, IGoalResourcesPanel goalResourcesPanel)
    {
        _gridVerticalPositions = gridVerticalPositions;
        _levelCamera = levelCamera;
        _goalResourcesPanel = goalResourcesPanel;
    }
}
