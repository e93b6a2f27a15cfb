using System.Numerics;
using Tilewind.DevTools.Bots;
using Tilewind.Levels;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Meta.Tutorials.LevelSteps;
using Tilewind.Meta.Tutorials.MapSteps;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Journeys;

/// <summary>Leads a <see cref="Journey"/> through levels by the map's buttons, doing what each tutorial asks.</summary>
/// <remarks>
/// Levels are won the quick way once no step wants anything. It fails when a step plays twice, when a step asks for a touch
/// over a modal that is not its subject, and when nothing moves on.
/// </remarks>
internal sealed class GuidedWalk(Journey journey)
{
    /// <summary>Long enough for a step that is due to start and to pass its tap threshold.</summary>
    private const double LookingSeconds = 0.6;

    private const double LongestLevelSeconds = 180;

    private readonly List<string> _playedSteps = [];
    private BaseStep? _lastStep;

    /// <summary>The sequence and just-in-time steps that have played, in order.</summary>
    public IReadOnlyList<string> PlayedSteps => _playedSteps;

    /// <summary>Plays on until that level is won and the map shows.</summary>
    public void Win(int level) => journey.WaitUntil(
        () =>
        {
            Act();
            return journey.IsOn(ScreenType.Map) && journey.Resolve<ILocationManager>().GetLevelStage($"level{level}") > 0;
        },
        $"level {level} is won",
        LongestLevelSeconds);

    private void Act()
    {
        object before = DescribeScene();
        journey.Run(LookingSeconds);
        NoteStep();
        if (!before.Equals(DescribeScene()))
            return;

        if (TutorialGuide.FindTouch() is var (from, to))
            Follow(from, to);
        else if (TutorialGuide.HoldsInput)
            return;
        else if (journey.Modals.CurrentActiveModal is { } modal)
            JourneyLevels.Dismiss(journey, modal.GetView is StartLevelViewPresenter || !journey.IsOn(ScreenType.Map));
        else if (journey.IsOn(ScreenType.Levels))
            PlayBoard();
        else if (journey.Game.IsFlowOver && TutorialGuide.Step is null or StartModalStep && journey.CanTap("LevelButton"))
            journey.Tap("LevelButton");
    }

    /// <summary>The walk acts only when this has stayed the same for a while.</summary>
    private object DescribeScene() =>
        (TutorialGuide.Step, TutorialGuide.FindTouch() is null, journey.Modals.CurrentActiveModal, journey.IsOn(ScreenType.Map));

    private void NoteStep()
    {
        BaseStep? step = TutorialGuide.Step;
        if (step is not null && step != _lastStep)
        {
            if (_playedSteps.Contains(step.Name))
                throw journey.Fail($"{step.Name} plays a second time");

            _playedSteps.Add(step.Name);
        }

        _lastStep = step;
    }

    private void Follow(Vector2 from, Vector2 to)
    {
        bool isOverOtherModal = journey.Modals.CurrentActiveModal is { } modal && TutorialGuide.Step switch
        {
            null => false,
            StartModalStep => modal.GetView is not StartLevelViewPresenter,
            SocialHudButtonIntro or AskForLivesIntro => !journey.Modals.IsShowingModal(ModalsType.Social),
            _ => true,
        };
        if (isOverOtherModal)
            throw journey.Fail($"{TutorialGuide.Step!.Name} shows together with a modal");

        if (from == to)
            journey.TapAt(from);
        else
            journey.Stage.Drag(from, to);
    }

    private void PlayBoard()
    {
        if (Sight.Find<GameController>() is not { IsInputLocked: false, GameEnded: false })
            return;

        if (TutorialGuide.Step is FirstMoveStep)
        {
            journey.Swap();
        }
        else if (TutorialGuide.Step is null)
        {
            // The step that explains the menu leaves it open.
            if (journey.Sees("LEVEL_MENU_CONTINUE"))
                journey.Tap("LEVEL_MENU_CONTINUE");
            else
                journey.Win();
        }
    }
}
