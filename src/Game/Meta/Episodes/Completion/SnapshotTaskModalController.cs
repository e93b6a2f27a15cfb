/*
 * Stands between the photograph's view and the code that waits for its stages. Setup hands over
 * the picture and the target and links the view's events to handlers here, which pass them on
 * through RaiseOnce. Hide and DisposeContext both cut these links and drop the listeners, but only
 * Hide raises OnModalHide.
 */
using System.Numerics;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Episodes.Completion;

/// <summary>Photographs a finished scene. Each event is raised at most once a showing, and then drops its listeners.</summary>
public sealed class SnapshotTaskModalController : BaseModalsController<ISnapshotTaskModalViewPresenter>
{
    public event Action? OnModalHide;

    public event Action? OnSceneCaptured;

    public event Action? OnPhotoStartsFlying;

    public event Action? OnPhotoFinishFlying;

    public event Action? OnPhotoImpact;

    public override bool CanBypassTransition() => true;

    /// <param name="snapshot">Null leaves the frame empty.</param>
    /// <param name="postCardPosition">The world position that the photograph flies to.</param>
    public void Setup(Sprite? snapshot, Vector2 postCardPosition) => DoWhenReady(() =>
    {
        View!.Setup(snapshot);
        View.PostcardPosition = postCardPosition;
        // Removes handlers left by an earlier Setup, so that a second call does not link them
        // twice.
        Unsubscribe();
        View.OnSceneCaptured += SceneCapturedHandler;
        View.PhotoStartsFlying += PhotoStartsFlyingHandler;
        View.PhotoFinishFlying += PhotoFinishFlyingHandler;
        View.OnPhotoImpact += PhotoImpactHandler;
    });

    /// <summary>Writes a text on the photograph's foot.</summary>
    public void SetCaption(string textId) => DoWhenReady(() => View!.SetCaption(textId));

    public override void Hide()
    {
        base.Hide();
        Unsubscribe();
        // Runs before OnModalHide is raised, so listeners that a hide handler adds for the next
        // showing are kept.
        DropListeners();
        RaiseOnce(ref OnModalHide);
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        Unsubscribe();
        DropListeners();
        OnModalHide = null;
    }

    /// <summary>The shutter is the modal's sound.</summary>
    protected override void PlayOpenningSound()
    {
    }

    /// <summary>
    /// Empties the event before calling its listeners. A listener can therefore subscribe again
    /// during the call without being removed afterwards, and a second raise finds nothing to call.
    /// </summary>
    private static void RaiseOnce(ref Action? listeners)
    {
        Action? raised = listeners;
        listeners = null;
        raised?.Invoke();
    }

    private void DropListeners() => OnSceneCaptured = OnPhotoStartsFlying = OnPhotoFinishFlying = OnPhotoImpact = null;

    private void Unsubscribe()
    {
        // There is nothing to unlink while no view exists, for instance when the context is
        // disposed before a showing.
        if (View is null)
            return;

        View.OnSceneCaptured -= SceneCapturedHandler;
        View.PhotoStartsFlying -= PhotoStartsFlyingHandler;
        View.PhotoFinishFlying -= PhotoFinishFlyingHandler;
        View.OnPhotoImpact -= PhotoImpactHandler;
    }

    private void SceneCapturedHandler() => RaiseOnce(ref OnSceneCaptured);

    private void PhotoStartsFlyingHandler() => RaiseOnce(ref OnPhotoStartsFlying);

    private void PhotoFinishFlyingHandler() => RaiseOnce(ref OnPhotoFinishFlying);

    private void PhotoImpactHandler() => RaiseOnce(ref OnPhotoImpact);
}
