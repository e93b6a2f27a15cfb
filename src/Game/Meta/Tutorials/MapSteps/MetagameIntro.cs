/*
 * Waits for the level's effects, points at the story button to get the construction view
 * requested, points at the first task and builds it, and finally requests the next level.
 * IntroduceStory finds _view, which IntroduceTask relies on, so their order matters. The screen
 * locker bridges the two: it goes on at the end of the first and off once the second has waited
 * for the view. The first three substeps abort off the map, the last does not.
 */
using System.Collections;
using System.Numerics;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Episodes.Screens;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Player;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Meta.Tutorials.MapSteps;

/// <summary>Leads from the first star to the first task of the scene, and from there to the next level.</summary>
public sealed class MetagameIntro : PointingStep
{
    public const string FirstScene = LocationConstants.DefaultLocation;
    private const SubstepFlags Flags = SubstepFlags.BlocksMapScroll | SubstepFlags.BlocksPopups;
    private const float IntroDelaySeconds = 0.3f;
    private const float Intro2DelaySeconds = 1;
    private const float LongestSceneWaitSeconds = 15;

    [Authored]
    internal SceneObject _intro2Screen = null!;

    [Authored]
    internal Vector2 _handOffset2;

    private EpisodeScreenViewPresenter? _view;
    private bool _isBuildRequested;

    public override void Setup()
    {
        base.Setup();
        AddSubstep(WaitForTheLevelFXSequenceCompleted, Flags, IsNotMapScreen);
        AddSubstep(IntroduceStory, Flags, IsNotMapScreen);
        AddSubstep(IntroduceTask, Flags, IsNotMapScreen);
        AddSubstep(RequestLevel);
    }

    private static List<TutorialElementsHighlighter> FindBatchButtons() =>
        TutorialElementsHighlighter.GetElementsOfType(TutorialElements.BatchBuildButton);

    private IEnumerator IntroduceStory()
    {
        _view = FindInScene<EpisodeScreenViewPresenter>();
        ModalsManager.HideAllModals();
        yield return LockScreenFor(IntroDelaySeconds);
        if (_view is null || PointAt(TutorialElements.Story) is not { } story)
        {
            EndEarly();
            yield break;
        }

        // The balance is optional here: the lesson goes on without it, whereas a missing view or
        // story button ends it early.
        if (Highlight(TutorialElements.StarsBalance) is { } stars)
            LeaveTapsToPanel(stars.SceneObject);
        yield return Wait.Until(() => CanRegisterTap);

        // Listening starts before the tap panel moves below the highlighted button, so that the
        // player's own press on it is noticed and not repeated.
        Listen<BuildEpisodicSceneEvent>(OnBuildRequested);
        MoveTapPanelBelowHighlighted();
        yield return Wait.Until(() => _isBuildRequested || IsAnyInput || ModalsManager.IsShowingAModal(includingQueue: false));

        // Any other input, or a modal, ends the wait without a request, so the step clicks the
        // button itself. The flag is read again afterwards, because the click may have set it. If
        // it is still false, the event is sent directly for the first scene.
        if (!_isBuildRequested)
            InvokeButtonClick(story);
        if (!_isBuildRequested)
        {
            BuildEpisodicSceneEvent request = EventDispatcher.GetMessage<BuildEpisodicSceneEvent>();
            request.Set(FirstScene, false, ScreenType.None);
            EventDispatcher.TriggerEvent(request);
        }

        Release();
        _screenLocker.SetActive(true);
    }

    /// <summary>False once the back key, which the locker does not stop, has taken the construction view down.</summary>
    private bool IsConstructing =>
        Context.Resolve<IEpisodicScenesManager>().ScreenMode == EpisodeScreenMode.Construction;

    private void OnBuildRequested(BuildEpisodicSceneEvent message) => _isBuildRequested = true;

    private IEnumerator IntroduceTask()
    {
        EpisodeScreenViewPresenter view = _view!;
        ModalsManager.HideAllModals();
        HideBatchButton();
        yield return Wait.Seconds(Intro2DelaySeconds);
        // Goes on after 15 seconds at the latest, so that a view that doesn't get ready can't keep
        // the screen locked.
        yield return WaitUntil(() => view.CanHideConstruction, LongestSceneWaitSeconds);

        _screenLocker.SetActive(false);

        // The view may have been closed during the wait, and then there is no task to point at.
        if (!IsConstructing)
            yield break;

        _pointerOffset = _handOffset2;
        // Names the first build button only if it has no highlighter yet. With no build buttons at
        // all, nothing is named here.
        if (view.BuildButtons is [var first, ..] && first.SceneObject.Get<TutorialElementsHighlighter>() is null)
            first.SceneObject.NameForTutorials(TutorialElements.MetagameTask);
        if (PointAt(TutorialElements.MetagameTask, _intro2Screen) is not { } task)
            yield break;

        Highlight(TutorialElements.StarsBalance);
        // Leaving construction ends the wait too, and the check after the release then keeps the
        // task from being built.
        yield return Wait.Until(() => IsAnyInput || !IsConstructing);

        Release();
        if (!IsConstructing)
            yield break;

        HideBatchButton();
        _screenLocker.SetActive(true);
        yield return null;
        task.SceneObject.Get<BuildButton>()!.OnPointerClick();
        // Waits out the delay between tasks, the top bar and the star's flight in turn. Asked
        // right after the click, CanHideConstruction could still give the answer from before it.
        yield return Wait.Seconds(view.DelayBetweenTasks + view.EditModeTopBarDelay + view.StarFlyDuration);
        yield return WaitUntil(() => view.CanHideConstruction, LongestSceneWaitSeconds);
        yield return view.HideConstruction();

        // The button has just come back, and grows to its full size before it leaves.
        yield return WaitUntil(
            static () => !FindBatchButtons().Exists(static button => button.SceneObject.ActiveInHierarchy), LongestSceneWaitSeconds);
    }

    private void HideBatchButton()
    {
        List<TutorialElementsHighlighter> buttons = FindBatchButtons();
        buttons.ForEach(static button => button.SetVisible(false));
        // The cleanup shows just the buttons found above, and OrNull skips those destroyed in the
        // meantime.
        Hold(() => buttons.ForEach(static button => button.OrNull()?.SetVisible(true)));
    }

    private IEnumerator RequestLevel()
    {
        // Once the main location is completed, no further level is requested.
        if (Context.Resolve<ILocationManager>().MainProgressionLocation.IsCompleted)
            yield break;

        LevelFlowRequestedEvent request = EventDispatcher.GetMessage<LevelFlowRequestedEvent>();
        request.Set(false, true);
        EventDispatcher.TriggerEvent(request);
    }
}
