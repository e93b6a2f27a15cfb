/*
 * Builds the tutorial scene object in code and wires its parts together. Build first makes the
 * canvas, a switched-off holder for step templates and the overlay shared by the lessons. It then
 * fills the catalog with lessons and sequence steps, and last adds the playback controller, which
 * refers to the catalog and the overlay. AddStep makes the frame common to the steps, and
 * AddHandStep and AddArrowStep put a speech and a pointer on top of it.
 */
using System.Numerics;
using Tilewind.Content;
using Tilewind.Meta.Episodes.Scenes;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Meta.Tutorials.Lessons;
using Tilewind.Meta.Tutorials.LevelSteps;
using Tilewind.Meta.Tutorials.MapSteps;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Look;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Tutorials;

/// <summary>The tutorial object: the playback controller, the lessons' overlay, and all steps.</summary>
[Template(GenericResKeys.TutorialPrefab)]
internal static class TutorialTemplate
{
    private const Character Penguin = Character.Deduri;
    private const Character Tortoise = Character.Zazaz;

    /// <summary>The height of a speech between the level's header and its board.</summary>
    private const float AboveBoard = 620;

    /// <summary>The height of a speech below an arrow at the last of the map's side buttons.</summary>
    private const float BelowSideButtons = -340;

    /// <summary>
    /// Distances between a pointer and its target. An arrow that points down sits 160 above the
    /// target, and one that points up sits 150 below it.
    /// </summary>
    private static readonly Vector2 s_above = new(0, 160);
    private static readonly Vector2 s_below = new(0, -150);

    /// <summary>
    /// The order matters: the overlay must exist before the lessons, which each keep a reference to
    /// it, and both overlay and catalog must exist before the controller is wired.
    /// </summary>
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        SceneObject canvas = ui.Canvas(root, "Tutorials", TutorialLook.DimmerOrder);
        canvas.Get<UiCanvas>()!.Layer = OrderLayer.Overlay;
        SceneObject templates = ui.Object(canvas, "StepTemplates");
        // Templates serve as models for copies, so their holder is switched off and they do not
        // show up themselves.
        templates.SetActive(false);
        Match3TutorialSceneObjectProxy overlay = AddOverlay(ui, canvas);
        TutorialStepCatalog catalog = root.Add<TutorialStepCatalog>();
        catalog._stepRoot = ui.Object(canvas, "Steps").Transform;
        catalog._match3StepsRoot = AddLessons(ui, canvas, overlay);
        catalog._tutorialStepPrefabs = AddSequenceSteps(ui, templates);
        // The controller gets its fields in the callback of Add. The just-in-time steps are made
        // there too, with their templates below the switched-off holder and their setups directly
        // on the canvas.
        root.Add<TutorialPlaybackController>(controller =>
        {
            (controller._catalog, controller._match3TutorialSceneObjectProxy) = (catalog, overlay);
            controller._jitSteps = AddJustInTimeSteps(ui, canvas, templates);
        });
        return root;
    }

    /// <summary>
    /// The catalog finds these steps by comparing their names with the Prefab column of the table.
    /// A step is named after its class unless it is renamed here, so a class used more than once
    /// needs separate names.
    /// </summary>
    private static List<BaseStep> AddSequenceSteps(UiBuilder ui, SceneObject parent)
    {
        var story = AddHandStep<MetagameIntro>(ui, parent, Penguin, "TUTORIAL_FIRST_STAR", 130);
        story._intro2Screen = ui.TutorialDialog(story.SceneObject, Tortoise, "TUTORIAL_FIRST_TASK", 560);
        // The second speech of this step has its own hand offset, while the first uses the one set
        // by AddHandStep.
        story._handOffset2 = new Vector2(10, 90);

        var settings = AddStep<SettingsIntroTutorial>(ui, parent);
        settings._intro1Screen = ui.TutorialDialog(settings.SceneObject, Tortoise, "TUTORIAL_MENU", -566);
        settings._intro2Screen = ui.TutorialDialog(settings.SceneObject, Tortoise, "TUTORIAL_SWITCHES", -600, dims: false);
        settings._arrowHolder = ui.Arrow(settings.SceneObject, ArrowDirection.Down);

        var social = AddArrowStep<SocialHudButtonIntro>(ui, parent, "TUTORIAL_TEAMS", 0, ArrowDirection.Down);
        social._secondDialogHolder = ui.TutorialDialog(social.SceneObject, Penguin, "TUTORIAL_JOIN_TEAM", -400);

        var gifts = AddArrowStep<ButlersGiftIntro>(ui, parent, "TUTORIAL_STREAK_GIFTS", -620, ArrowDirection.Up);
        // Replaces the offset of 150 below the target that AddArrowStep chose for an upward arrow,
        // which puts the arrow 40 lower.
        gifts._pointerOffset = new Vector2(0, -190);
        return
        [
            story, settings, social, gifts,
            AddBoosterIntro("LineBreakerIntro", "linecrush", "TUTORIAL_START_LINE_BREAKER", -264),
            AddBoosterIntro("BombIntro", "bomb", "TUTORIAL_START_BOMB", 0),
            AddBoosterIntro("ColorBombIntro", "lightningstrike", "TUTORIAL_START_COLOR_BOMB", 264),
            AddArrowStep<GetUsername>(ui, parent, "TUTORIAL_NAME", 480, ArrowDirection.Up),
            AddArrowStep<BasketIntro>(ui, parent, "TUTORIAL_BASKET", BelowSideButtons, ArrowDirection.Up),
            AddHandStep<ReplayIntro>(ui, parent, Penguin, "TUTORIAL_REPLAY", 400),
        ];

        // The three booster intros share one class, so each gets its own name in place of the
        // class name; otherwise a lookup by name could not tell them apart. The slots lie 264
        // apart around the centre, so slotX shifts the arrow sideways from a common target, and it
        // sits 200 above instead of the usual 160.
        BaseStep AddBoosterIntro(string name, string booster, string textId, float slotX)
        {
            var step = AddArrowStep<BoostersIntro>(ui, parent, textId, 710, ArrowDirection.Down);
            (step.SceneObject.Name, step._requiredBoosters, step._pointerOffset) = (name, [booster], new Vector2(slotX, 200));
            return step;
        }
    }

    /// <summary>
    /// These setups do not come from the tutorial table. Their step and level uid are fixed here,
    /// and the controller receives them directly instead of through the catalog.
    /// </summary>
    private static List<BaseTutorialStepSetup> AddJustInTimeSteps(UiBuilder ui, SceneObject canvas, SceneObject templates)
    {
        var firstLevel = AddStep<FirstLevel>(ui, templates);
        firstLevel._intro1Screen = ui.DialogBelowBoard(firstLevel.SceneObject, Penguin, "TUTORIAL_FIRST_MOVE");
        var grass = AddStep<Level4>(ui, templates);
        grass._intro1Screen = ui.DialogBelowBoard(grass.SceneObject, Tortoise, "TUTORIAL_THICK_GRASS");
        var quests = AddStep<QuestsIntro>(ui, templates);
        quests._captainTravel1Screen = ui.TutorialDialog(quests.SceneObject, Tortoise, "TUTORIAL_PASSPORT", 0);
        return
        [
            AddSetup<FirstMoveSetup>(firstLevel, "level1"),
            AddSetup<FirstMoveSetup>(grass, "level9"),
            AddSetup<PlayFirstLevelSetup>(AddHandStep<PlayFirstLevel>(ui, templates, Penguin, "TUTORIAL_PLAY", -320), "level1"),
            AddSetup<QuestsIntroSetup>(quests, "level12"),
            AddSetup<AskForLivesSetup>(
                AddArrowStep<AskForLivesIntro>(ui, templates, "TUTORIAL_ASK_FOR_LIVES", 0, ArrowDirection.Down), ""),
        ];

        // The setup lives on the canvas, outside the switched-off holder, and only refers to the
        // template inside it. Its object is named after the step, so FirstLevel gives
        // FirstLevelSetup.
        BaseTutorialStepSetup AddSetup<TSetup>(BaseStep step, string levelUid)
            where TSetup : BaseTutorialStepSetup, new() =>
            ui.Object(canvas, step.Name + "Setup").Add<TSetup>(setup =>
                (setup._name, setup._levelUid, setup._stepPrefab) = (step.Name, levelUid, step));
    }

    /// <summary>
    /// Makes one step for each lesson of the book, all of the same class and all sharing the one
    /// overlay. The returned transform becomes the root in which the catalog looks up steps by
    /// name, so lesson names must be unique and must match the Prefab column.
    /// </summary>
    private static Transform AddLessons(UiBuilder ui, SceneObject canvas, Match3TutorialSceneObjectProxy overlay)
    {
        SceneObject lessons = ui.Object(canvas, "Lessons");
        foreach (Lesson lesson in LessonBook.All)
        {
            var step = AddStep<Match3Tutorial>(ui, lessons);
            (step.SceneObject.Name, step._match3TutorialSceneObjectProxy) = (lesson.Name, overlay);
            // A lesson without a required booster gets an empty list, not null.
            step._requiredBoosters = lesson.RequiredBooster is { } booster ? [booster] : [];
        }

        return lessons.Transform;
    }

    /// <summary>
    /// Makes what the steps have in common: a screen locker and a panel for taps. The step comes
    /// back switched off, and the caller adds the speech and the pointer.
    /// </summary>
    private static TStep AddStep<TStep>(UiBuilder ui, SceneObject parent)
        where TStep : BaseStep, new()
    {
        SceneObject root = ui.Object(parent, typeof(TStep).Name);
        // Switching the object off before its parts are added keeps a half-built step from
        // showing.
        root.SetActive(false);
        TStep step = root.Add<TStep>();
        step._screenLocker = ui.TouchLayer(root, "ScreenLocker", TutorialLook.LockerOrder);
        SceneObject panel = ui.TouchLayer(root, "TapPanel", BaseStep.TapPanelSortingOrderAboveHighlighted);
        // Panel and step refer to each other: the panel needs the step to report taps to, and the
        // step needs the panel's canvas.
        panel.Add<TutorialTapPanel>(taps => taps._step = step);
        step._tapPanelCanvas = panel.Get<UiCanvas>()!;
        return step;
    }

    /// <summary>
    /// Adds a speech and a tapping hand. The caller may still replace the offset afterwards, since
    /// it is a plain field.
    /// </summary>
    private static TStep AddHandStep<TStep>(UiBuilder ui, SceneObject parent, Character speaker, string textId, float y)
        where TStep : PointingStep, new()
    {
        var step = AddStep<TStep>(ui, parent);
        step._dialogHolder = ui.TutorialDialog(step.SceneObject, speaker, textId, y);
        step._pointer = ui.Pointer(step.SceneObject, "Hand");
        step._pointerOffset = new Vector2(20, -10);
        ui.Hand(step._pointer.SceneObject, HandMovement.Tap);
        return step;
    }

    private static TStep AddArrowStep<TStep>(UiBuilder ui, SceneObject parent, string textId, float y, ArrowDirection direction)
        where TStep : PointingStep, new()
    {
        var step = AddStep<TStep>(ui, parent);
        step._dialogHolder = ui.TutorialDialog(step.SceneObject, Penguin, textId, y);
        step._pointer = ui.Arrow(step.SceneObject, direction);
        // Only Down puts the arrow above the target. Any other direction falls to the offset below
        // it, so a sideways arrow would need its own case.
        step._pointerOffset = direction == ArrowDirection.Down ? s_above : s_below;
        return step;
    }

    /// <summary>
    /// Builds the overlay once for all lessons. It starts switched off, like the steps.
    /// </summary>
    private static Match3TutorialSceneObjectProxy AddOverlay(UiBuilder ui, SceneObject canvas)
    {
        SceneObject root = ui.Object(canvas, "LessonOverlay");
        root.SetActive(false);
        var overlay = root.Add<Match3TutorialSceneObjectProxy>();
        overlay._group = root.Add<UiGroup>();
        // The anchors lie a little outside the speech height of 620, at 620 + 30 = 650 above the
        // centre and at -620 - 60 = -680 below it.
        overlay._topHudAnchor = ui.Object(root, "Top", Vector2.Zero, new Vector2(0, AboveBoard + 30)).Transform;
        overlay._bottomHudAnchor = ui.Object(root, "Bottom", Vector2.Zero, new Vector2(0, -AboveBoard - 60)).Transform;
        overlay._scrim = AddScrim(ui, root);
        overlay._lockInputHolder = ui.TouchLayer(root, "InputLock", TutorialLook.LockerOrder);
        overlay._speechBubble = ui.Pointer(root, "SpeechBubble");
        overlay._speechBubbleText = ui.SpeechOf(overlay._speechBubble.SceneObject, Penguin, "TUTORIAL_USE_BOOSTER", 0);
        overlay._arrow = ui.Arrow(root, ArrowDirection.Up);
        SceneObject hands = ui.Object(ui.TutorialLayer(root, "HandsLayer", TutorialLook.SpeechOrder), "Hands", Vector2.Zero);
        overlay._handHolderRect = (UiRect)hands.Transform;
        // One hand is made for each movement, in the order of the enum's values. Adding a movement
        // to the enum therefore adds a hand here without further changes.
        overlay._hands = [.. Enum.GetValues<HandMovement>().Select(movement => ui.Hand(hands, movement))];
        return overlay;
    }

    /// <summary>
    /// Builds the dark cover of the screen from two models: a plain piece for the covered area and
    /// a picture for the window's rim.
    /// </summary>
    private static WindowedScrim AddScrim(UiBuilder ui, SceneObject parent)
    {
        SceneObject root = ui.Object(parent, "Scrim");
        root.Add<DissolvingChange>();
        var scrim = root.Add<WindowedScrim>();
        scrim._maskRoot = ui.Object(root, "Pieces").Transform;

        // The rim of the window's picture has the same colour.
        scrim._piecePrefab = ui.Image(root, "Piece", null, Vector2.One);
        scrim._piecePrefab.Color = Tint.Parse("031A26").WithAlpha(0.72f);
        scrim._maskRectPrefab = ui.Piece(root, "Window", "tutorial-window", new Vector2(96), scale: 1);
        // The window must not catch the pointer, so that a tap there can reach what lies beneath.
        scrim._maskRectPrefab.CatchesPointer = false;
        // Both images are models for the pieces the scrim needs, so they are hidden themselves.
        scrim._piecePrefab.SceneObject.SetActive(false);
        scrim._maskRectPrefab.SceneObject.SetActive(false);
        return scrim;
    }
}
