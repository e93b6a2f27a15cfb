using Tilewind.Levels.OutOfMoves;

namespace Tilewind.Levels.Play;

// However a level ends, the player goes back to where levels start.
public partial class LevelController
{
    /// <summary>Offers a booster to whoever has lost, or ends the level.</summary>
    public virtual void ShowBoosterOfferModalOrExit(LevelOutcome outcome) => Leave();

    protected override void OnLevelResultPredicted(LevelResultPredicted message) => ResultReceived = true;

    protected override void OnLevelEnded(LevelEndedEvent message) => Leave();

    private void OnControlMenuClicked() => Leave();

    private void OnMoreMovesCancelled(MoreMovesCancelledEvent message) => Leave();

    private void Leave()
    {
        if (GameController.IsLevelEnded)
            return;

        GameController.IsLevelEnded = true;
        _screensBuilder.ShowScreen(FallbackScreen, onScreenChange: null);
    }
}
