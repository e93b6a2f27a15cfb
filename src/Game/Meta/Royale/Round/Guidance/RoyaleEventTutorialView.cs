/*
 * Runs the tutorial as a sequence of steps driven by taps on one button. Launch resets everything
 * and activates the first step after a short delay; OnNextStep advances or closes the canvas.
 * ActivateTutorialStep moves the step's element out of the modal, and _lifted remembers where
 * ParentTfsBack must return it. Init must come before Launch and needs at least as many elements
 * as there are steps.
 */
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Royale.Round.Guidance;

/// <summary>Walks the player through the main modal. Each step lifts one element above the overlay and explains it.</summary>
public sealed class RoyaleEventTutorialView : QzvComponent
{
    private const float TimeDelayBeforeFirstStep = 0.1f;

    [Authored]
    internal SceneObject _tutorialCanvas = null!;

    [Authored]
    internal RoyaleEventTutorialStep[] _tutorialSteps = [];

    [Authored]
    internal UiButton _nextStepButton = null!;

    /// <summary>Swallows taps while it is enabled.</summary>
    [Authored]
    internal UiGraphic _overlayGraphic = null!;

    /// <summary>The seconds for which taps are swallowed after each change of step.</summary>
    [Authored]
    internal float _nonInteractableCanvasPauseDuration = 0.7f;

    private IReadOnlyList<Transform> _tutorialStepObjects = [];
    private IVibrationsWrapper? _vibrations;
    /// <summary>
    /// Null while no element is away from its place in the modal.
    /// </summary>
    private (Transform Element, Transform? InitialParent, int InitialSiblingIndex)? _lifted;
    private int _currentTutorialStepIndex;
    private Tween? _pauseTween;

    /// <param name="tutorialStepObjects">One element of the modal for each step.</param>
    public void Init(IContext context, IReadOnlyList<Transform> tutorialStepObjects)
    {
        _vibrations = context.Resolve<IVibrationsWrapper?>(allowNull: true);
        _tutorialStepObjects = tutorialStepObjects;
        _nextStepButton.ReplaceOnClick(OnNextStep);
        _tutorialCanvas.SetActive(false);
    }

    public void Launch(bool shouldShow)
    {
        // Needed even if nothing is to be shown, as an earlier run may still hold an element.
        ResetState();
        _tutorialCanvas.SetActive(shouldShow);
        if (!shouldShow)
            return;

        _currentTutorialStepIndex = 0;
        foreach (RoyaleEventTutorialStep step in _tutorialSteps)
            step.HideInstantly();

        // The pause of 0.7 seconds outlasts the delay of 0.1, so a tap cannot advance before the
        // first step is active.
        MakeCanvasTemporaryNonInteractable();
        Tweens.Delay(TimeDelayBeforeFirstStep, () => ActivateTutorialStep(_currentTutorialStepIndex), this);
    }

    public void ResetState()
    {
        this.StopTweens();
        ParentTfsBack();
    }

    private void ActivateTutorialStep(int index)
    {
        _vibrations?.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);
        // The previous element must be back before the next index is read. If two neighbours have
        // indices 2 and 3, the second would otherwise be recorded at 2.
        ParentTfsBack();
        if (index > 0)
            _tutorialSteps[index - 1].Hide();

        _tutorialSteps[index].Show();
        Transform element = _tutorialStepObjects[index];
        // Recorded before SetParent, which changes both values.
        _lifted = (element, element.Parent, element.SiblingIndex);
        element.SetParent(_tutorialSteps[index].Transform);
    }

    private void OnNextStep()
    {
        MakeCanvasTemporaryNonInteractable();
        if (++_currentTutorialStepIndex < _tutorialSteps.Length)
        {
            ActivateTutorialStep(_currentTutorialStepIndex);
            return;
        }

        // After the last step the element goes home before the canvas that holds it is switched
        // off, or it would vanish too.
        ParentTfsBack();
        _tutorialCanvas.SetActive(false);
    }

    private void MakeCanvasTemporaryNonInteractable()
    {
        _overlayGraphic.Enabled = true;
        // Restarts the pause, so that an older delay cannot end the new one early.
        _pauseTween?.Stop();
        _pauseTween = Tweens.Delay(_nonInteractableCanvasPauseDuration, () => _overlayGraphic.Enabled = false, this);
    }

    private void ParentTfsBack()
    {
        if (_lifted is not var (element, parent, siblingIndex))
            return;

        // The parent comes first, because the index counts among its children.
        element.SetParent(parent);
        element.SiblingIndex = siblingIndex;
        _lifted = null;
    }
}
